import type { ComponentType } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { RightArrowIcon } from '@/assets/icons/featureIcons';
import { useTheme } from '@/design/theme/ThemeProvider';
import { H6 } from '@/design/typography/headings';

export type BorderedProfileRowItem = {
  variant?: 'primary' | 'alternate';
  label: string;
  testID?: string;
  onPress: () => void;
  /** Takes the place of the arrow. */
  AccessoryComponent?: ComponentType;
  rowButtonDisabled?: boolean;
};

/** The row of the help and legal pages and of the older settings list. */
export function ProfileRow({ item }: { item: BorderedProfileRowItem }) {
  const { variant = 'primary', label, testID, onPress, AccessoryComponent, rowButtonDisabled } = item;
  const { backgroundColor, borderColor, labelColor } = useTheme().profile.profileRows[variant];

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={rowButtonDisabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, { backgroundColor, borderColor }, pressed && styles.pressed]}
      testID={testID}
    >
      <H6 style={[styles.label, { color: labelColor }]}>{label}</H6>
      {AccessoryComponent ? <AccessoryComponent /> : <RightArrowIcon width={22} height={22} color={labelColor} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    marginBottom: 8,
    padding: 20,
    borderWidth: 1,
    borderRadius: 2,
  },
  label: { flex: 1, textTransform: 'uppercase' },
  pressed: { opacity: 0.6 },
});
