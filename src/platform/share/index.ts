import { showAlert } from '@/platform/alert';
import { reportToLocal } from '@/platform/localDevice';

import type { ShareText } from './types';

export const shareText: ShareText = ({ title, message }) =>
  new Promise((resolve) => {
    const answer = (isShared: boolean) => () => {
      reportToLocal('shareText', { title, message, isShared });
      resolve({ isShared });
    };
    showAlert(title, message, [
      { text: 'Share', onPress: answer(true) },
      { text: 'Cancel', style: 'cancel', onPress: answer(false) },
    ]);
  });
