/** The app's private store: texts by key, kept across launches, not encrypted. */
export type KeyValueStore = {
  read(key: string): Promise<string | null>;
  write(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
  readKeys(): Promise<readonly string[]>;
  readMany(keys: readonly string[]): Promise<readonly (readonly [key: string, text: string | null])[]>;
  clear(): Promise<void>;
};
