import { Modal, StyleSheet, View } from 'react-native';

import { CloseIcon } from '@/assets/icons/CloseIcon';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { IconCircleButton } from '@/components/buttons/IconCircleButton';
import { veskColors } from '@/design/theme/veskColors';
import { BodyMediumRegular, HeadlineExtraSmallMedium } from '@/design/typography/elements';
import { testIDs } from '@/shared/testIDs';

type ReferralExceededModalProps = {
  title?: string;
  message?: string;
  ctaCopy?: string;
  showModal: boolean;
  onClose: () => void;
  onContinue: () => void;
  /** The dialog has left the screen. */
  onGone?: () => void;
};

export function ReferralExceededModal({
  title,
  message,
  ctaCopy,
  showModal,
  onClose,
  onContinue,
  onGone,
}: ReferralExceededModalProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      visible={showModal}
      onRequestClose={onClose}
      onDismiss={onGone}
    >
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <View style={styles.top}>
            <HeadlineExtraSmallMedium accessibilityRole="header" style={styles.title}>
              {title}
            </HeadlineExtraSmallMedium>
            <IconCircleButton
              accessibilityLabel="Close"
              icon={CloseIcon}
              iconProps={{ width: 16, height: 16, color: veskColors.black }}
              backgroundColor="#F8F8F8"
              onPress={onClose}
              testID={testIDs.components.referralExceededModalCloseButton}
            />
          </View>
          <BodyMediumRegular style={styles.message}>{message}</BodyMediumRegular>
          <ContainedButton title={ctaCopy} onPress={onContinue} />
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  card: { marginHorizontal: '5%', padding: 24, borderRadius: 10, backgroundColor: veskColors.white },
  top: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  title: { maxWidth: 240, flexShrink: 1 },
  message: { marginTop: 16, marginBottom: 32, lineHeight: 24 },
});
