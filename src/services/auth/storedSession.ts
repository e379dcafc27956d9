import { ENV } from '@/services/config/environments';
import { getStoredValue, removeStoredValue, saveStoredValue } from '@/services/storedValues/storedValues';

/** While this key holds true, the app starts with the demo member logged in; never in production. */
const STORED_SESSION = 'stored-session';
const DEMO_TOKEN = 'local-demo-token';

export const hasStoredSession = async () => ENV !== 'production' && (await getStoredValue(STORED_SESSION)) === true;

export const readStoredToken = async () => ((await hasStoredSession()) ? DEMO_TOKEN : undefined);

export const switchStoredSession = (isOn: boolean) =>
  isOn ? saveStoredValue(STORED_SESSION, true) : removeStoredValue(STORED_SESSION);
