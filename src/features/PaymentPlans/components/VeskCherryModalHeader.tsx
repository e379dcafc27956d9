import { StyleSheet, View } from 'react-native';

import { CloseIcon } from '@/assets/icons/CloseIcon';
import { VerticalLineSeparator } from '@/assets/icons/featureIcons';
import { IconCircleButton } from '@/components/buttons/IconCircleButton';
import { useElements } from '@/design/elements/VeskElementsProvider';
import { useStatusBarHeight } from '@/design/layout/useStatusBarHeight';
import { veskColors } from '@/design/theme/veskColors';
import { CherryLogo, VeskLogo } from '@/features/PaymentPlans/assets/marks';

export function CherryFinancingApplicationHeader() {
  return (
    <View accessible accessibilityRole="header" accessibilityLabel="Vesk and Cherry" style={styles.marks}>
      <VeskLogo width={42} height={20} fill={veskColors.black} />
      <VerticalLineSeparator />
      <CherryLogo width={88} height={24} color={veskColors.black} />
    </View>
  );
}

type ModalHeaderProps = { closeButtonTestID: string; onPressCloseButton: () => void };

export function VeskCherryModalHeader({ closeButtonTestID, onPressCloseButton }: ModalHeaderProps) {
  const { Color } = useElements().theme;
  const marginTop = useStatusBarHeight();

  return (
    <View>
      <View style={styles.grabBar} />
      <View style={[styles.row, { marginTop }]}>
        <View style={styles.slot} />
        <CherryFinancingApplicationHeader />
        <IconCircleButton
          accessibilityLabel="Close"
          backgroundColor={Color.Container.Neutral['Mute 2']}
          hitSlop={8}
          icon={CloseIcon}
          iconProps={{ width: 16, height: 16, color: Color.Icon.Neutral.Default }}
          onPress={onPressCloseButton}
          testID={closeButtonTestID}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  marks: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  grabBar: { alignSelf: 'center', width: 40, height: 2, marginTop: 8, borderRadius: 1, backgroundColor: '#0000001a' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  slot: { width: 32 },
});
