import type { OperationType } from '@/services/graphql/networkStatusLink';

export type FailedOperation = {
  operationName: string;
  operationType: OperationType;
  error: unknown;
};

/** Operations that had trouble with the connection since the last retry. */
export type TroubledOperations = {
  slow: string[];
  timedOut: string[];
  longRunning: string[];
  failed: FailedOperation[];
};

export const NO_TROUBLE: TroubledOperations = { slow: [], timedOut: [], longRunning: [], failed: [] };

type DelayKind = 'slow' | 'timedOut' | 'longRunning';

export function addDelayed(operations: TroubledOperations, kind: DelayKind, name: string): TroubledOperations {
  if (operations[kind].includes(name)) return operations;
  return { ...operations, [kind]: [...operations[kind], name] };
}

/** A later failure of an operation takes the place of the earlier one. */
export function addFailed(operations: TroubledOperations, failure: FailedOperation): TroubledOperations {
  const isKnown = operations.failed.some((one) => one.operationName === failure.operationName);
  const failed = isKnown
    ? operations.failed.map((one) => (one.operationName === failure.operationName ? failure : one))
    : [...operations.failed, failure];
  return { ...operations, failed };
}

export const failedQueryNames = ({ failed }: TroubledOperations) =>
  failed.filter((one) => one.operationType === 'query').map((one) => one.operationName);
