import { Share } from 'react-native';

import type { ShareText } from './types';

export const shareText: ShareText = async (content) => {
  const { action, activityType } = await Share.share(content);
  return { isShared: action === Share.sharedAction, activityType: activityType ?? undefined };
};
