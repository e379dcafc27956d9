import { navigateDeprecated } from '@/services/navigation/navigation';

/** A plain `navigate` would put a second program page on the stack. */
export const backToProgramPage = () => navigateDeprecated('ReferAFriendScreen');
