import { receiver } from './receivers';

export const replay = receiver('replay');
