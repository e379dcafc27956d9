/** Hands the phone's back button to the latest listener, in place of leaving the page; gives the way to stop. */
export type OnBackButton = (listener: () => void) => () => void;
