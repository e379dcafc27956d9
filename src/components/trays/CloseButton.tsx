import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { CloseIcon } from '@/assets/icons/CloseIcon';
import { veskColors } from '@/design/theme/veskColors';
import { testIDs } from '@/shared/testIDs';

/** The cross at the end of a tray's header row. Navigation headers have a close button of their own. */
export function CloseButton({ onPress }: { onPress?: () => void }) {
  return (
    <View style={styles.row}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Close"
        onPress={onPress}
        style={styles.circle}
        testID={testIDs.actionSheets.closeButton}
      >
        <CloseIcon width={16} height={16} color={veskColors.ravenBlack} />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', alignItems: 'flex-end', paddingRight: 16, marginTop: -8 },
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: veskColors.gray300,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
