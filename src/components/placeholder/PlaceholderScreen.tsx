import { useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import { BodyMediumRegular, DisplaySmallSecondary, HeadlineExtraSmallMedium } from '@/design/typography/elements';

/** Stands in for a screen that is not built yet, and says which one. */
export function PlaceholderScreen({ name, children }: { name?: string; children?: ReactNode }) {
  const route = useRoute();
  const { slug } = (route.params ?? {}) as { slug?: string };
  return (
    <View style={styles.page}>
      <DisplaySmallSecondary style={styles.brand}>Vesk</DisplaySmallSecondary>
      <HeadlineExtraSmallMedium style={styles.text}>{name ?? route.name}</HeadlineExtraSmallMedium>
      {slug ? <BodyMediumRegular style={styles.text}>{slug}</BodyMediumRegular> : null}
      <BodyMediumRegular style={styles.text}>This page is not built yet.</BodyMediumRegular>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    gap: 12,
    backgroundColor: veskColors.white,
  },
  brand: { color: veskColors.skin },
  text: { textAlign: 'center' },
});
