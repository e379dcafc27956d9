import type { OnBackButton } from './types';

export const onBackButton: OnBackButton = () => () => {};
