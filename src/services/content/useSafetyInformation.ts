import { useConfig } from '@/services/config/ConfigProvider';

import { getCmsClient, useNativeContentfulBuilder } from './cmsClients';

/** What safety lines are made from, for this environment. All callers share one answer. */
export function useSafetyInformation() {
  const { env } = useConfig();
  const { data, loading, error } = useNativeContentfulBuilder(true, getCmsClient(env));
  return { isiData: data.importantSafetyInformation, loading, error };
}
