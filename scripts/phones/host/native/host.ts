/** What Node gives the native side, which runs in the app's own context. */
import type { Specs } from '../../prepare/readSpecs';

export type Sides = { top: number; right: number; bottom: number; left: number };
export type Frame = { x: number; y: number; width: number; height: number };

/** What a request hears of its answer. */
export type Answer = {
  head: (status: number, headers: Record<string, string>) => void;
  done: (body: Uint8Array) => void;
  failed: (message: string) => void;
};
export type Request = {
  method: string;
  url: string;
  headers?: Record<string, string>;
  body?: string | Uint8Array | null;
};

/** The size of a text: by default a guess, since only pictures need the fonts. */
export type MeasureText = (
  text: unknown,
  widthLimit: number,
  sizeOfInlineView: (view: any) => { width: number; height: number },
) => { width: number; height: number; isWrapped: boolean };

export type Permission = 'camera' | 'location' | 'notifications';

export type Host = {
  platform: 'android' | 'ios';
  /** The address of the bundler that a development build hears from; a release has none. */
  devServer: string;
  /** Where the back end listens. */
  origin: string;
  screen: { width: number; height: number; insets: Sides };
  specs: Specs;
  versions: Record<string, string>;
  appVersion: string;
  featureFlags: Record<string, unknown>;
  launchUrl: string | null;
  permissions: Record<Permission, string>;
  /** What the member answers when she is asked. */
  permissionAnswers: Partial<Record<Permission, string>>;
  /** What `AsyncStorage` and the keychain hold. */
  storage: Map<string, string>;
  secrets: Map<string, string>;
  measureText?: MeasureText;

  note: (kind: string, text: string) => void;
  /** Runs soon, unless the phone has been stopped. */
  later: (callback: () => void, milliseconds?: number) => unknown;
  cancel: (timer: any) => void;
  queueMicrotask: (callback: () => void) => void;
  now: () => number;
  request: (request: Request, answer: Answer) => { abort: () => void };
  /** Fetches what a picture or a web page shows, and tells whether it came. */
  fetchFile: (uri: string | undefined, done: (found: boolean) => void) => void;
  committed: () => void;
  randomBytes: (length: number) => Uint8Array;
  toText: (bytes: Uint8Array) => string;
  toBase64: (bytes: Uint8Array) => string;
  fromBase64: (text: string) => Uint8Array;
  join: (parts: (string | Uint8Array)[]) => Uint8Array;
  /** A second JavaScript context, which shares nothing with the app's own. */
  createContext: () => { global: any; run: (code: string, file?: string) => any };
};

declare const given: Host;
export const host = given;
export const isIOS = host.platform === 'ios';

/** The context's global object, where React Native looks for its native half. */
export const app: any = globalThis;

const told = new Set<string>();
/** For a fault that every drawing would repeat. */
export function noteOnce(kind: string, text: string) {
  if (told.has(text)) return;
  told.add(text);
  host.note(kind, text);
}
