/** Texts that nobody but the app can read, also after it was closed or the member logged out. */
export type SecureStore = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
};
