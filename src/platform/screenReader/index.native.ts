import { AccessibilityInfo, type HostInstance } from 'react-native';

import type { ScreenReader } from './types';

/** It moves when a tray or a page comes or goes, and a movement cuts off what it is saying. */
const MOVED_MS = 1000;
const SPEAKING_MS = 1500;
const nothing = { readText: () => '', at: -Infinity };
let latest = nothing;

function firstText(view: HostInstance): HostInstance | undefined {
  if (view.tagName.endsWith('Paragraph')) return view;
  for (const child of view.children) {
    const text = firstText(child as HostInstance);
    if (text) return text;
  }
  return undefined;
}

const say: ScreenReader['say'] = (readText) => {
  setTimeout(() => {
    const text = readText();
    if (!text) return;
    latest = { readText, at: Date.now() };
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, MOVED_MS);
};

const moveTo: ScreenReader['moveTo'] = (view) => {
  if (!view?.isConnected) return;
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  // Where a slow phone moves it late, it was cut off.
  const { readText, at } = latest;
  if (Date.now() - at >= SPEAKING_MS) return;
  latest = nothing;
  say(readText);
};

export const screenReader: ScreenReader = {
  say,
  moveTo,
  /** Neither phone moves to a view that only holds others. */
  moveInto(...views) {
    for (const view of views) {
      const text = view && firstText(view);
      if (text) return moveTo(text);
    }
  },
};
