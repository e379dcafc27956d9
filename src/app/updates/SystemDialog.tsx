import { useEffect } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';

import { BodyLargeMedium, BodyMediumMedium, BodyMediumRegular } from '@/design/typography/elements';
import { isIOS } from '@/platform/os';
import { Overlay } from '@/platform/overlay';
import { holdSecondTap } from '@/platform/secondTap';

type SystemDialogProps = {
  isVisible: boolean;
  title: string;
  description: string;
  button: { label: string; onPress: () => void; disabled?: boolean };
};

/** A dialog over the whole app that only its button can answer. */
export function SystemDialog({ isVisible, title, description, button }: SystemDialogProps) {
  useEffect(() => {
    if (isVisible) holdSecondTap();
  }, [isVisible]);

  if (!isVisible) return null;

  const dialog = (
    <View style={styles.backdrop}>
      <View role="alertdialog" aria-label={title} style={styles.card}>
        <BodyLargeMedium style={styles.text}>{title}</BodyLargeMedium>
        <BodyMediumRegular style={styles.text}>{description}</BodyMediumRegular>
        <Pressable role="button" disabled={button.disabled} onPress={button.onPress} style={styles.button}>
          <BodyMediumMedium style={button.disabled && styles.disabledLabel}>{button.label}</BodyMediumMedium>
        </Pressable>
      </View>
    </View>
  );

  // iOS refuses to present a modal from below an open modal page.
  if (isIOS) return <Overlay isModal>{dialog}</Overlay>;
  return (
    // The phone's back button must not close it.
    <Modal transparent animationType="fade" statusBarTranslucent onRequestClose={() => {}}>
      {dialog}
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  card: { width: 300, borderRadius: 14, padding: 20, gap: 12, backgroundColor: '#ffffff' },
  text: { textAlign: 'center' },
  button: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  disabledLabel: { opacity: 0.4 },
});
