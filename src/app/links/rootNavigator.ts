import type { stateOfPath } from '@/services/linking/links';
import { navigationRef } from '@/services/navigation/navigation';

/** The state of the root stack; undefined until it has mounted. */
export const readRootState = () => navigationRef?.current?.getRootState();

/** The root route that the member sees. */
export function readRootRouteName() {
  const state = readRootState();
  return state?.routes[state.index]?.name;
}

/** Whether the root navigator has all pages that the link asks for. */
export const isOfRootNavigator = (state: NonNullable<ReturnType<typeof stateOfPath>>) =>
  state.routes.every(({ name }) => readRootState()?.routeNames.includes(name));
