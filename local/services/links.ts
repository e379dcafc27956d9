import { receiver } from './receivers';

export const links = receiver('links');
