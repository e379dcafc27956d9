import { AccessibilityInfo, type HostInstance } from 'react-native';

import type { ScreenReader } from './types';

/** It moves when a tray or a page comes or goes, and a movement cuts off what it is saying. */
const MOVED_MS = 1000;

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
  say(takeText) {
    setTimeout(() => {
      const text = takeText();
      if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
    }, MOVED_MS);
  },
  moveTo,
  /** Neither phone moves to a view that only holds others. */
  moveInto(...views) {
    for (const view of views) {
      const text = view && firstText(view);
      if (text) return moveTo(text);
    }
  },
};
