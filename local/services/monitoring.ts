import { receiver } from './receivers';

export const monitoring = receiver('monitoring');
