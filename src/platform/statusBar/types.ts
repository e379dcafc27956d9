/** Paints the status bar where it has a ground of its own, which is on Android only. */
export type SetStatusBarBackground = (color: string) => void;
