import { AccessibilityInfo, type HostInstance } from 'react-native';

import type { Reader } from './types';

export const moveReaderTo: Reader['moveReaderTo'] = (view) => {
  if (view?.isConnected) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

function firstText(view: HostInstance): HostInstance | undefined {
  if (view.tagName.endsWith('Paragraph')) return view;
  for (const child of view.children) {
    const text = firstText(child as HostInstance);
    if (text) return text;
  }
  return undefined;
}

/** Neither phone moves to a view that only holds others. */
export const moveReaderInto: Reader['moveReaderInto'] = (...views) => {
  for (const view of views) {
    const text = view && firstText(view);
    if (text) return moveReaderTo(text);
  }
};
