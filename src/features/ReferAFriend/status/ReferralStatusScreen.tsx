import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';

import { FullScreenLoader } from '@/components/fullScreen/FullScreenLayout';
import { veskColors } from '@/design/theme/veskColors';
import { BodyLargeRegular } from '@/design/typography/elements';
import { ReferralError } from '@/features/ReferAFriend/results/ReferralError';
import { VESK_SUPPORT } from '@/services/config/links';
import { openPhoneCall } from '@/services/linking/openUrl';
import { logError } from '@/services/logging/log';
import { useLogError } from '@/services/logging/useLogError';
import { consumerOf } from '@/services/viewer/consumerOf';

import { NoReferralsScreen } from './NoReferralsScreen';
import { ComposeReferralsList } from './ReferralStatus';
import { getReferralStatusDetails } from './referralStatuses';
import { useReferralStatusLists } from './useReferralStatusLists';

export function ReferralStatusScreen() {
  const navigation = useNavigation();
  const { referralStatusLists, isLoading, error } = useReferralStatusLists();
  useLogError(error, { tags: { component: 'ReferralStatusScreen', action: 'useReferralStatusLists' } });
  useLayoutEffect(() => navigation.setOptions({ headerShown: !error }), [navigation, error]);

  if (isLoading) return <FullScreenLoader testID="loading-component" />;
  if (error) return <ReferralError alternateError friendlyError={<ReferralStatusScreenErrorText />} />;

  const nodes = consumerOf(referralStatusLists)?.referAFriendProfile?.referringUserProfile?.referrals?.nodes ?? [];
  return nodes.some(getReferralStatusDetails) ? <ComposeReferralsList nodes={nodes} /> : <NoReferralsScreen />;
}

const callSupport = () =>
  openPhoneCall(VESK_SUPPORT.phoneForCalling).catch((error) =>
    logError(error, { tags: { component: 'ReferralStatusScreenErrorText', action: 'openPhoneCall' } }),
  );

const ReferralStatusScreenErrorText = () => (
  <BodyLargeRegular accessibilityRole="link" onPress={callSupport} style={styles.text}>
    We encountered an error when loading this page. Please try again below or{' '}
    <BodyLargeRegular style={[styles.text, styles.underlined]}>contact support</BodyLargeRegular>.
  </BodyLargeRegular>
);

const styles = StyleSheet.create({
  text: { color: veskColors.white, textAlign: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
