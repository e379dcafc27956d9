import type { ViewStyle } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { isIOS } from '@/platform/os';

import type { OverlayComponent } from './types';

/** iOS presents modal pages above the app's own view, and with it above all that is drawn there. */
export const Overlay: OverlayComponent = ({ children, isModal }) =>
  isIOS ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>{children}</FullWindowOverlay>
  ) : (
    children
  );

export const unscrollable: ViewStyle = {};
