import { lazy, Suspense, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';

type AnyScreen = ComponentType<any>;

/** A screen whose module loads when the screen first opens. */
export function lazyScreen(load: () => Promise<AnyScreen>) {
  const loaded: { Screen?: AnyScreen } = {};
  const loadScreen = async () => {
    loaded.Screen = await load();
    return { default: loaded.Screen };
  };

  return function LazyScreen(props: object) {
    // One `lazy` for each opening: it would remember a failed load for ever.
    const [Screen] = useState<AnyScreen>(() => loaded.Screen ?? lazy(loadScreen));
    return (
      <Suspense fallback={<View style={styles.page} />}>
        <Screen {...props} />
      </Suspense>
    );
  };
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: veskColors.white } });
