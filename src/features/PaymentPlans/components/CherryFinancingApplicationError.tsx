import { StyleSheet, View } from 'react-native';

import { AlertIcon } from '@/assets/icons/featureIcons';
import { BodyLargeRegular } from '@/design/typography/elements';

export function CherryFinancingApplicationError() {
  return (
    <View style={styles.column}>
      <AlertIcon width={61} height={60} />
      <BodyLargeRegular accessibilityRole="alert" style={styles.text}>
        We encountered an error trying to load this page. Please try again later.
      </BodyLargeRegular>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32, paddingBottom: 106 },
  text: { textAlign: 'center' },
});
