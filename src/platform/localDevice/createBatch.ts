import { postToLocal } from '@/platform/localDevice';

/**
 * Sends reports together after a while. Start-up alone makes dozens: one by one they would hold up
 * the app's own requests.
 */
export function createBatch(service: string, milliseconds = 200) {
  let records: { name: string; body: unknown }[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  function send(options?: { keepalive: boolean }) {
    clearTimeout(timer);
    timer = undefined;
    if (records.length > 0) void postToLocal(service, 'records', records, options);
    records = [];
  }

  // What still waits when the page is left would be lost.
  globalThis.addEventListener?.('pagehide', () => send({ keepalive: true }));

  return {
    add(name: string, body: unknown) {
      records.push({ name, body });
      timer ??= setTimeout(send, milliseconds);
      return records.length;
    },
    send: () => send(),
  };
}
