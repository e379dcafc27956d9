import type { Maybe } from '@/features/Financing/records';

export const maskSensitiveString = (value: Maybe<string>, visible = 4) =>
  value && `****${value.slice(Math.max(value.length - visible, 0))}`;
