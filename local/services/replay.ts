import { batchReceiver } from './receivers';

export const replay = batchReceiver('replay');
