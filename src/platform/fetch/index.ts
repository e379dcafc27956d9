/** A little over the minute after which the programme API's client gives up, with a report of its own. */
const TIME_LIMIT_MS = 65_000;

/**
 * The `fetch` for every request that the app makes itself. Each platform has its own words for a
 * failed connection; here they all read "Network request failed", by which the app knows them.
 * A request that gets no answer fails in the same way: Android would wait for ever.
 */
export async function appFetch(...[address, options]: Parameters<typeof fetch>): Promise<Response> {
  const request = new AbortController();
  const abort = () => request.abort();
  if (options?.signal?.aborted) abort();
  options?.signal?.addEventListener('abort', abort);
  const timer = setTimeout(abort, TIME_LIMIT_MS);

  try {
    return await fetch(address, { ...options, signal: request.signal });
  } catch (error) {
    if (options?.signal?.aborted) throw error;
    throw new TypeError('Network request failed', { cause: error });
  } finally {
    clearTimeout(timer);
  }
}
