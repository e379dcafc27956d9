import { Children, isValidElement, useEffect, type ReactNode } from 'react';

import { screenReader } from '@/platform/screenReader';

const textOf = (node: ReactNode): string =>
  Children.toArray(node)
    .map((part) => (isValidElement<{ children?: ReactNode }>(part) ? textOf(part.props.children) : part))
    .join('');

const waiting = new Set<string>();

/** Texts that appear together are said together, and each once: several fields may be refused with the same words. */
function announce(text: string) {
  if (waiting.size === 0) {
    void Promise.resolve().then(() => {
      screenReader.say([...waiting].join(' '));
      waiting.clear();
    });
  }
  waiting.add(text);
}

/** Has a screen reader say its content when that appears or changes. Draws nothing. */
export function Announcement({ children }: { children: ReactNode }) {
  const text = textOf(children);
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
  return null;
}
