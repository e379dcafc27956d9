import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';

import { useTheme } from '@/design/theme/ThemeProvider';
import { H6 } from '@/design/typography/headings';

type DialogCardProps = {
  label: string;
  onPress?: () => void;
  ButtonAccessoryComponent?: ReactNode;
  testID?: string;
};

export function DialogCard({ label, onPress, ButtonAccessoryComponent, testID }: DialogCardProps) {
  const { backgroundColor, labelColor } = useTheme().dialogCard;
  const hasAccessory = Boolean(ButtonAccessoryComponent);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      testID={testID}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.card, { backgroundColor }, hasAccessory ? styles.row : styles.column]}
    >
      <H6
        accessibilityRole="text"
        style={[styles.label, { color: labelColor, textAlign: hasAccessory ? 'left' : 'center' }]}
      >
        {label}
      </H6>
      {ButtonAccessoryComponent}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 8, padding: 16, alignItems: 'center' },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  column: { justifyContent: 'center' },
  label: { lineHeight: 24, maxWidth: 175, textTransform: 'uppercase' },
});
