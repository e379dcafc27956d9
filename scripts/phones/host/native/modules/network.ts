import { host, isIOS, type Request } from '../host';
import { emit } from './events';

const blobs = new Map<string, Uint8Array>();
function keepBlob(bytes: Uint8Array) {
  const blobId = `blob-${blobs.size + 1}`;
  blobs.set(blobId, bytes);
  return { blobId, offset: 0, size: bytes.length };
}

const running = new Map<number, { abort: () => void }>();
let lastId = 0;

const toForm = (parts: { fieldName: string; string: string }[]) =>
  parts.map(({ fieldName, string }) => `${fieldName}=${string}`).join('&');

function send(id: number, request: Request, data: any, responseType: string) {
  const body = data.string ?? (data.base64 ? host.fromBase64(data.base64) : data.formData && toForm(data.formData));
  const read = (bytes: Uint8Array) =>
    responseType === 'blob'
      ? keepBlob(bytes)
      : responseType === 'base64'
        ? host.toBase64(bytes)
        : responseType === 'text'
          ? host.toText(bytes)
          : '';
  const handle = host.request(
    { ...request, body },
    {
      head: (status, headers) => emit('didReceiveNetworkResponse', [id, status, headers, request.url]),
      done: (bytes) => {
        emit('didReceiveNetworkData', [id, read(bytes)]);
        emit('didCompleteNetworkResponse', [id, null, false]);
      },
      failed: (message) => emit('didCompleteNetworkResponse', [id, message, false]),
    },
  );
  running.set(id, handle);
}

export const Networking = {
  sendRequest: isIOS
    ? ({ method, url, headers, data, responseType }: any, callback: (id: number) => void) => {
        callback(++lastId);
        send(lastId, { method, url, headers }, data, responseType);
      }
    : (method: string, url: string, id: number, headers: [string, string][], data: any, responseType: string) =>
        send(id, { method, url, headers: Object.fromEntries(headers) }, data, responseType),
  abortRequest: (id: number) => running.get(id)?.abort(),
  clearCookies: (callback: (had: boolean) => void) => callback(false),
};

export const BlobModule = {
  getConstants: () => ({ BLOB_URI_SCHEME: isIOS ? 'blob' : 'content', BLOB_URI_HOST: isIOS ? null : 'com.vesk.blobs' }),
  createFromParts: (parts: any[], id: string) => {
    const bytes = parts.map(({ type, data }) => (type === 'string' ? data : blobs.get(data.blobId)!));
    blobs.set(id, host.join(bytes));
  },
};
export const FileReaderModule = {
  readAsDataURL: async ({ type, blobId }: any) => `data:${type};base64,${host.toBase64(blobs.get(blobId)!)}`,
  readAsText: async ({ blobId }: any) => host.toText(blobs.get(blobId)!),
};
