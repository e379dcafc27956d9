import { LAUNCH_LINK_FOLLOWED } from '@/services/storedValues/keys';
import { getStoredValue, removeStoredValue, saveStoredValue } from '@/services/storedValues/storedValues';

// A restart on an update keeps the address, or the notification, that once started the app.
let isWaiting = true;

/** Whether a link has still to be followed: a restart must not lose it. */
export const noteWaitingLink = (waits: boolean) => void (isWaiting = waits);

/** Before a restart. */
export const markLaunchLink = async () => void (isWaiting || (await saveStoredValue(LAUNCH_LINK_FOLLOWED, true)));

export const unmarkLaunchLink = () => removeStoredValue(LAUNCH_LINK_FOLLOWED);

/** True once after such a restart. */
export async function takeLaunchLinkMark() {
  const isMarked = Boolean(await getStoredValue(LAUNCH_LINK_FOLLOWED).catch(() => false));
  if (isMarked) await unmarkLaunchLink();
  return isMarked;
}
