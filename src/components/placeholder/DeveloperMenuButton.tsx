import { Pressable, StyleSheet } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import { BaseText } from '@/design/typography/BaseText';
import { navigate } from '@/services/navigation/navigation';
import { testIDs } from '@/shared/testIDs';

/** Leads from a placeholder to the developer page; a production build has no such page. */
export function DeveloperMenuButton() {
  if (process.env.EXPO_PUBLIC_ENV === 'production') return null;
  return (
    <Pressable
      accessibilityRole="button"
      testID={testIDs.buttons.debugSettings}
      style={styles.button}
      onPress={() => navigate('DebugNavigator')}
    >
      <BaseText style={styles.label}>Open debug menu</BaseText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    marginTop: 24,
    paddingVertical: 14,
    paddingHorizontal: 28,
    borderRadius: 4,
    backgroundColor: veskColors.black,
  },
  label: { fontSize: 15, color: veskColors.white },
});
