import { createContext, use, useState, type ReactNode } from 'react';

export type CachedLoggedOutUrlContextValue = {
  /** The link that waits until the member is logged in and has answered the terms on screen. */
  cachedLoggedOutURL?: string;
  setCachedLoggedOutURL: (url: string | undefined) => void;
};

export const CachedLoggedOutUrlContext = createContext<CachedLoggedOutUrlContextValue>({
  setCachedLoggedOutURL: () => {},
});

export const useCachedLoggedOutUrl = () => use(CachedLoggedOutUrlContext);

export function CachedLoggedOutUrlProvider({ children }: { children: ReactNode }) {
  const [cachedLoggedOutURL, setCachedLoggedOutURL] = useState<string>();
  return (
    <CachedLoggedOutUrlContext value={{ cachedLoggedOutURL, setCachedLoggedOutURL }}>
      {children}
    </CachedLoggedOutUrlContext>
  );
}
