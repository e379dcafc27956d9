import { StyleSheet, View } from 'react-native';

import { VeskSwitch } from '@/components/inputs/VeskSwitch';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyLargeBold, BodyLargeMedium, BodyMediumRegular } from '@/design/typography/elements';
import { biometricName } from '@/features/Auth/biometricLooks';
import { isAndroid } from '@/platform/os';
import type { BiometricAccessType } from '@/services/auth/biometricLogin';
import { testIDs } from '@/shared/testIDs';

const Title = isAndroid ? BodyLargeBold : BodyLargeMedium;

type BiometricsSettingsProps = {
  enabled: boolean;
  onSettingValueChanged: (value: boolean) => void;
  biometricsType?: BiometricAccessType | null;
};

export function BiometricsSettings({ enabled, onSettingValueChanged, biometricsType }: BiometricsSettingsProps) {
  const { Color } = useElements().theme;
  const title = `Sign in with ${biometricName(biometricsType)}`;

  return (
    <View style={styles.setting} testID={testIDs.screens.biometricsSettingsScreen}>
      <View style={styles.line}>
        <Title style={styles.title}>{title}</Title>
        <VeskSwitch
          accessibilityLabel={title}
          value={enabled}
          onValueChange={onSettingValueChanged}
          testID={testIDs.settings.settingsBiometricsSwitch}
        />
      </View>
      <BodyMediumRegular style={{ color: Color.Text.Neutral.Support }}>
        This setting allows you to sign in to Vesk without needing to enter your phone number or password. You will
        still need your password in the other places you access Vesk, such as a web browser.
      </BodyMediumRegular>
    </View>
  );
}

const styles = StyleSheet.create({
  setting: { gap: 12, paddingTop: 24, paddingHorizontal: 32 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1 },
});
