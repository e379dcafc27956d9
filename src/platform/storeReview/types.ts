/** Asks for a review in the store; the system decides whether it shows anything. */
export type RequestStoreReview = () => Promise<void>;
