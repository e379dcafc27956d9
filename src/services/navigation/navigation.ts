import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type NavigationContainerRef,
} from '@react-navigation/native';

import type { Destination, RootRouteName } from './routeParams';

export type NavigationRef = { readonly current: NavigationContainerRef<ReactNavigation.RootParamList> | null };

/** The app's one navigation container; empty until the splash has finished. */
export let navigationRef: NavigationRef | undefined;

export function setNavigationRef(ref: NavigationRef) {
  navigationRef = ref;
}

// Calls made while no navigator is mounted are lost on purpose: nothing replays them later.
const container = () => (navigationRef?.current?.isReady() ? navigationRef.current : undefined);

export function navigate(...[name, params]: Destination) {
  container()?.dispatch(CommonActions.navigate(name, params));
}

/** Goes back to a route of that name in the stack, where there is one, instead of adding another. */
export function navigateDeprecated(...[name, params]: Destination) {
  container()?.dispatch(CommonActions.navigateDeprecated(name, params));
}

/** Goes back to a route of the root stack, which keeps the parameters not given here. A missing one replaces the top page. */
export function returnTo(...[name, params]: Destination<RootRouteName>) {
  container()?.dispatch(StackActions.popTo(name, params, { merge: true }));
}

export function push(...[name, params]: Destination) {
  container()?.dispatch(StackActions.push(name, params));
}

/** Replaces the whole root stack by one route. */
export function reset(...[name, params]: Destination<RootRouteName>) {
  container()?.reset({ index: 0, routes: [params ? { name, params } : { name }] });
}

export function goBack() {
  container()?.goBack();
}

export function canGoBack(): boolean | undefined {
  return container()?.canGoBack();
}

export function dispatchNavigationAction(action: NavigationAction) {
  return container()?.dispatch(action);
}
