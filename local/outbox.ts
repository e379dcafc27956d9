import { randomInt } from 'node:crypto';

import type { State } from './seed';
import type { Message } from './seed/outbox';

export const createCode = () => String(randomInt(1_000_000)).padStart(6, '0');

/** Nothing leaves this machine: the message waits in the state's outbox, and its code or link stands in the terminal. */
export function sendMessage({ outbox }: State, message: Message) {
  outbox.push(message);
  console.log(`To ${message.to}: ${[message.code, message.link].filter(Boolean).join(' ')}`);
}
