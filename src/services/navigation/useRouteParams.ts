import { useRoute } from '@react-navigation/native';

import type { RouteName, RouteParams } from './routeParams';

const NONE = {};

/** The parameters of the screen that this is drawn in, whose name gives their type. Empty where it got none. */
export function useRouteParams<Name extends RouteName>(_screen: Name) {
  return (useRoute().params ?? NONE) as NonNullable<RouteParams[Name]>;
}
