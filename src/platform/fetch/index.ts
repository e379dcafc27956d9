/**
 * The `fetch` for every request that the app makes itself. Each platform has its own words for a
 * failed connection; here they all read "Network request failed", by which the app knows them.
 */
export async function appFetch(...request: Parameters<typeof fetch>): Promise<Response> {
  try {
    return await fetch(...request);
  } catch (error) {
    if (error instanceof Error && error.name === 'AbortError') throw error;
    throw new TypeError('Network request failed', { cause: error });
  }
}
