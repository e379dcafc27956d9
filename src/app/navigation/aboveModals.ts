import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { isIOS } from '@/platform/os';

import type { HeaderContext, OptionSet } from './optionSets';

type Route = { key: string; name: string; params?: object };
type RouteProps = { navigation: { goBack: () => void; getState: () => { routes: Route[] } }; route: Route };

const isModal = ({ presentation = 'card' }: NativeStackNavigationOptions) => presentation !== 'card';

/**
 * The options of a route where it stands. iOS pushes a card behind every open modal, where nobody sees it;
 * so above a modal a card is presented too.
 */
export function optionsAboveModals(
  rows: { name: string; options: OptionSet }[],
  context: HeaderContext,
  { navigation, route }: RouteProps,
): NativeStackNavigationOptions {
  const optionsOf = (one: Route) =>
    rows.find(({ name }) => name === one.name)!.options(context, { navigation, route: one });
  const options = optionsOf(route);
  if (!isIOS || isModal(options)) return options;

  const { routes } = navigation.getState();
  const place = routes.findIndex(({ key }) => key === route.key);
  // The first route is the stack's ground, whatever it asks for.
  const isCovered = routes.some((one, index) => index > 0 && index < place && isModal(optionsOf(one)));
  return isCovered ? { ...options, presentation: 'fullScreenModal' } : options;
}
