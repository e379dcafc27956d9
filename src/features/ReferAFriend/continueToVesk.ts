import { navigateDeprecated } from '@/services/navigation/navigation';

/** Closes every page of a referral. */
export const continueToVesk = () => navigateDeprecated('AppTabsNavigator');
