import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { navigateDeprecated } from '@/services/navigation/navigation';
import type { Destination, RouteParams } from '@/services/navigation/routeParams';

export type RedirectTarget = {
  destination: Destination;
  /** The screen that the member sees there. */
  screen: string;
  slug?: string;
};

const page = (screen: 'DiscoverScreen' | 'OurBrandsScreen'): RedirectTarget => ({ destination: [screen], screen });
const tab = (screen: string, params: RouteParams['AppTabsNavigator']): RedirectTarget => ({
  destination: ['AppTabsNavigator', params],
  screen,
});

const knownPaths = new Map([
  ['/discover', page('DiscoverScreen')],
  ['/articles', page('DiscoverScreen')],
  ['/our-brands', page('OurBrandsScreen')],
  ['/account/dashboard', tab('HomeScreen', { screen: 'HomeScreen' })],
  [
    '/account/wallet',
    tab('MyWalletScreen', { screen: 'MyWalletNavigator', params: { screen: 'MyWalletScreen', pop: true } }),
  ],
  ['/search', tab('SearchScreen', { screen: 'SearchNavigator', params: { screen: 'SearchScreen', pop: true } })],
]);

const pagesWithSlug = [
  ['/article/', 'ArticleScreen'],
  ['/treatment-guide/', 'TreatmentGuideScreen'],
] as const;

/** The screen of the app behind an editor's redirect; nothing for a page of the web site. */
export function getRedirectTarget(path: string): RedirectTarget | undefined {
  const [marker, screen] = pagesWithSlug.find(([part]) => path.includes(part)) ?? [];
  if (!marker || !screen) return knownPaths.get(path);
  const slug = path.split(marker)[1]?.split(/[/?#]/)[0] ?? '';
  return { destination: [screen, { slug }], screen, slug };
}

const placeOf = (screen: string, slug = '') => `${screen} ${slug}`;

/** What the hooks that follow redirects need of the screen that holds them. */
export function useRedirectingScreen() {
  const navigation = useNavigation();
  const { name, params } = useRoute();
  const { slug, movedFrom = [] } = (params ?? {}) as { slug?: string; movedFrom?: string[] };
  const visited = [...movedFrom, placeOf(name, slug)];

  return {
    name,
    /** A page that has moved to itself hasn't moved, and two that lead to each other would lead on for ever. */
    leadsBack(path: string) {
      const target = getRedirectTarget(path);
      return Boolean(target?.slug) && visited.includes(placeOf(target!.screen, target!.slug));
    },
    // Through the screen's own navigator: of two screens with one name, the nearest is meant.
    goTo({ destination, slug: next }: RedirectTarget) {
      if (destination[0] === 'AppTabsNavigator') return navigateDeprecated(...destination);
      const [screen, given] = destination;
      navigation.navigate(...([screen, next ? { ...given, movedFrom: visited } : given] as Destination));
    },
  };
}

/** Leaves a page that has moved, once each time that it is opened and only under the member's eyes. */
export function useLeaveMovedPage(hasMoved: boolean, leave: () => void) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  // New for each opening, also where the page that this one led to stood in the same screen.
  const { params } = useRoute();
  const leaveNow = useEffectEvent(leave);
  const leftWith = useRef<object>(undefined);

  useEffect(() => {
    if (!hasMoved || !isFocused) return;
    // This page stays below the one that it led to, with nothing to show to a member who comes back.
    if (leftWith.current === params) return navigation.goBack();
    leftWith.current = params;
    leaveNow();
  }, [hasMoved, isFocused, navigation, params]);
}
