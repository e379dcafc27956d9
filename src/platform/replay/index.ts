import { createBatch } from '@/platform/localDevice/createBatch';
import { createRandomId } from '@/platform/randomId';

import type { Replay } from './types';

const batch = createBatch('replay');
let session = createRandomId();

/** A browser records nothing; the local back end keeps what the recorder is told. */
export const replay: Replay = {
  whenReady: async () => {},
  readSession: async () => session,
  event: (name, properties) => void batch.add('event', { session, name, properties }),
  identify: (id) => void batch.add('identify', { session, id }),
  anonymize: () => void batch.add('anonymize', { session }),
  restart: () => {
    session = createRandomId();
    void batch.add('restart', { session });
  },
};
