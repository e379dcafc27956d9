import { createContext, use, useEffect, useRef, useState, type ReactNode } from 'react';

import { requestStoreReview } from '@/platform/storeReview';
import { logError } from '@/services/logging/log';

import { getLastReviewAsk, mayAskForReview, nextReviewAsk, setLastReviewAsk, type ReviewAsk } from './reviewAsk';

export type ReviewsContextValue = {
  /** Whether a happy moment may end in a request for a store review; false until that is known. */
  shouldRequestReviewOnAction: boolean;
  /** Asks, if the last ask lies far enough back. */
  requestReview: () => void;
};

export const ReviewsContext = createContext<ReviewsContextValue>({
  shouldRequestReviewOnAction: false,
  requestReview: () => {},
});

export const useReviews = () => use(ReviewsContext);

const logFailure = (error: unknown) =>
  logError(error, { tags: { component: 'ReviewsProvider', action: 'requestReview' } });

export function ReviewsProvider({ children }: { children: ReactNode }) {
  // Undefined until the record has been read. Held outside the state, so that two calls in a row ask once.
  const lastAsk = useRef<ReviewAsk | null>(undefined);
  const [shouldRequestReviewOnAction, setShouldRequest] = useState(false);

  const hold = (ask: ReviewAsk | null) => {
    lastAsk.current = ask;
    setShouldRequest(mayAskForReview(ask, new Date()));
  };

  useEffect(() => {
    getLastReviewAsk().then(hold);
  }, []);

  const requestReview = () => {
    const now = new Date();
    if (lastAsk.current === undefined || !mayAskForReview(lastAsk.current, now)) return;

    const ask = nextReviewAsk(lastAsk.current, now);
    hold(ask);
    requestStoreReview().catch(logFailure);
    setLastReviewAsk(ask);
  };

  return <ReviewsContext value={{ shouldRequestReviewOnAction, requestReview }}>{children}</ReviewsContext>;
}
