import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ModalCloseIcon } from '@/assets/icons/ModalCloseIcon';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { BodyMediumRegular, CaptionMediumRegular, HeadlineExtraSmallPrimaryMedium } from '@/design/typography/elements';
import { ErrorSolidIcon } from '@/features/PaymentPlans/assets/icons';
import { CherryLogo } from '@/features/PaymentPlans/assets/marks';
import { testIDs } from '@/shared/testIDs';

export function ModalDragIndicator({ color, style }: { color?: string; style?: StyleProp<ViewStyle> }) {
  const subtle = useElements().theme.Color.Border.Neutral['Subtle 2'];
  return <View style={[styles.dragIndicator, { backgroundColor: color ?? subtle }, style]} />;
}

type CloseButtonProps = {
  onPress: () => void;
  iconWidth?: number;
  iconHeight?: number;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
};

export function ModalHeaderCloseButton({ onPress, iconWidth, iconHeight, iconColor, style }: CloseButtonProps) {
  return (
    <Pressable accessibilityRole="button" accessibilityLabel="Close" onPress={onPress} style={[styles.cross, style]}>
      <ModalCloseIcon width={iconWidth} height={iconHeight} color={iconColor} />
    </Pressable>
  );
}

export function PaymentEstimatorHeader() {
  const color = useElements().theme.Color.Icon.Neutral.Default;
  return (
    <View style={styles.header}>
      <HeadlineExtraSmallPrimaryMedium accessibilityRole="header" style={styles.title}>
        Estimate monthly payments
      </HeadlineExtraSmallPrimaryMedium>
      <View style={styles.vendor}>
        <CaptionMediumRegular style={styles.with}>with</CaptionMediumRegular>
        <CherryLogo color={color} />
      </View>
    </View>
  );
}

export function PaymentEstimatorError() {
  const { Color, Corner } = useElements().theme;
  return (
    <View style={[styles.error, { borderRadius: Corner.Small }]}>
      <ErrorSolidIcon />
      <BodyMediumRegular role="alert" style={[styles.errorText, { color: Color.Text.Status['Error medium 3'] }]}>
        {"We're having trouble loading Payment Plan estimates. Please try again later."}
      </BodyMediumRegular>
    </View>
  );
}

export function PaymentEstimatorFooter({ onClose }: { onClose: () => void }) {
  const borderColor = useElements().theme.Color.Border.Neutral['Subtle 2'];
  return (
    <View style={[styles.footer, { borderColor }]}>
      <ContainedButton
        title="Close"
        onPress={onClose}
        style={styles.close}
        titleStyle={styles.closeTitle}
        testID={testIDs.wallet.financing.estimator.closeButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  dragIndicator: { alignSelf: 'center', width: 52, height: 2, marginTop: 8, borderRadius: 1 },
  cross: { alignSelf: 'flex-end', width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  header: { alignItems: 'center', gap: 4 },
  title: { textAlign: 'center' },
  vendor: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  with: { fontSize: 11 },
  error: { flexDirection: 'row', gap: 12, padding: 16, backgroundColor: '#F9EBE9' },
  errorText: { flex: 1 },
  footer: { alignItems: 'flex-end', padding: 16, borderTopWidth: 1 },
  close: { width: 64, height: 48, borderRadius: 8 },
  closeTitle: { fontSize: 14 },
});
