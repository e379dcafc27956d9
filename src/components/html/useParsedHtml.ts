import { useEffect, useState } from 'react';

import { logError } from '@/services/logging/log';

import type { HtmlNode } from './parseHtml';

type Parse = (html: string) => HtmlNode[];

let loaded: Parse | undefined;

async function loadParser() {
  loaded = (await import('./parseHtml')).parseHtml;
  return loaded;
}

/** For a screen that opens with its HTML at hand, and would jump when that appears. A view tries again after a failure. */
export const preloadHtmlParser = () => loadParser().catch(() => {});

/** Empty until the parser has loaded, for which no first screen must wait. */
export function useParsedHtml(html: string) {
  const [parse, setParse] = useState(() => loaded);

  useEffect(() => {
    if (parse) return;
    loadParser().then(
      (parser) => setParse(() => parser),
      (error) => logError(error, { tags: { component: 'HtmlView', action: 'loadParser' } }),
    );
  }, [parse]);

  return parse?.(html) ?? [];
}
