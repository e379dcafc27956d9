import { receiver } from './receivers';

export const service = receiver('device');
