import type { Keyboard } from './types';

export const followLinksByEnter: Keyboard['followLinksByEnter'] = () => {};
