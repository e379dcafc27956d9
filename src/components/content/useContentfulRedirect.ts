import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useToast } from '@/components/toast/ToastProvider';
import { useConfig } from '@/services/config/ConfigProvider';
import { useContentfulRoutes } from '@/services/content/useContentfulRoutes';
import { openUrl } from '@/services/linking/openUrl';
import { logError, logInfo } from '@/services/logging/log';
import { navigateDeprecated } from '@/services/navigation/navigation';
import type { Destination, RouteParams } from '@/services/navigation/routeParams';

interface Target {
  destination: Destination;
  /** For the log. */
  label: string;
}

const screen = (name: 'DiscoverScreen' | 'OurBrandsScreen'): Target => ({ destination: [name], label: name });
const tab = (label: string, params: RouteParams['AppTabsNavigator']): Target => ({
  destination: ['AppTabsNavigator', params],
  label,
});

const knownPaths: Record<string, Target> = {
  '/discover': screen('DiscoverScreen'),
  '/articles': screen('DiscoverScreen'),
  '/our-brands': screen('OurBrandsScreen'),
  '/account/dashboard': tab('HomeScreen', { screen: 'HomeScreen' }),
  '/account/wallet': tab('MyWalletScreen', { screen: 'MyWalletNavigator', params: { screen: 'MyWalletScreen' } }),
  '/search': tab('SearchScreen', { screen: 'SearchNavigator', params: { screen: 'SearchScreen' } }),
};

const pagesWithSlug = [
  ['/article/', 'ArticleScreen'],
  ['/treatment-guide/', 'TreatmentGuideScreen'],
] as const;

/** The screen of the app behind a path; nothing for a page of the web site. */
function getTarget(path: string): Target | undefined {
  if (Object.hasOwn(knownPaths, path)) return knownPaths[path];
  const [marker, name] = pagesWithSlug.find(([part]) => path.includes(part)) ?? [];
  if (!marker || !name) return undefined;
  const slug = path.split(marker)[1] ?? '';
  return { destination: [name, { slug }], label: `${name}-${slug}` };
}

/**
 * Leads on from a page that has moved. True while the page must hold back its own content: until the
 * table of moved pages is there, and from then on if this page is one of them.
 */
export function useContentfulRedirect(slug: string): boolean {
  const navigation = useNavigation();
  const route = useRoute();
  const { webUrl } = useConfig();
  const { showToast } = useToast();
  const { data, loading, error } = useContentfulRoutes();

  // A page that has moved to itself hasn't moved.
  const isHere = (to: string) => getTarget(to)?.label === `${route.name}-${slug}`;
  const match = data?.routeCollection?.items.find((item) => item?.to && item.slug === slug && !isHere(item.to));
  const to = match?.to;

  const follow = useEffectEvent((path: string) => {
    if (match?.notification) showToast({ text: match.notification, variant: 'success' });

    const { destination, label } = getTarget(path) ?? {};
    const address = path.includes('https://') ? path : webUrl + path;
    logInfo(`Slug ${slug} redirect to ${label ?? address}`, {
      tags: { component: 'useContentfulRedirect', action: destination ? 'redirectInApp' : 'redirectToBrowser' },
    });

    if (!destination) {
      navigation.goBack();
      openUrl(address).catch((failure) => logError(failure, { tags: { component: 'useContentfulRedirect', address } }));
    } else if (destination[0] === 'AppTabsNavigator') {
      navigateDeprecated(...destination);
    } else {
      navigation.navigate(...destination);
    }
  });

  useEffect(() => {
    if (!to) return;
    follow(to);
    // This page stays below the one that it led to, with nothing to show to a member who comes back.
    let hasLeft = false;
    const listeners = [
      navigation.addListener('blur', () => void (hasLeft = true)),
      navigation.addListener('focus', () => void (hasLeft && navigation.goBack())),
    ];
    return () => listeners.forEach((remove) => remove());
  }, [to, slug, navigation]);

  useEffect(() => {
    if (error) logError(error, { tags: { component: 'useContentfulRedirect', action: 'useContentfulRoutes' } });
  }, [error]);

  return loading || Boolean(match);
}
