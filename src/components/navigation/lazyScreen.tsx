import { lazy, Suspense, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';

type AnyScreen = ComponentType<any>;

/** A screen that may have to load its module first. */
export type Screen = AnyScreen & { preload?: () => void };

/** A screen whose module loads when the screen first opens. */
export function lazyScreen(load: () => Promise<AnyScreen>): Screen {
  const loaded: { Screen?: AnyScreen } = {};
  const loadScreen = async () => {
    loaded.Screen = await load();
    return { default: loaded.Screen };
  };

  function LazyScreen(props: object) {
    // One `lazy` for each opening: it would remember a failed load for ever.
    const [Screen] = useState<AnyScreen>(() => loaded.Screen ?? lazy(loadScreen));
    return (
      <Suspense fallback={<View aria-busy style={styles.page} />}>
        <Screen {...props} />
      </Suspense>
    );
  }

  /** Loads the module ahead of the opening, which then shows the screen at once. */
  return Object.assign(LazyScreen, { preload: () => void loadScreen().catch(() => {}) });
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: veskColors.white } });
