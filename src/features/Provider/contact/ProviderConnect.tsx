import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { CalendarOutlineIcon, LeftArrowIcon } from '@/assets/icons/featureIcons';
import { DirectionsOutlineIcon, PhoneIconOutline } from '@/assets/icons/icons';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { useTheme } from '@/design/theme/ThemeProvider';
import { BodyLargeMedium, BodyMediumRegular, FootnoteRegular } from '@/design/typography/elements';

import type { ConnectActions } from './useConnectActions';

const OPTIONS = [
  { text: 'Book appointment', Icon: CalendarOutlineIcon, action: 'onBookingPress' },
  { text: 'Contact provider', Icon: PhoneIconOutline, action: 'onPhoneNumberPress' },
  { text: 'Directions', Icon: DirectionsOutlineIcon, action: 'onDirectionsPress' },
] as const;

export function ProviderConnect(actions: ConnectActions) {
  const { iconColor } = useTheme().providers.details.connect;
  const black = useElements().theme.Palette.Neutral['00 Black'];

  return (
    <View style={styles.block}>
      <BodyLargeMedium accessibilityRole="header">Connect</BodyLargeMedium>
      <View>
        {OPTIONS.filter(({ action }) => actions[action]).map(({ text, Icon, action }) => (
          <ProviderConnectOption
            key={action}
            text={text}
            icon={<Icon color={iconColor} width={18} height={18} />}
            onPress={actions[action]}
          />
        ))}
      </View>
      <FootnoteRegular style={{ color: black }}>
        All information on this page is self-reported by the provider. Tremacor Aesthetics does not guarantee accuracy
        and is not responsible for any of the content on this page.
      </FootnoteRegular>
    </View>
  );
}

function ProviderConnectOption({ text, icon, onPress }: { text: string; icon: ReactNode; onPress?: () => void }) {
  const { borderColor, caretColor } = useTheme().providers.details.connect;

  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={[styles.option, { borderColor }]}>
      {icon}
      <BodyMediumRegular style={styles.text}>{text}</BodyMediumRegular>
      <View style={styles.caret}>
        <LeftArrowIcon color={caretColor} width={20} height={20} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16, borderTopWidth: 1 },
  text: { flex: 1 },
  caret: { transform: [{ rotate: '180deg' }] },
});
