import type { OverlayComponent } from './types';

/** Here the pages lie in the app's own view, so whatever is drawn after them is above them. */
export const Overlay: OverlayComponent = ({ children }) => children;
