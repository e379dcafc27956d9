import { useLogError } from '@/services/logging/useLogError';

type Outcome = {
  isMissing: boolean;
  error?: Error;
  providerSlug: string;
};

/** A slug that names no provider is answered without an error, and is a failure all the same. */
export function useMissingProviderLog(component: string, { isMissing, error, providerSlug }: Outcome) {
  useLogError(isMissing && (error ?? `No provider has the slug ${providerSlug}`), {
    tags: { component, action: 'loadProvider' },
  });
}
