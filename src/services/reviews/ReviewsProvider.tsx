import { createContext, use, type ReactNode } from 'react';

export interface ReviewsContextValue {
  shouldRequestReviewOnAction: boolean;
  requestReview: () => void;
}

export const ReviewsContext = createContext<ReviewsContextValue>({
  shouldRequestReviewOnAction: false,
  requestReview: () => {},
});

export const useReviews = () => use(ReviewsContext);

export function ReviewsProvider({ children }: { children: ReactNode }) {
  return children;
}
