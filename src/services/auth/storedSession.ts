import { keyValueStore } from '@/platform/keyValueStore';

/** While this key holds "true", the app starts with the demo member logged in; never in production. */
const STORED_SESSION_KEY = 'stored-session';
const DEMO_TOKEN = 'local-demo-token';
const isProduction = process.env.EXPO_PUBLIC_ENV === 'production';

export async function readStoredSession(): Promise<string | undefined> {
  const isStored = !isProduction && (await keyValueStore.read(STORED_SESSION_KEY)) === 'true';
  return isStored ? DEMO_TOKEN : undefined;
}

export async function switchStoredSession(isOn: boolean) {
  if (isOn) await keyValueStore.write(STORED_SESSION_KEY, 'true');
  else await keyValueStore.remove(STORED_SESSION_KEY);
}
