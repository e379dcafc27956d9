import type { ObservableQuery, OperationVariables } from '@apollo/client';

/** Brings a change into the cache for every screen, also when the one that asks closes before the answer. */
export async function refetchAfterChange<Data, Variables extends OperationVariables>(
  query: ObservableQuery<Data, Variables>,
) {
  // A request that is on its way may have left before the change, and a refetch only joins it.
  if (query.getCurrentResult().loading) await query.refetch().retain();
  await query.refetch().retain();
}
