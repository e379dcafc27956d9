import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useReferringUserCode } from '@/services/attribution/AttributionProvider';
import { useFeatureFlags } from '@/services/flags/FeatureFlagsProvider';
import type { RouteParams } from '@/services/navigation/routeParams';
import { useRouteParams } from '@/services/navigation/useRouteParams';

/** Opens what was asked for before the member reached Home, each once. */
export function useHomeHandOffs() {
  const navigation = useNavigation<NavigationProp<RouteParams, 'HomeScreen'>>();
  const { navigateToDoublePoints } = useRouteParams('HomeScreen');
  const [referringUserCode, setReferringUserCode] = useReferringUserCode();
  const { authenticatedSplitIsEnabled } = useFeatureFlags();

  useEffect(() => {
    if (!navigateToDoublePoints) return;
    navigation.navigate('ArticleScreen', { slug: 'double-points' });
    navigation.setParams({ navigateToDoublePoints: false });
  }, [navigation, navigateToDoublePoints]);

  const assignReferral = useEffectEvent(() => {
    navigation.navigate('ReferredOfferAssignmentScreen', { referringUserCode });
    setReferringUserCode('');
  });
  useEffect(() => {
    if (referringUserCode && authenticatedSplitIsEnabled) assignReferral();
  }, [referringUserCode, authenticatedSplitIsEnabled]);
}
