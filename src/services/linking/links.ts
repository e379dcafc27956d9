import { findFocusedRoute, getPathFromState, getStateFromPath } from '@react-navigation/native';

import type { LinkParams } from '@/platform/links/types';
import { ENV, webUrls } from '@/services/config/environments';
import { settings } from '@/services/config/settings';
import { trackDDAction, trackDDError } from '@/services/logging/log';
import type { RootRouteName } from '@/services/navigation/routeParams';

const isProduction = ENV === 'production';

/** The first one stands before a path wherever the app builds an address of its own. */
export const deeplinkPrefixes = isProduction ? ['com.vesk:/', 'com.vesk://'] : ['com.vesk.beta:/', 'com.vesk.beta://'];
export const branchPrefixes = isProduction ? settings.deepLinks.liveOrigins : settings.deepLinks.testOrigins;
export const prefixes = [
  ...deeplinkPrefixes,
  ...branchPrefixes,
  ...Object.values(webUrls).filter((url) => url !== undefined),
];

export const referAFriendPath = '/refer-a-friend/';
export const vantroPath = '/checkIn';

type Page = string | { initialRouteName?: string; screens: Record<string, Page> };

/** The pages that links lead to, as the root navigator and its tabs name them. */
const screens: Partial<Record<RootRouteName, Page>> = {
  AppTabsNavigator: {
    initialRouteName: 'HomeScreen',
    screens: {
      MyWalletNavigator: {
        // A link can reach the tab before its first page has been drawn.
        initialRouteName: 'MyWalletScreen',
        screens: { MyWalletScreen: '/account/wallet/:cardCode?', OffersScreen: '/account/wallet/offers' },
      },
      SearchNavigator: { screens: { SearchScreen: '/search' } },
    },
  },
  CheckInNavigator: {
    screens: {
      CheckInPracticeScreen: '/checkIn/:sapShipToAccountNumber',
      CheckInEventScreen: '/checkInEvent/:eventSlug',
    },
  },
  AubrineOfferNavigator: '/aubrineOffer',
  ReferralOfferAvailabilityCheckScreen: '/refer-a-friend/:referringUserCode',
  ReferAFriendNavigator: '/refer-a-friend',
  ShareGiftCardScreen: '/gift-card/:cardId',
  OfferDetailScreen: '/patient/offer/:offerId',
  ArticleScreen: '/article/:slug',
  TreatmentGuideScreen: '/treatment-guide/:slug',
  OurBrandsScreen: '/our-brands',
  DiscoverScreen: '/articles',
  ResetPasswordScreen: '/reset-password/:resetPasswordToken',
  VerifyPhoneChangeScreen: '/v/pc/:phoneNumber/:verifyPhoneChangeToken',
  PaymentPlansLandingPage: '/lp/payment-plans',
  CherryFinancingApplicationScreen: '/financing/application',
};

export const linkingConfig = { screens } as NonNullable<Parameters<typeof getStateFromPath>[1]>;

/**
 * What a link's query may set. Screens take more parameters than these, and some trust them: a page to
 * open, for example. Nobody outside the app may choose those.
 */
const QUERY_PARAMETERS: Record<string, string[]> = {
  MyWalletScreen: ['tab'],
  OffersScreen: ['cardId'],
  SearchScreen: ['selectedProductSlug'],
};

/** Whether a host ends where this text begins: "vesk.example.evil.example" is not ours. */
export const endsHost = (rest: string) => /^([/?#]|$)/.test(rest);

/**
 * The address up to its query, and the rest. Tools that count clicks add theirs with a wrong or an encoded sign, too, and
 * a blank that was pasted along comes encoded.
 */
function splitAddress(address: string): [string, string] {
  const end = address.search(/(%20)*([?#&]|%3F|$)/i);
  return [address.slice(0, end), address.slice(end)];
}

/** The path as the tables name a page: without a query, and without a slash at its end. */
export const pageOfPath = (path: string) => splitAddress(path)[0].replace(/\/+$/, '');

/** Mails and editors write one address in several ways. */
const standardForm = (address: string) =>
  address
    .replace(/^https?:\/+(www\.)?/, 'https:')
    .replace(/^([\w.]+:)\/+/, '$1')
    .replace(/\/+/g, '/');

/**
 * What follows the app's own part of an address, with the query; undefined for any other address. It begins with "/",
 * except behind an app scheme.
 */
export function pathOfUrl(url: string): string | undefined {
  const [address, query] = splitAddress(url);
  const given = standardForm(address);
  for (const prefix of prefixes.map(standardForm)) {
    const path = given.slice(prefix.length);
    if (given.startsWith(prefix) && (prefix.endsWith(':') || endsHost(path))) return path + query;
  }
  return undefined;
}

/** The navigation state in which the page of this path is open; undefined where no page has it. */
export function stateOfPath(path: string) {
  const [address, query] = splitAddress(path);
  const state = getStateFromPath(address, linkingConfig);
  const allowed = state && QUERY_PARAMETERS[findFocusedRoute(state)?.name ?? ''];
  if (!allowed) return state;
  const given = [...new URLSearchParams(query.split('#')[0])].filter(([name]) => allowed.includes(name));
  return getStateFromPath(`${address}?${new URLSearchParams(given)}`, linkingConfig);
}

type NavigationState = Parameters<typeof getPathFromState>[0];

/** Where the member is: the path of a page that links know, and the root route's name elsewhere. */
export function describePlace(state: NavigationState, rootRouteName: string) {
  // Its other parameters don't tell where she is.
  const path = pageOfPath(getPathFromState(state, linkingConfig));
  // Pages without a path of their own are described by their route names, which begin with a capital.
  const first = path[1] ?? '/';
  return first === first.toUpperCase() ? rootRouteName : path;
}

/** Whether the link belongs to a check-in at a practice or an event. */
export const isVantroLink = (url: string) => url.includes(vantroPath);

/** The code of the member who shared the link; empty in any other link. */
export const getReferringUserCode = (url: string) => pageOfPath(url).split(referAFriendPath)[1] ?? '';

export const isReferAFriendLink = (url: string) => getReferringUserCode(url) !== '';

const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

/** The address that a parameter set of the deep-link service stands for. */
export const branchUrlFromParams = (params: LinkParams = {}) =>
  textOf(params['~referring_link']) || textOf(params['+non_branch_link']);

const PATH_OF_FEATURE: Record<string, string> = { 'Check in Medium': 'checkIn', referrals: 'refer-a-friend' };

/** Turns what the deep-link service knows of a link into an address that leads to a page. */
export function normalizeUrlFromBranch(params: LinkParams = {}): string {
  const tagsFor = (action: string) => ({ tags: { component: 'normalizeUrlFromBranch', action } });
  const [base = ''] = /^https?:\/\/[^/?#]+/i.exec(textOf(params['~referring_link'])) ?? [];
  const given = textOf(params.$deeplink_path);
  const [path, query] = splitAddress(pathOfUrl(given) ?? given);
  const join = (...parts: string[]) => parts.filter(Boolean).join('/');
  const [practice, event, friend] = [params.sapShipToAccountNumber, params.eventSlug, params.referringUserCode].map(
    textOf,
  );

  if (!path) {
    const featurePath = PATH_OF_FEATURE[textOf(params['~feature'])];
    if (!featurePath) {
      trackDDError(
        'Branch link does not contain deeplink path or feature path!',
        tagsFor('normalizeDeepLinkFeaturePath'),
      );
      return '/';
    }
    return `${base}/${join(featurePath, friend || textOf(params['~campaign']))}`;
  }

  const url = `${base}/${join(path.replace(/^\/+|\/+$/g, ''), practice || event || friend || '')}${query}`;
  trackDDAction(`Normalized branch link: ${url}`, tagsFor('normalizeDeepLinkPath'));
  return url;
}
