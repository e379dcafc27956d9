import { CommonActions, StackActions, type NavigatorScreenParams } from '@react-navigation/native';

import { dispatchNavigationAction } from '@/services/navigation/navigation';
import type { AppTabsParams, Destination, MyWalletStackParams, RootRouteName } from '@/services/navigation/routeParams';

// The scanner and the check-in lie over the tab bar: a plain `navigate` would stack a second one on them.
const returnToTabs = (params: NavigatorScreenParams<AppTabsParams>) =>
  dispatchNavigationAction(StackActions.popTo('AppTabsNavigator', params));

export const leaveForHome = () => returnToTabs({ screen: 'HomeScreen' });

export const leaveForWallet = () =>
  returnToTabs({ screen: 'MyWalletNavigator', params: { screen: 'MyWalletScreen', pop: true } });

type WalletPage = {
  [Name in keyof MyWalletStackParams]: { screen: Name; params: MyWalletStackParams[Name] };
}[keyof MyWalletStackParams];

/** `initial: false` keeps the wallet under the page, also where its tab has not mounted yet. */
export const leaveForWalletPage = (page: WalletPage) =>
  returnToTabs({ screen: 'MyWalletNavigator', params: { ...page, initial: false, pop: true } });

/** Opens a page from which back leads to the home tab. */
export function leaveForPage(...[name, params]: Destination<RootRouteName>) {
  const routes = [
    { name: 'AppTabsNavigator', params: { screen: 'HomeScreen' } },
    { name, params },
  ];
  dispatchNavigationAction(CommonActions.reset({ index: 1, routes }));
}
