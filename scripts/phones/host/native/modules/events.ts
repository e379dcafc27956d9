/** Modules that JavaScript offers to native code, and the events that reach it by one of them. */
const makers = new Map<string, () => any>();

export function registerCallableModule(name: string, make: () => any) {
  let made: any;
  makers.set(name, () => (made ??= make()));
}

export const emit = (name: string, payload?: unknown) =>
  void makers.get('RCTDeviceEventEmitter')?.().emit(name, payload);
