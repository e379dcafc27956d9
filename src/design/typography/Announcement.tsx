import { Children, isValidElement, useEffect, type ReactNode } from 'react';

import { screenReader } from '@/platform/screenReader';

const textOf = (node: ReactNode): string =>
  Children.toArray(node)
    .map((part) => (isValidElement<{ children?: ReactNode }>(part) ? textOf(part.props.children) : part))
    .join('');

/** Texts that appear together are said together, and each once: several fields may be refused with the same words. */
type News = Set<{ text: string }>;
let unsaid: News | undefined;
/** What has gone in this drawing. Where another element goes on with the same words, there is no news. */
const justGone = new Map<string, News>();

function beginNews() {
  const news: News = new Set();
  unsaid = news;
  // What has gone by then, such as a complaint about half a code or a page that she has left, isn't said.
  screenReader.say(() => {
    if (unsaid === news) unsaid = undefined;
    return [...new Set([...news].map(({ text }) => text))].join(' ');
  });
  return news;
}

/** Has a screen reader say its content when that appears or changes. Draws nothing. */
export function Announcement({ children }: { children: ReactNode }) {
  const text = textOf(children);
  useEffect(() => {
    if (!text) return;
    const own = { text };
    const news = justGone.get(text) ?? unsaid ?? beginNews();
    news.add(own);
    return () => {
      news.delete(own);
      justGone.set(text, news);
      queueMicrotask(() => justGone.delete(text));
    };
  }, [text]);
  return null;
}
