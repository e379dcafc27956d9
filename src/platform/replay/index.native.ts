import FullStory from '@fullstory/react-native';

import type { Replay } from './types';

export const replay: Replay = {
  whenReady: async () => void (await FullStory.onReady()),
  readSession: () => FullStory.getCurrentSession(),
  event: (name, properties) => FullStory.event(name, properties),
  identify: (id) => FullStory.identify(id),
  anonymize: () => FullStory.anonymize(),
  restart: () => FullStory.restart(),
};
