import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

import { subscribeToAppState } from '@/platform/appState';
import { network } from '@/platform/network';

/**
 * Asks again for what has failed, when she comes back to the page, to its tab or to the app, and when the connection
 * is back. For what lives as long as the tabs do: one refused answer would else last until the next start.
 */
export function useTryAgain(hasFailed: boolean, tryAgain: () => unknown) {
  const navigation = use(NavigationContext);
  const ask = useEffectEvent(() => {
    // Whoever failed has told of it; the next failure is told in the same way.
    if (hasFailed) Promise.resolve(tryAgain()).catch(() => {});
  });

  useEffect(() => navigation?.addListener('focus', () => ask()), [navigation]);
  useEffect(() => subscribeToAppState((state) => state === 'active' && ask()), []);
  useEffect(() => network.subscribe(({ isConnected }) => isConnected && ask()), []);
}
