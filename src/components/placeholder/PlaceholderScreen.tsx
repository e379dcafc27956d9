import { useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';

/** Stands in for a screen that is not built yet, and says which one. */
export function PlaceholderScreen({ name, children }: { name?: string; children?: ReactNode }) {
  const route = useRoute();
  const { slug } = (route.params ?? {}) as { slug?: string };
  return (
    <View style={styles.page}>
      <Text style={styles.brand}>Vesk</Text>
      <Text style={styles.name}>{name ?? route.name}</Text>
      {slug && <Text style={styles.note}>{slug}</Text>}
      <Text style={styles.note}>This page is not built yet.</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 12, backgroundColor: veskColors.white },
  brand: { fontSize: 40, letterSpacing: 2, color: veskColors.skin },
  name: { fontSize: 18, fontWeight: '500', textAlign: 'center', color: veskColors.black },
  note: { fontSize: 15, color: veskColors.darkGray },
});
