/** The tags of a record about a failure. */
export const failureTags = (friendlyMessage: string, error: unknown, metadata?: object) => ({
  context: { friendlyMessage, ...(metadata && { metadata }) },
  errorMessage: error instanceof Error ? error.message : String(error),
  stacktrace: error instanceof Error ? error.stack : undefined,
});
