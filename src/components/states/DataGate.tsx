import type { ReactNode } from 'react';

type DataGateProps<Data> = {
  /** A query's result, or anything of its shape. */
  result: { data: Data | null | undefined; loading: boolean; error?: unknown };
  whenFailed: ReactNode;
  whenLoading: ReactNode;
  whenEmpty: ReactNode;
  /** By default only a list without items is empty. */
  isEmpty?: (data: Data) => boolean;
  children: (data: Data) => ReactNode;
};

const isEmptyList = (data: unknown) => Array.isArray(data) && data.length === 0;

/**
 * Chooses among the four states of fetched data. What the member already sees stays through a refresh, also one that
 * fails, and "nothing here" is said only once an answer has said so.
 */
export function DataGate<Data>({
  result: { data, loading, error },
  whenFailed,
  whenLoading,
  whenEmpty,
  isEmpty = isEmptyList,
  children,
}: DataGateProps<Data>) {
  if (data !== null && data !== undefined && !isEmpty(data)) return children(data);
  if (loading) return whenLoading;
  return error ? whenFailed : whenEmpty;
}
