import { receiver } from './receivers';

export const messaging = receiver('messaging');
