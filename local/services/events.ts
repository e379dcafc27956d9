import { batchReceiver } from './receivers';

export const service = batchReceiver('events');
