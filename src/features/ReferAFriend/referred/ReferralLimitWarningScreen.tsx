import { StyleSheet } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';
import { BodyMediumRegular, HeadlineExtraSmallMedium } from '@/design/typography/elements';
import { useReferAFriendSegmentEvents } from '@/features/ReferAFriend/useReferAFriendSegmentEvents';
import { logInfo } from '@/services/logging/log';
import { navigate, navigateDeprecated } from '@/services/navigation/navigation';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { useOnMount } from '@/shared/hooks/useOnMount';

import { DecisionPage } from './DecisionPage';

const SCREEN = 'ReferralLimitWarningScreen';
const REASON =
  'The Vesk Member who sent you this referral link has reached the maximum amount of offers they are able to share during this promotional period.';
const INVITATION =
  'However, if you join Vesk today you’ll gain access to all the rewards, points, and savings available exclusively to Vesk Members.';

const openWallet = () =>
  navigateDeprecated('AppTabsNavigator', {
    screen: 'MyWalletNavigator',
    params: { screen: 'MyWalletScreen', pop: true },
  });

export function ReferralLimitWarningScreen() {
  const { referringUserCode, postSignup = false, codeUsed } = useRouteParams(SCREEN);
  const events = useReferAFriendSegmentEvents();

  useOnMount(() => {
    events.trackOfferNotAvailableOnMaxLimitWideScale(codeUsed);
    events.trackBonusNotAvailableWideScale();
    logInfo(SCREEN, { tags: { component: SCREEN, action: 'MaxReferralsSeen' } });
  });

  const joinAnyway = () => {
    events.trackContinueAnywayTappedWideScale();
    navigate('ReferralProgramDetailsScreen', { postSignup, referringUserCode });
  };

  return (
    <DecisionPage
      buttons={
        <ContainedButton
          skipTitleCasing
          title={postSignup ? 'Continue to Vesk' : 'Create Account'}
          onPress={postSignup ? openWallet : joinAnyway}
        />
      }
    >
      <HeadlineExtraSmallMedium accessibilityRole="header">
        We’re sorry—this referral offer is no longer available.
      </HeadlineExtraSmallMedium>
      <BodyMediumRegular style={styles.body}>{postSignup ? REASON : `${REASON}\n\n${INVITATION}`}</BodyMediumRegular>
    </DecisionPage>
  );
}

const styles = StyleSheet.create({ body: { lineHeight: 24 } });
