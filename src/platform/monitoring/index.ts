import { postToLocal } from '@/platform/localDevice';

import type { Monitoring } from './types';

type MonitoringRecord = { name: string; body: Record<string, unknown> };

// Start-up alone makes dozens of records. Sent one by one they would hold up the first queries.
const SEND_AFTER_MS = 200;
let waiting: MonitoringRecord[] = [];

function send(name: string, body: Record<string, unknown>) {
  if (waiting.length === 0) {
    setTimeout(() => {
      postToLocal('monitoring', 'records', waiting);
      waiting = [];
    }, SEND_AFTER_MS);
  }
  waiting.push({ name, body: { ...body, at: Date.now() } });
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
