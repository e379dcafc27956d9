import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import { profileLinkEvent } from '@/features/Settings/profileEvents';
import type { ProfileRowItem } from '@/features/Settings/ProfileRow';
import { ProfileRows } from '@/features/Settings/ProfileRows';
import { address } from '@/platform/address';
import { useAnalytics } from '@/services/analytics/AnalyticsProvider';
import { AnalyticsConstants, AnalyticsExplainers } from '@/services/analytics/vocabulary';
import { biometricsService } from '@/services/auth/biometricLogin';
import { navigate } from '@/services/navigation/navigation';
import { useRouteParams } from '@/services/navigation/useRouteParams';
import { testIDs } from '@/shared/testIDs';

const { screens } = AnalyticsConstants;
const ids = testIDs.settings;

export function ConsumerConsentCenterScreen() {
  const { tier } = useRouteParams('ConsumerConsentCenterScreen');
  const { track } = useAnalytics();
  const [canUseBiometrics, setCanUseBiometrics] = useState(false);

  useEffect(() => {
    void biometricsService.canUseBiometricAccess().then(setCanUseBiometrics);
  }, []);

  const report = (text: string, to: string) =>
    track()?.siteNavigated(
      profileLinkEvent({
        text,
        explainer: AnalyticsExplainers.settings.settingsScreen,
        from: screens.settingsScreen,
        to,
      }),
    );

  const rows: ProfileRowItem[] = [
    {
      key: 'emailPreferences',
      label: 'Email Preferences',
      testID: ids.emailPreferencesButton,
      onPress: () => navigate('EmailPreferencesScreen', { tier }),
    },
    {
      key: 'SMSPreferences',
      label: 'SMS Preferences',
      testID: ids.smsPreferencesButton,
      onPress: () => navigate('SMSPreferencesScreen', { tier }),
    },
    {
      key: 'loginPreferences',
      label: 'Login Preferences',
      testID: ids.loginPreferencesButton,
      onPress: () => {
        report('Login Preferences', screens.loginPreferencesScreen);
        navigate('LoginPreferencesScreen', { tier });
      },
    },
    {
      key: 'yourPrivacyChoices',
      label: 'Your Privacy Choices',
      testID: ids.privacyChoicesButton,
      onPress: () => navigate('PrivacyPreferencesScreen', { tier }),
    },
    {
      key: 'locationPermissions',
      label: 'Location Permissions',
      testID: ids.settingsLocationPermissionsButton,
      onPress: () => void address.openSettings(),
    },
    {
      key: 'changePassword',
      label: 'Change Password',
      testID: ids.changePasswordButton,
      onPress: () => {
        report('Change Password', screens.changePasswordScreen);
        navigate('ChangePasswordScreen', { tier });
      },
    },
  ];

  return (
    <ScrollView style={{ backgroundColor: veskColors.white }} testID={testIDs.screens.settings}>
      <ProfileRows items={rows.filter(({ key }) => canUseBiometrics || key !== 'loginPreferences')} inset="5%" />
    </ScrollView>
  );
}
