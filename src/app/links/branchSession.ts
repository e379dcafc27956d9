import { address } from '@/platform/address';
import { device } from '@/platform/device';
import { links } from '@/platform/links';
import type { LinkOpening, LinkParams } from '@/platform/links/types';
import { messaging } from '@/platform/messaging';
import { utmTrackingPlugin } from '@/services/analytics/plugins/campaignParameters';
import { isBranchLink, type BranchState } from '@/services/linking/BranchContext';
import { branchUrlFromParams } from '@/services/linking/links';
import type { LoggingContextValue } from '@/services/logging/LoggingProvider';

const component = 'BranchProvider';
const tagsFor = (action: string, more: Record<string, unknown> = {}) => ({ tags: { component, action, ...more } });

/** A plain address in the form in which the service reports its own links. */
const plainParams = (url: string): LinkParams => ({
  '+non_branch_link': url,
  '+is_first_session': false,
  '+clicked_branch_link': false,
  '+match_guaranteed': false,
});

function keepCampaign(params: LinkParams) {
  const textOf = (key: string) => String(params[key] || '');
  const tags = params['~tags'];
  const campaign = {
    campaign: textOf('~campaign'),
    source: textOf('~channel'),
    medium: textOf('~feature'),
    content: Array.isArray(tags) ? tags.join(', ') : '',
  };
  if (Object.values(campaign).some(Boolean)) utmTrackingPlugin.addUTMParams(campaign);
}

/** Collects the addresses that lead to the app, from the system, from notifications and from the deep-link service. */
export function createBranchSession(logger: LoggingContextValue, publish: (change: Partial<BranchState>) => void) {
  const { trackDDAction, trackDDError, trackDeeplinkFlowStart, trackDeeplinkFlowEnd } = logger;
  /** A link of the service that it has not explained yet. */
  let pendingUrl: string | undefined;
  /** The latest plain address from the system. */
  let plainUrl: string | undefined;
  let unsubscribe: (() => void) | undefined;

  function clearBranchParams() {
    pendingUrl = undefined;
    publish({ branchParams: undefined, branchError: undefined });
  }

  function take(url: string) {
    if (!isBranchLink(url)) {
      plainUrl = url;
      publish({ branchParams: plainParams(url) });
      return;
    }
    trackDeeplinkFlowStart({ tags: { url, component } });
    pendingUrl = url;
    trackDDAction(
      'Skipped Linking:normalizeUniversalLink (isBranchLink)',
      tagsFor('normalizeUniversalLinkSkipped', { payload: url }),
    );
  }

  function handleOpening({ params, error }: LinkOpening) {
    const branchUrl = branchUrlFromParams(params);
    const about = { params: JSON.stringify(params), branchUrl };
    trackDDAction('Branch onOpenComplete', tagsFor('onOpenComplete', { params: about.params }));
    publish({ branchIsReady: true });
    keepCampaign(params ?? {});

    if (error && pendingUrl) {
      trackDDError('Branch Deeplink Error', tagsFor('branchError', { payload: error }));
      trackDDAction('Branch Deeplink Error', tagsFor('branchError', { payload: error, branchUrl }));
      trackDeeplinkFlowEnd({ tags: { url: pendingUrl, component } });
      clearBranchParams();
      publish({ branchError: { message: error, branchUrl } });
      return;
    }
    if (pendingUrl && !branchUrl) {
      trackDDError(
        'No Branch URL found for Branch link',
        tagsFor('branchFailedToParseUrl', { branchUrl, url: pendingUrl }),
      );
      trackDeeplinkFlowEnd({ tags: { url: pendingUrl, component } });
      pendingUrl = undefined;
    }
    if (!params || !branchUrl) return;

    trackDDAction('Open Branch URL', tagsFor('onOpenComplete', about));
    if (params['+non_branch_link']) {
      trackDDAction('Non Branch Link Detected', tagsFor('nonBranchLink', about));
      // The service repeats what the system has already handed over, on Android perhaps at each return to
      // the app: following it twice would pull the member back from wherever they have gone since.
      if (branchUrl === plainUrl) return;
    }
    trackDDAction('Stored Branch Parameters', tagsFor('branchParams', about));
    pendingUrl = undefined;
    publish({ branchParams: params });
  }

  return {
    clearBranchParams,

    /** Begins to listen; gives the way to stop. */
    open() {
      trackDDAction('Mounted BranchProvider', tagsFor('mounted'));
      const stopListening = address.onUrl((url) => {
        trackDDAction('Detected Linking warm URL', tagsFor('linkingSubscription', { url }));
        take(url);
      });
      void messaging.readLaunchUrl().then((url) => url && take(url));
      void address.readLaunchUrl().then((initialURL) => {
        if (!initialURL) return;
        trackDDAction('Detected Linking initial URL', tagsFor('checkInitialAppOpen', { initialURL }));
        take(initialURL);
      });

      return () => {
        stopListening();
        unsubscribe?.();
        unsubscribe = undefined;
        clearBranchParams();
        trackDDAction('Unmounted Branch Provider', tagsFor('unmounted'));
      };
    },

    /** Connects to the service, once. */
    initialize(anonymousId?: string | null) {
      if (unsubscribe) return;
      trackDDAction('Branch Initialization Started', tagsFor('initializeBranch'));
      if (anonymousId) links.setRequestMetadata('$segment_anonymous_id', anonymousId);
      links.setRequestMetadata('app_version', device.appVersion);
      links.setRequestMetadata('build_number', device.buildNumber);
      unsubscribe = links.subscribe(handleOpening);
    },
  };
}
