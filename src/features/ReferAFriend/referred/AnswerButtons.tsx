import { StyleSheet, View } from 'react-native';

import { ContainedButton } from '@/components/buttons/ContainedButton';

type Answer = { title: string; onPress: () => void };

/** Two answers side by side; the filled one stands on the right. */
export function AnswerButtons({ outlined, filled }: { outlined: Answer; filled: Answer }) {
  return (
    <View style={styles.row}>
      <ContainedButton {...outlined} type="outline" style={styles.button} />
      <ContainedButton {...filled} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, height: 40 },
});
