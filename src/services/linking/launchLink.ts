import { logError } from '@/services/logging/log';
import { LAUNCH_LINK_FOLLOWED } from '@/services/storedValues/keys';
import { getStoredValue, removeStoredValue, saveStoredValue } from '@/services/storedValues/storedValues';

// A restart on an update keeps the address, or the notification, that once started the app.
let isWaiting = true;

/** Whether a link has still to be followed: a restart must not lose it. */
export const noteWaitingLink = (waits: boolean) => void (isWaiting = waits);

// A full disk keeps nobody from the update or from a link: the worst is that she is led to the same page twice.
const logFailure = (error: unknown) => logError(error, { tags: { component: 'launchLink' } });

/** Before a restart. */
export const markLaunchLink = async () =>
  void (isWaiting || (await saveStoredValue(LAUNCH_LINK_FOLLOWED, true).catch(logFailure)));

export const unmarkLaunchLink = () => removeStoredValue(LAUNCH_LINK_FOLLOWED).catch(logFailure);

/** True once after such a restart. */
export async function takeLaunchLinkMark() {
  try {
    const isMarked = Boolean(await getStoredValue(LAUNCH_LINK_FOLLOWED));
    if (isMarked) await removeStoredValue(LAUNCH_LINK_FOLLOWED);
    return isMarked;
  } catch (error) {
    logFailure(error);
    return false;
  }
}
