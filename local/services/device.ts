import { receiver } from './receivers';

export const device = receiver('device');
