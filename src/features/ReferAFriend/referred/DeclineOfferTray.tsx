import { StyleSheet, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import { BodyLargeMedium, BodySmallRegular } from '@/design/typography/elements';

import { AnswerButtons } from './AnswerButtons';

export const DeclineOfferHeader = () => (
  <View style={styles.header}>
    <BodySmallRegular accessibilityRole="header" style={styles.quiet}>
      PLEASE CONFIRM YOUR SELECTION
    </BodySmallRegular>
  </View>
);

type DeclineOfferTrayProps = {
  /** Called when the member declines anyway. */
  dismiss: () => void;
  showTerms: () => void;
  goBack: () => void;
};

export const DeclineOfferTray = ({ dismiss, showTerms, goBack }: DeclineOfferTrayProps) => (
  <View style={styles.tray}>
    <BodyLargeMedium style={styles.sentence}>
      I understand that by declining, my friend will not receive their offer when I receive my first eligible Vesk
      product or treatment.
    </BodyLargeMedium>
    <BodySmallRegular accessibilityRole="link" onPress={showTerms} style={[styles.quiet, styles.link]}>
      See Terms & Conditions
    </BodySmallRegular>
    <AnswerButtons
      outlined={{ title: 'Decline Anyway', onPress: dismiss }}
      filled={{ title: 'Go Back', onPress: goBack }}
    />
  </View>
);

const styles = StyleSheet.create({
  header: { paddingTop: 32, borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: veskColors.white },
  tray: { flex: 1, justifyContent: 'space-between', padding: 24, paddingBottom: 32 },
  sentence: { textAlign: 'center', color: veskColors.ravenBlack },
  quiet: { textAlign: 'center', color: veskColors.mediumGray },
  link: { textDecorationLine: 'underline' },
});
