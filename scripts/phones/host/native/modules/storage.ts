import { host } from '../host';

const { storage, later } = host;
type Done = (error: null, found?: unknown) => void;

export const AsyncStorage = {
  multiGet: (keys: string[], done: Done) =>
    later(() =>
      done(
        null,
        keys.map((key) => [key, storage.get(key) ?? null]),
      ),
    ),
  multiSet: (pairs: [string, string][], done: Done) => {
    for (const [key, value] of pairs) storage.set(key, value);
    later(() => done(null));
  },
  multiRemove: (keys: string[], done: Done) => {
    for (const key of keys) storage.delete(key);
    later(() => done(null));
  },
  getAllKeys: (done: Done) => later(() => done(null, [...storage.keys()])),
  clear: (done: Done) => {
    storage.clear();
    later(() => done(null));
  },
};
