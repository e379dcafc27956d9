import { useEffect, useEffectEvent, useState } from 'react';

import { appFetch } from '@/platform/fetch';

import type { PdfViewComponent } from './types';

async function load(uri: string, signal: AbortSignal) {
  const response = await appFetch(uri, { signal });
  const bytes = await response.arrayBuffer();
  // The browser's viewer shows whatever it is given and reports nothing, so look before it does.
  const start = new TextDecoder('latin1').decode(bytes.slice(0, 1024));
  if (!response.ok || !start.includes('%PDF-')) throw new Error(`No PDF document, status ${response.status}`);
  return URL.createObjectURL(new Blob([bytes], { type: 'application/pdf' }));
}

export const PdfView: PdfViewComponent = ({ uri, title = 'Document', onError }) => {
  const [document, setDocument] = useState<string>();
  const reportError = useEffectEvent(onError);

  useEffect(() => {
    const loading = new AbortController();
    let loaded: string | undefined;
    load(uri, loading.signal).then(
      (address) => {
        loaded = address;
        setDocument(address);
      },
      (error) => {
        if (!loading.signal.aborted) reportError(error);
      },
    );
    return () => {
      loading.abort();
      if (loaded) URL.revokeObjectURL(loaded);
    };
  }, [uri]);

  return document ? <iframe src={`${document}#toolbar=0`} title={title} style={{ flex: 1, border: 0 }} /> : null;
};
