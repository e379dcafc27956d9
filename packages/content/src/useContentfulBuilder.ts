import type { ApolloClient } from '@apollo/client';
import { useEffect } from 'react';

import { contentPackageClient } from './client';
import { ISI_TEMPLATES_QUERY, LONG_BRAND_NAMES_QUERY, SHORT_BRAND_NAMES_QUERY } from './safetyDocuments';
import type { ImportantSafetyInformation } from './types';
import { useSafetyQuery } from './useSafetyQuery';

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
  const absent = loading ? undefined : null;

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
