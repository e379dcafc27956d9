import { appFetch } from '.';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_, options) =>
      new Promise((_, reject) => {
        options?.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      }),
  );
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a request without an answer fails like a lost connection, but not within a minute', async () => {
  const failed = jest.fn();
  appFetch('https://content.example/entries').catch(failed);

  await jest.advanceTimersByTimeAsync(61_000);
  expect(failed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(5_000);
  expect(failed).toHaveBeenCalledWith(expect.objectContaining({ message: 'Network request failed' }));
});

test('a request that its sender calls off is no lost connection', async () => {
  const sender = new AbortController();
  const answer = appFetch('https://content.example/entries', { signal: sender.signal });
  sender.abort();

  await expect(answer).rejects.toThrow('Aborted');
});
