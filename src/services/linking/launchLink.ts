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
export const markLaunchLink = () => saveStoredValue(LAUNCH_LINK_FOLLOWED, !isWaiting).catch(logFailure);

export const unmarkLaunchLink = () => removeStoredValue(LAUNCH_LINK_FOLLOWED).catch(logFailure);

/** Whether the link has been followed, once after such a restart; nothing at any other start. */
export async function takeLaunchLinkMark() {
  try {
    const wasFollowed = await getStoredValue<boolean>(LAUNCH_LINK_FOLLOWED);
    if (wasFollowed !== undefined) await removeStoredValue(LAUNCH_LINK_FOLLOWED);
    return wasFollowed;
  } catch (error) {
    logFailure(error);
    return undefined;
  }
}
