const NETWORK_FAILED_OPERATIONS = [
  'Network Error',
  'Operation timed out',
  'Network request failed',
  'Request timeout for operation',
  'Gateway Timeout',
  'timed out',
];

/** Such failures belong to the connectivity sheet; screens show a message only for the others. */
export function isNetworkError(error: unknown): boolean {
  const message = error instanceof Object && 'message' in error ? error.message : undefined;
  return typeof message === 'string' && NETWORK_FAILED_OPERATIONS.some((fragment) => message.includes(fragment));
}
