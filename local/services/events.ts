import { batchReceiver } from './receivers';

export const events = batchReceiver('events');
