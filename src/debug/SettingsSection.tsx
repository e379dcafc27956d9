import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, Switch, View } from 'react-native';

import { SmallButtonContained } from '@/components/buttons/SmallButtonContained';
import { BodyMediumMedium, BodyMediumRegular, HeadlineExtraSmallMedium } from '@/design/typography/elements';

export type DebugSetting = {
  title: string;
  /** "Enabled" or "Disabled" in a row with a switch. */
  value?: string;
  toggle?: boolean;
  onOptionSelect?: (isOn: boolean) => void;
  /** The screen that the row's button opens. */
  route?: string;
  /** The row's own button. */
  action?: { title: string; onPress: () => void };
  /** A second line, such as a flag's configuration. */
  details?: string;
  /** Gives a long title the whole width, with value and switch below. */
  isStacked?: boolean;
};

export const switchValue = (isOn: boolean) => (isOn ? 'Enabled' : 'Disabled');

type SettingsSectionProps = {
  title: string;
  rows?: DebugSetting[];
  children?: ReactNode;
};

export function SettingsSection({ title, rows = [], children }: SettingsSectionProps) {
  return (
    <View style={styles.section}>
      <HeadlineExtraSmallMedium accessibilityRole="header">{title}</HeadlineExtraSmallMedium>
      {rows.map((setting) => (
        <View
          key={setting.title}
          testID={`row-${setting.title}`}
          style={[styles.row, setting.isStacked && styles.stacked]}
        >
          <View style={setting.isStacked ? styles.wideLabel : styles.label}>
            <BodyMediumMedium>{setting.title}</BodyMediumMedium>
            {setting.details ? <BodyMediumRegular>{setting.details}</BodyMediumRegular> : null}
          </View>
          <SettingsContent setting={setting} />
        </View>
      ))}
      {children}
    </View>
  );
}

function SettingsContent({ setting }: { setting: DebugSetting }) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { title, value, toggle, onOptionSelect, route, action } = setting;

  const button = action ?? (route && { title: 'Launch', onPress: () => navigation.navigate(route) });
  return (
    <>
      {value ? <BodyMediumRegular style={styles.value}>{value}</BodyMediumRegular> : null}
      {value && toggle && onOptionSelect ? (
        <Switch
          testID={`switch-${title}`}
          accessibilityLabel={title}
          value={value === switchValue(true)}
          onValueChange={onOptionSelect}
        />
      ) : null}
      {button ? (
        <SmallButtonContained
          title={button.title}
          accessibilityLabel={`${button.title}: ${title}`}
          onPress={button.onPress}
          style={styles.button}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, paddingVertical: 12, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 36 },
  stacked: { flexWrap: 'wrap', rowGap: 0 },
  label: { flex: 1 },
  wideLabel: { width: '100%' },
  // A stored value can be long, and its title must stay readable.
  value: { flexShrink: 1, maxWidth: '60%' },
  button: { width: 'auto', paddingHorizontal: 12 },
});
