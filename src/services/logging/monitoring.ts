import { monitoring as service } from '@/platform/monitoring';
import type { Monitoring } from '@/platform/monitoring/types';
import { redact } from '@/services/linking/redact';

const methods = Object.entries(service) as [string, (...input: unknown[]) => unknown][];

/** The monitoring service, to which no address goes with a reset token or a phone number in it. */
export const monitoring = Object.fromEntries(
  methods.map(([name, method]) => [name, (...input: unknown[]) => method(...redact(input))]),
) as Monitoring;
