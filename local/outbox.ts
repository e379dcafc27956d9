import { randomInt } from 'node:crypto';
import { channel } from 'node:diagnostics_channel';

import type { State } from './seed';
import type { Message } from './seed/outbox';

/** Node keeps a channel by its name, so a listener still hears it after this file has been reloaded. */
export const sentMessages = channel('vesk.outbox');

export const createCode = () => String(randomInt(1_000_000)).padStart(6, '0');

/** Nothing leaves this machine: the message waits in the state's outbox. */
export function sendMessage({ outbox }: State, message: Message) {
  outbox.push(message);
  sentMessages.publish(message);
}
