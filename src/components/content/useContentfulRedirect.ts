import { useNavigation, useRoute, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useToast } from '@/components/toast/ToastProvider';
import { useConfig } from '@/services/config/ConfigProvider';
import { useContentfulRoutes } from '@/services/content/useContentfulRoutes';
import { openUrl } from '@/services/linking/openUrl';
import { logError, logInfo } from '@/services/logging/log';
import { navigateDeprecated } from '@/services/navigation/navigation';

interface Destination {
  name: string;
  params?: object;
  /** For the log. */
  label: string;
}

const screen = (name: string): Destination => ({ name, label: name });
const tab = (label: string, params: object): Destination => ({ name: 'AppTabsNavigator', params, label });

const knownPaths: Record<string, Destination> = {
  '/discover': screen('DiscoverScreen'),
  '/articles': screen('DiscoverScreen'),
  '/our-brands': screen('OurBrandsScreen'),
  '/account/dashboard': tab('HomeScreen', { screen: 'HomeScreen' }),
  '/account/wallet': tab('MyWalletScreen', { screen: 'MyWalletNavigator', params: { screen: 'MyWalletScreen' } }),
  '/search': tab('SearchScreen', { screen: 'SearchNavigator', params: { screen: 'SearchScreen' } }),
};

const pagesWithSlug = { '/article/': 'ArticleScreen', '/treatment-guide/': 'TreatmentGuideScreen' };

/** The screen of the app behind a path; nothing for a page of the web site. */
function getDestination(path: string): Destination | undefined {
  if (Object.hasOwn(knownPaths, path)) return knownPaths[path];
  const [marker, name] = Object.entries(pagesWithSlug).find(([part]) => path.includes(part)) ?? [];
  if (!marker || !name) return undefined;
  const slug = path.split(marker)[1];
  return { name, params: { slug }, label: `${name}-${slug}` };
}

/**
 * Leads on from a page that has moved. True while the page must hold back its own content: until the
 * table of moved pages is there, and from then on if this page is one of them.
 */
export function useContentfulRedirect(slug: string): boolean {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const route = useRoute();
  const { webUrl } = useConfig();
  const { showToast } = useToast();
  const { data, loading, error } = useContentfulRoutes();

  // A page that has moved to itself hasn't moved.
  const isHere = (to: string) => getDestination(to)?.label === `${route.name}-${slug}`;
  const match = data?.routeCollection?.items.find((item) => item?.to && item.slug === slug && !isHere(item.to));
  const to = match?.to;

  const follow = useEffectEvent((path: string) => {
    if (match?.notification) showToast({ text: match.notification, variant: 'success' });

    const destination = getDestination(path);
    const address = path.includes('https://') ? path : webUrl + path;
    logInfo(`Slug ${slug} redirect to ${destination?.label ?? address}`, {
      tags: { component: 'useContentfulRedirect', action: destination ? 'redirectInApp' : 'redirectToBrowser' },
    });

    if (!destination) {
      navigation.goBack();
      openUrl(address).catch((failure) => logError(failure, { tags: { component: 'useContentfulRedirect', address } }));
    } else if (destination.name === 'AppTabsNavigator') {
      navigateDeprecated(destination.name, destination.params);
    } else {
      navigation.navigate(destination.name, destination.params);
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
