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

import { NoReferralsScreen } from './NoReferralsScreen';
import { ReferralStatus } from './ReferralStatus';
import { useReferralStatusLists } from './useReferralStatusLists';

export function ReferralStatusScreen() {
  const navigation = useNavigation();
  const { referralStatusLists: referrals, isLoading, error } = useReferralStatusLists();
  useLogError(error, { tags: { component: 'ReferralStatusScreen', action: 'useReferralStatusLists' } });
  useLayoutEffect(() => navigation.setOptions({ headerShown: !error }), [navigation, error]);

  if (isLoading) return <FullScreenLoader testID="loading-component" />;
  if (error) return <ReferralError alternateError friendlyError={<ReferralStatusScreenErrorText />} />;
  return referrals.length > 0 ? <ReferralStatus referrals={referrals} /> : <NoReferralsScreen />;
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
