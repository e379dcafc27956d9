import { useApolloClient } from '@apollo/client/react';
import { useEffect, type ReactNode } from 'react';

import { useConsumerId } from '@/services/consumerId/ConsumerIdProvider';

import { useLazyDeviceLocation } from './deviceLocation';
import { useFeatureFlags } from './FeatureFlagsProvider';

/** Evaluates the flags again with what the flag service may decide by: the place and the member. */
export function AuthedFeatureFlagsArgumentsProvider({ children }: { children: ReactNode }) {
  const { veskId } = useConsumerId();
  const { splitIsEnabled, authenticatedSplitIsEnabled, fetchFeatureFlags } = useFeatureFlags();
  const client = useApolloClient();
  const { getCurrentDeviceLocation, deviceLocation } = useLazyDeviceLocation();
  const zipcode = deviceLocation?.zipcode;

  // Asked of each new client, since the answer goes with the one before.
  useEffect(() => {
    getCurrentDeviceLocation().catch(() => {
      // Without a place the flags are decided by the member alone.
    });
  }, [client, getCurrentDeviceLocation]);

  useEffect(() => {
    const memberFlagsAreOnTheirWay = Boolean(veskId) && !authenticatedSplitIsEnabled;
    if (!splitIsEnabled || memberFlagsAreOnTheirWay || !(zipcode || veskId)) return;
    fetchFeatureFlags({
      ...(zipcode && { zipcode, vesk_zip_code: zipcode }),
      ...(veskId && { vesk_id: veskId, userId: veskId }),
    });
  }, [zipcode, veskId, splitIsEnabled, authenticatedSplitIsEnabled, fetchFeatureFlags]);

  return children;
}
