import { StyleSheet, View } from 'react-native';

import { InfoIcon } from '@/assets/icons/icons';
import { useTheme } from '@/design/theme/ThemeProvider';
import { Typography } from '@/design/typography/presets';

export function CheckInDisclaimer({ text }: { text: string }) {
  const { disclaimerBorder, disclaimerBackground } = useTheme().checkIn;
  return (
    <View style={[styles.box, { borderColor: disclaimerBorder, backgroundColor: disclaimerBackground }]}>
      <InfoIcon />
      <Typography preset="body-M-regular" style={styles.text}>
        {text}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', marginTop: 16, marginHorizontal: 16, padding: 15, borderWidth: 1, borderRadius: 4 },
  text: { flex: 1, marginLeft: 8, lineHeight: 18 },
});
