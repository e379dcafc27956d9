import { createContext, use, useState, type ReactNode } from 'react';

import type { LinkParams } from '@/platform/links/types';

/** What comes with a link, and can't be asked for again. */
export type LinkOrigin = {
  /** The deep-link service has resolved it. */
  isBranchUrl?: boolean;
  params?: LinkParams;
};

type KeptLink = LinkOrigin & {
  /** It waits for a new token only, which may yet be refused. */
  waitsForToken?: boolean;
};

export type CachedLoggedOutUrlContextValue = {
  /** The link that waits until the member is logged in and has answered the terms on screen. */
  cachedLoggedOutURL?: string;
  /** More about that link. */
  cachedLink: KeptLink;
  setCachedLoggedOutURL: (url: string | undefined, link?: KeptLink) => void;
};

const NOTHING: KeptLink = {};

export const CachedLoggedOutUrlContext = createContext<CachedLoggedOutUrlContextValue>({
  cachedLink: NOTHING,
  setCachedLoggedOutURL: () => {},
});

export const useCachedLoggedOutUrl = () => use(CachedLoggedOutUrlContext);

export function CachedLoggedOutUrlProvider({ children }: { children: ReactNode }) {
  const [{ url, link }, setKept] = useState<{ url?: string; link: KeptLink }>({ link: NOTHING });
  return (
    <CachedLoggedOutUrlContext
      value={{
        cachedLoggedOutURL: url,
        cachedLink: link,
        setCachedLoggedOutURL: (given, more = NOTHING) => setKept({ url: given, link: more }),
      }}
    >
      {children}
    </CachedLoggedOutUrlContext>
  );
}
