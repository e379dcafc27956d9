import { receiver } from './receivers';

export const events = receiver('events');
