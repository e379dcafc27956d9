import { getActionFromState, StackActions } from '@react-navigation/native';

import { useConfig } from '@/services/config/ConfigProvider';
import { linkingConfig, pathOfUrl, stateOfPath } from '@/services/linking/links';
import { openUrl } from '@/services/linking/openUrl';
import { useLogger } from '@/services/logging/LoggingProvider';
import { dispatchNavigationAction } from '@/services/navigation/navigation';
import { stripWWWFromUrl } from '@/shared/format/urls';

import { isOfRootNavigator, readRootRouteName } from './rootNavigator';
import { tagsFor, type LinkReports } from './useLinkReports';

/** From one of these to another there is a way back to the page with the link. */
const READING_ROUTES = ['ArticleScreen', 'TreatmentGuideScreen'];

type NavigationAction = NonNullable<ReturnType<typeof getActionFromState>>;

function navigateByAction(action: NavigationAction) {
  const target = action.type === 'NAVIGATE' && action.payload;
  const isReading = READING_ROUTES.includes(readRootRouteName() ?? '');
  const readsOn = target && isReading && READING_ROUTES.includes(target.name);
  dispatchNavigationAction(readsOn ? StackActions.push(target.name, target.params) : action);
}

/** Follows the links in the app's own pages: to a page that it has, and out of the app otherwise. */
export function useInAppLinks({ handleOpenUrlError }: LinkReports) {
  const { webUrl } = useConfig();
  const { trackDeeplinkFlowEnd } = useLogger();

  function openExternally(link: string, path?: string) {
    trackDeeplinkFlowEnd(tagsFor('openURL', { url: path ?? link, originalUrl: path && link }));
    // A page of the web site opens in the build's own environment, whichever the link names.
    const page = [path, link].find((one) => one?.startsWith('/'));
    openUrl(page ? webUrl + page : link).catch((error) => handleOpenUrlError(link, error));
  }

  function openPath(url: string, path: string) {
    const state = stateOfPath(path);
    if (!state || !isOfRootNavigator(state)) return openExternally(url, path);
    const action = getActionFromState(state, linkingConfig);
    if (action) navigateByAction(action);
  }

  return function openURL(url: string) {
    if (!url) return;
    const path = pathOfUrl(stripWWWFromUrl(url));
    if (!path || path === '/') return openExternally(url);
    try {
      openPath(url, path);
    } catch (error) {
      handleOpenUrlError(url, error);
    }
  };
}
