import { createContext, use } from 'react';

import type { LinkParams } from '@/platform/links/types';

import { branchPrefixes, endsHost } from './links';

export type BranchState = {
  /** The deep-link service has reported its first opening. */
  branchIsReady: boolean;
  /** What led to the app last, until somebody takes it. */
  branchParams?: LinkParams;
  /** Why the service could not tell where its link leads, until somebody takes it. */
  branchError?: { message: string; branchUrl: string };
};

export type BranchContextValue = {
  clearBranchParams: () => void;
  /** Follows a link of the service that the member has scanned or pressed; she hears of it if it leads nowhere. */
  openScannedLink: (url: string) => Promise<void>;
  /** Lets such a link that is still unanswered lead nowhere. */
  forgetScannedLink: () => void;
  /** Whether the deep-link service has to say where this address leads. */
  isBranchLink: (url: string) => boolean;
} & BranchState;

/** Where a browser keeps the service's own link to itself, the service opens the app by its scheme, with this number. */
export const isClick = (url: string) => /^(?!https?:).*[?&]link_click_id=/i.test(url);

export const isBranchLink = (url: string) =>
  isClick(url) ||
  branchPrefixes.some((prefix) => url.toLowerCase().split(prefix.replace('https:', '')).slice(1).some(endsHost));

export const BranchContext = createContext<BranchContextValue>({
  branchIsReady: false,
  clearBranchParams: () => {},
  openScannedLink: async () => {},
  forgetScannedLink: () => {},
  isBranchLink: () => false,
});

export const useBranch = () => use(BranchContext);
