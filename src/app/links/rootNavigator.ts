import type { stateOfPath } from '@/services/linking/links';
import { navigationRef } from '@/services/navigation/navigation';

/** The state of the root stack; undefined until it has mounted. */
export const readRootState = () => navigationRef?.current?.getRootState();

/** The root route that the member sees. */
export function readRootRouteName() {
  const state = readRootState();
  return state?.routes[state.index]?.name;
}

const CONSENT_ROUTES = ['PrivacyConsentScreen', 'HIPAAConsentScreen'];

/** Whether the member still owes an answer to updated terms. Whoever registers only reads them. */
export const isConsentOpen = () =>
  Boolean(
    readRootState()?.routes.some(
      ({ name, params }) => CONSENT_ROUTES.includes(name) && !(params as { registration?: boolean })?.registration,
    ),
  );

/** From the question about the friend to the offer that both get. */
const FRIEND_ROUTES = [
  'ReferralOfferAvailabilityCheckScreen',
  'FriendlyReferralCodeInputScreen',
  'ReferralLimitWarningScreen',
  'ReferralProgramDetailsScreen',
  'ReferredOfferAssignmentScreen',
];

/** Whether the member is being asked or told about the friend who has brought her here. */
export const isFriendOfferOpen = () =>
  Boolean(readRootState()?.routes.some(({ name }) => FRIEND_ROUTES.includes(name)));

/** The tabs count as Home until they have been drawn. */
export const isAtHome = () =>
  ['AppTabsNavigator', 'HomeScreen'].includes(navigationRef?.current?.getCurrentRoute()?.name ?? '');

/** Whether the root navigator has all pages that the link asks for. */
export const isOfRootNavigator = (state: NonNullable<ReturnType<typeof stateOfPath>>) =>
  state.routes.every(({ name }) => readRootState()?.routeNames.includes(name));
