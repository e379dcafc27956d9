import { Children, isValidElement, useEffect, type ReactNode } from 'react';

import { screenReader } from '@/platform/screenReader';

const textOf = (node: ReactNode): string =>
  Children.toArray(node)
    .map((part) => (isValidElement<{ children?: ReactNode }>(part) ? textOf(part.props.children) : part))
    .join('');

const waiting = new Set<string>();
/** What has gone in this drawing. Where another element goes on with the same words, there is no news. */
const justGone = new Set<string>();

function takeWaiting() {
  const text = [...waiting].join(' ');
  waiting.clear();
  return text;
}

/** Texts that appear together are said together, and each once: several fields may be refused with the same words. */
function announce(text: string) {
  if (justGone.has(text)) return;
  if (waiting.size === 0) screenReader.say(takeWaiting);
  waiting.add(text);
}

/** Has a screen reader say its content when that appears or changes. Draws nothing. */
export function Announcement({ children }: { children: ReactNode }) {
  const text = textOf(children);
  useEffect(() => {
    if (text) announce(text);
    return () => {
      // What goes before it is said, such as a complaint about half a code, is no news.
      if (waiting.delete(text)) return;
      justGone.add(text);
      queueMicrotask(() => justGone.delete(text));
    };
  }, [text]);
  return null;
}
