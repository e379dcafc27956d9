import { View } from 'react-native';

import { useStatusBarOnFocus } from '@/components/navigation/statusBar';
import { useStatusBarHeight } from '@/design/layout/useStatusBarHeight';
import { designTokens } from '@/design/tokens/designTokens';

/** A black bar behind the status bar. */
export function PaymentPlansLandingPageHeader() {
  useStatusBarOnFocus('light-content');
  const height = Math.max(50, useStatusBarHeight());
  return <View style={{ height, backgroundColor: designTokens.color.colorSectionBgNeutralBlack }} />;
}
