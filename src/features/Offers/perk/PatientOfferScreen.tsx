import { useIsFocused, useNavigation } from '@react-navigation/native';
import { mapISISlugToContentfulBrandId } from '@vesk/content/brandCodeIds';
import { canNameBrands } from '@vesk/content/isiTemplates';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CheckInLoadingComponent } from '@/components/checkInLoading/CheckInLoadingComponent';
import { usePageFailureSheet } from '@/components/sheets/useContactSupportSheet';
import { useTheme } from '@/design/theme/ThemeProvider';
import { goHome } from '@/features/Offers/goHome';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators, AnalyticsAubrineEvents, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { useLoginStands } from '@/services/auth/AuthContext';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { useSafetyInformation } from '@/services/content/useSafetyInformation';
import { logInfo } from '@/services/logging/log';
import { useLogError } from '@/services/logging/useLogError';
import { replayClasses } from '@/services/replay/replayClasses';
import { useOnMount } from '@/shared/hooks/useOnMount';
import { useTimeout } from '@/shared/hooks/useTimeout';

import { PatientOffer } from './PatientOffer';

const LOADING_MS = 3000;
/** The perk's own brand, and those of the treatments to choose from. */
const OWN_SLUG = 'consumer_aubrine';
const SLUGS = ['consumer_serevo', 'consumer_ondira', OWN_SLUG];
const component = 'PatientOfferScreen';

export function PatientOfferScreen() {
  const isLoggedIn = useLoginStands();
  const { veskId } = useConsumerId();
  const { track } = useAnalytics();
  const { backgroundColor } = useTheme().screen;
  const { isiData, error } = useSafetyInformation();
  const nameable = SLUGS.filter((slug) => canNameBrands(isiData, mapISISlugToContentfulBrandId([slug])));
  const canChoose = nameable.includes(OWN_SLUG) && nameable.length > 1;
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [isLoading, setLoading] = useState(true);

  useLogError(error, { tags: { component, action: 'useNativeContentfulBuilder' } });
  usePageFailureSheet(!canChoose, { onLeave: goHome });
  useTimeout(() => setLoading(false), LOADING_MS);

  useOnMount(() => {
    const tags = { component, action: 'pelqPresented' };
    logInfo('transitionPresented', { tags });
    logInfo('transitionViewed', { tags });
    track()?.transitionViewed({
      consumer: { vesk_id: veskId },
      event: { activator: AnalyticsActivators.branchClick, explainer: AnalyticsExplainers.aubrineLoadingPresented },
      tactic_summary: AnalyticsAubrineEvents.tactic_summary,
      transition_type: AnalyticsAubrineEvents.tactic_summary,
    });
  });

  useEffect(() => {
    if (isFocused && !isLoggedIn) navigation.navigateDeprecated('GetStartedScreen');
  }, [isFocused, isLoggedIn, navigation]);

  if (!isLoading && canChoose) return <PatientOffer cmsIsiData={isiData} offerIsi={nameable} />;
  return (
    <View style={[styles.loading, { backgroundColor }]} fsClass={replayClasses.unmask}>
      <CheckInLoadingComponent justLoadingText shouldExitLoading={false} />
    </View>
  );
}

const styles = StyleSheet.create({ loading: { flex: 1, paddingTop: 30 } });
