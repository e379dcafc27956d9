import type { ApolloClient } from '@apollo/client';
import { useEffect, useState } from 'react';

import { afterWaiting, startWaiting } from '@/platform/appState';

import { contentPackageClient } from './client';
import { ISI_TEMPLATES_QUERY, LONG_BRAND_NAMES_QUERY, SHORT_BRAND_NAMES_QUERY } from './safetyDocuments';
import type { ImportantSafetyInformation } from './types';
import { useSafetyQuery } from './useSafetyQuery';

/** So long may brands stand without their lines, which a slow connection brings a moment later. */
const PATIENCE_MS = 10_000;
/** All pages wait for the same texts: one that is opened meanwhile has no patience of its own. */
let waitingPages = 0;
let waited = () => 0;

const areOverdue = () => waitingPages > 0 && waited() >= PATIENCE_MS;

/** Gives what ends the wait. */
function whenOverdue(callback: () => void) {
  if (waitingPages === 0) waited = startWaiting();
  waitingPages += 1;
  const stop = afterWaiting(PATIENCE_MS - waited(), callback);
  return () => {
    waitingPages -= 1;
    stop();
  };
}

export type SafetyInformationResult = {
  data: { importantSafetyInformation: ImportantSafetyInformation };
  loading: boolean;
  error?: Error;
};

/** Everything that safety lines are made from. Each of its parts arrives on its own. */
export function useContentfulBuilder(
  enabled = true,
  client: ApolloClient = contentPackageClient,
): SafetyInformationResult {
  const options = { client, skip: !enabled };
  const templates = useSafetyQuery(ISI_TEMPLATES_QUERY, options);
  const longNames = useSafetyQuery(LONG_BRAND_NAMES_QUERY, options);
  const shortNames = useSafetyQuery(SHORT_BRAND_NAMES_QUERY, options);

  const parts = { isiTemplate: templates, longBrandName: longNames, shortBrandName: shortNames };
  const [failedPart, failed] = Object.entries(parts).find(([, { error }]) => error) ?? [];
  const error = failed?.error;
  const loading = templates.loading || longNames.loading || shortNames.loading;
  const [isOverdue, setIsOverdue] = useState(areOverdue);
  const absent = loading && !isOverdue ? undefined : null;

  useEffect(() => (loading ? whenOverdue(() => setIsOverdue(true)) : undefined), [loading]);

  useEffect(() => {
    if (error) console.error(`useContentfulBuilder__${failedPart}--error`, error);
  }, [failedPart, error]);

  return {
    data: {
      importantSafetyInformation: {
        templatesCollection: templates.data?.importantSafetyInformation?.templatesCollection ?? absent,
        longBrandNamesCollection: longNames.data?.importantSafetyInformation?.longBrandNamesCollection ?? absent,
        shortBrandNameCollection: shortNames.data?.importantSafetyInformation?.shortBrandNameCollection ?? absent,
      },
    },
    loading,
    error,
  };
}
