import { useEffect, useLayoutEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { veskColors } from '@/design/theme/veskColors';
import { network } from '@/platform/network';
import { holdSecondTap } from '@/platform/secondTap';

type AnyScreen = ComponentType<any>;

/** A screen that may have to load its module first. */
export type Screen = AnyScreen & { preload?: () => void };

type Outcome = { Screen?: AnyScreen; failure?: Error };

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
    return loaded.Screen;
  };

  // Not `lazy`: React holds a suspended screen back for 300 ms, also one whose module comes at once, as on a phone.
  function LazyScreen(props: object) {
    const [{ Screen, failure }, setOutcome] = useState<Outcome>({ Screen: loaded.Screen });
    useEffect(() => {
      if (Screen) return;
      loadWhenConnected(loadScreen).then(
        (Loaded) => setOutcome({ Screen: Loaded }),
        (error: Error) => setOutcome({ failure: error }),
      );
    }, [Screen]);
    // What can be pressed stands only now.
    useLayoutEffect(holdSecondTap, [Screen]);

    if (failure) throw failure;
    return Screen ? <Screen {...props} /> : <View aria-busy style={styles.page} />;
  }

  /** Loads the module ahead of the opening, which then shows the screen at once. */
  return Object.assign(LazyScreen, { preload: () => void loadScreen().catch(() => {}) });
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: veskColors.white } });
