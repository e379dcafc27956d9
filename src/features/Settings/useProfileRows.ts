import { useReferAFriendSegmentEvents } from '@/features/ReferAFriend/useReferAFriendSegmentEvents';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsActivators, AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { useAuth } from '@/services/auth/AuthContext';
import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';
import { navigate } from '@/services/navigation/navigation';
import type { Destination } from '@/services/navigation/routeParams';
import { useAsyncStorage } from '@/services/storedValues/AsyncStorageProvider';
import { REFERRAL_OPTION, REFERRAL_OVER_LIMIT } from '@/services/storedValues/keys';
import { testIDs } from '@/shared/testIDs';

import { profileLinkEvent } from './profileEvents';
import type { ProfileRowItem } from './ProfileRow';

const { screens } = AnalyticsConstants;
const explainer = AnalyticsExplainers.profile.profileScreen;

type Link = { key: string; label: string; testID: string; to: Destination; report?: (label: string) => void };

/** The rows of the profile tab; the last one signs out. */
export function useProfileRows(tier?: string): ProfileRowItem[] {
  const { track } = useAnalytics();
  const { veskId } = useConsumerId();
  const { signOut } = useAuth();
  const { trackEntryPointTappedWideScale } = useReferAFriendSegmentEvents();
  const [, setReferralOverLimit] = useAsyncStorage(REFERRAL_OVER_LIMIT, false);
  const [, setReferralOption] = useAsyncStorage(REFERRAL_OPTION, false);

  const reportLinkTo = (to: string) => (text: string) =>
    track()?.siteNavigated(profileLinkEvent({ text, explainer, from: screens.profileScreen, to }));

  const reportHelp = () =>
    track()?.helpRequested({
      event: {
        action_source: AnalyticsConstants.actionSource,
        activator: AnalyticsActivators.profileNavigation,
        explainer,
        invoked_by: AnalyticsConstants.invokedBy,
        user_status: AnalyticsConstants.userStatus.loggedIn,
      },
      consumer: { vesk_id: veskId },
    });

  const links: Link[] = [
    {
      key: 'personalInfo',
      label: 'Personal info',
      testID: testIDs.profile.profilePersonalInfoButton,
      to: ['PersonalInfoScreen', { tier }],
      report: reportLinkTo(screens.personalInfoScreen),
    },
    {
      key: 'contactInfo',
      label: 'Contact info',
      testID: testIDs.profile.profileContactInfoButton,
      to: ['ContactInfoScreen', { tier }],
      report: reportLinkTo(screens.contactInfoScreen),
    },
    {
      key: 'treatmentHistory',
      label: 'Treatment history',
      testID: testIDs.profile.profileTreatmentHistoryButton,
      to: ['TreatmentHistoryScreen', { tier }],
    },
    {
      key: 'referAFriend',
      label: 'Refer a Friend',
      testID: testIDs.referFriend.wideScaleProfileEntry,
      to: ['ReferAFriendNavigator'],
      report: () => trackEntryPointTappedWideScale(true),
    },
    {
      key: 'settings',
      label: 'Settings',
      testID: testIDs.profile.profileSettingsButton,
      to: ['ConsumerConsentCenterScreen', { tier }],
      report: reportLinkTo(screens.settingsScreen),
    },
    {
      key: 'help',
      label: 'Help',
      testID: testIDs.profile.profileHelpButton,
      to: ['HelpScreen', { tier }],
      report: reportHelp,
    },
    {
      key: 'legal',
      label: 'Legal',
      testID: testIDs.profile.profileLegalButton,
      to: ['LegalScreen', { tier }],
      report: reportLinkTo(screens.legalScreen),
    },
  ];

  const logOut = () => {
    setReferralOverLimit(false);
    setReferralOption(false);
    signOut();
  };

  return [...links.map(toRow), { key: 'logout', label: 'Sign out', testID: testIDs.buttons.logout, onPress: logOut }];
}

const toRow = ({ to, report, ...row }: Link): ProfileRowItem => ({
  ...row,
  onPress: () => {
    report?.(row.label);
    navigate(...to);
  },
});
