import { lazy, Suspense, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import { network } from '@/platform/network';

type AnyScreen = ComponentType<any>;

/** A screen that may have to load its module first. */
export type Screen = AnyScreen & { preload?: () => void };

/** Gives at once, with false, where there is a connection. */
async function waitForConnection() {
  let hadToWait = false;
  let unsubscribe = () => {};
  await new Promise<void>((resolve) => {
    unsubscribe = network.subscribe(({ isConnected }) => {
      if (isConnected === false) hadToWait = true;
      else resolve();
    });
  });
  unsubscribe();
  return hadToWait;
}

/** A browser fetches modules. Were a lost connection an error, it would cost all that the pages below hold. */
async function loadWhenConnected<Loaded>(load: () => Promise<Loaded>): Promise<Loaded> {
  try {
    return await load();
  } catch (error) {
    if (await waitForConnection()) return loadWhenConnected(load);
    throw error;
  }
}

/** A screen whose module loads when the screen first opens. */
export function lazyScreen(load: () => Promise<AnyScreen>): Screen {
  const loaded: { Screen?: AnyScreen } = {};
  const loadScreen = async () => {
    loaded.Screen = await load();
    return { default: loaded.Screen };
  };

  function LazyScreen(props: object) {
    // One `lazy` for each opening: it would remember a failed load for ever.
    const [Screen] = useState<AnyScreen>(() => loaded.Screen ?? lazy(() => loadWhenConnected(loadScreen)));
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
