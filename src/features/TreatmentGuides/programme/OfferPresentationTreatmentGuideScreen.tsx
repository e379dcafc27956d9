import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { View } from 'react-native';

import { HeaderTitle } from '@/components/navigation/HeaderTitle';
import { useTheme } from '@/design/theme/ThemeProvider';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { replayClasses } from '@/services/replay/replayClasses';
import { testIDs } from '@/shared/testIDs';

import { MiniTreatmentGuide } from './MiniTreatmentGuide';

export function OfferPresentationTreatmentGuideScreen() {
  const { offerSlug = '' } = useRouteParams('OfferPresentationTreatmentGuideScreen');
  const navigation = useNavigation();
  const color = useTheme().offerSelection.caption;

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => (
        <HeaderTitle variant="primary" style={{ color }}>
          Treatment Guide
        </HeaderTitle>
      ),
    });
  }, [navigation, color]);

  return (
    <View style={{ flex: 1 }} fsClass={replayClasses.unmask} testID={testIDs.screens.offerPresentationTreatmentGuide}>
      <MiniTreatmentGuide key={offerSlug} slug={offerSlug} />
    </View>
  );
}
