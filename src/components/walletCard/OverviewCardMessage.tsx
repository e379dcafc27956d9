import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { ChevronRight } from '@/assets/icons/featureIcons';
import { useElements } from '@/design/elements/VeskElementsProvider';
import {
  BodyExtraSmallRegular,
  BodyMediumMedium,
  BodySmallRegular,
  CaptionSmallRegular,
} from '@/design/typography/elements';
import { testIDs } from '@/shared/testIDs';

type Part = { children?: ReactNode };

function MessageBox({ children, onPress, testID }: Part & { onPress?: () => void; testID?: string }) {
  const { Color } = useElements().theme;

  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.box, { backgroundColor: Color['Section bg'].Brand['Mute 2'] }]}
      testID={testID ?? testIDs.wallet.overviewCardMessage}
    >
      <View style={styles.texts}>{children}</View>
      <ChevronRight primaryColor={Color.Icon.Neutral.Default} />
    </Pressable>
  );
}

function Title({ children }: Part) {
  const color = useElements().theme.Color.Icon.Brand.Default;
  return (
    <BodySmallRegular style={[styles.title, { color }]} testID={testIDs.wallet.walletCardSectionTitleText}>
      {children}
    </BodySmallRegular>
  );
}

function MessageTitle({ children }: Part) {
  return <BodyMediumMedium style={styles.messageTitle}>{children}</BodyMediumMedium>;
}

function Message({ children }: Part) {
  return <BodyExtraSmallRegular style={styles.message}>{children}</BodyExtraSmallRegular>;
}

function MessageFooter({ children }: Part) {
  return <CaptionSmallRegular style={styles.footer}>{children}</CaptionSmallRegular>;
}

/** A pressable message that stands in a section in place of cards. */
export const OverviewCardMessage = Object.assign(MessageBox, { Title, MessageTitle, Message, MessageFooter });

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 4, borderRadius: 16, padding: 16 },
  texts: { flex: 1 },
  title: { marginBottom: 4, lineHeight: 20 },
  messageTitle: { marginBottom: 4, lineHeight: 24, fontWeight: 'bold' },
  message: { marginBottom: 4, lineHeight: 18 },
  footer: { marginTop: 4, lineHeight: 15 },
});
