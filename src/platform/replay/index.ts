import { postToLocal } from '@/platform/localDevice';
import { createRandomId } from '@/platform/randomId';

import type { Replay } from './types';

let session = createRandomId();

/** A browser records nothing; the local back end keeps what the recorder is told. */
export const replay: Replay = {
  whenReady: async () => {},
  readSession: async () => session,
  event: (name, properties) => postToLocal('replay', 'event', { session, name, properties }),
  identify: (id) => postToLocal('replay', 'identify', { session, id }),
  anonymize: () => postToLocal('replay', 'anonymize', { session }),
  restart: () => {
    session = createRandomId();
    postToLocal('replay', 'restart', { session });
  },
};
