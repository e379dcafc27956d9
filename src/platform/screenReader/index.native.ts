import { AccessibilityInfo, type HostInstance } from 'react-native';

import type { ScreenReader } from './types';

function firstText(view: HostInstance): HostInstance | undefined {
  if (view.tagName.endsWith('Paragraph')) return view;
  for (const child of view.children) {
    const text = firstText(child as HostInstance);
    if (text) return text;
  }
  return undefined;
}

const moveTo: ScreenReader['moveTo'] = (view) => {
  if (view?.isConnected) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

export const screenReader: ScreenReader = {
  say: (text) => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true }),
  moveTo,
  /** Neither phone moves to a view that only holds others. */
  moveInto(...views) {
    for (const view of views) {
      const text = view && firstText(view);
      if (text) return moveTo(text);
    }
  },
};
