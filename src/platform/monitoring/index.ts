import { createBatch } from '@/platform/localDevice/createBatch';

import type { Attributes, Monitoring } from './types';

const batch = createBatch('monitoring');

const send = (name: string, { attributes, ...body }: { attributes?: Attributes } & Attributes) =>
  void batch.add(name, { ...body, attributes: toPlain(attributes), at: Date.now() });

/** Attributes may hold anything; a cycle in them must not lose the whole batch. */
function toPlain(attributes?: Attributes) {
  try {
    return attributes && JSON.parse(JSON.stringify(attributes));
  } catch {
    return { unreadable: Object.keys(attributes ?? {}) };
  }
}

let spanCount = 0;

export const monitoring: Monitoring = {
  initialize: ({ clientToken, ...config }) => send('initialize', config),
  addAttributes: (attributes) => send('attributes', { attributes }),
  log: (level, message, attributes) => send('log', { level, message, attributes }),
  addAction: (name, attributes) => send('action', { name, attributes }),
  startAction: (name, attributes) => send('actionStart', { name, attributes }),
  stopAction: () => send('actionStop', {}),
  addError: (message, attributes) => send('error', { message, attributes }),
  startView: (key, name) => send('view', { key, name }),
  async startSpan(name, attributes) {
    const id = `span-${++spanCount}`;
    send('spanStart', { id, name, attributes });
    return id;
  },
  finishSpan: async (id, attributes) => send('spanFinish', { id, attributes }),
  setUser: (user) => send('user', { user }),
  updateUser: (attributes) => send('userUpdate', { attributes }),
  addFeatureFlagEvaluation: (name, value) => send('flag', { name, value }),
};
