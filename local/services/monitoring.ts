import { batchReceiver } from './receivers';

export const monitoring = batchReceiver('monitoring');
