/** The classes that Expo's native half offers to JavaScript. */
type Listener = (...given: any[]) => void;

export class EventEmitter {
  private listeners: Record<string, Set<Listener>> = {};
  startObserving?: (name: string) => void;

  private of(name: string) {
    return (this.listeners[name] ??= new Set());
  }
  addListener(name: string, listener: Listener) {
    const known = this.of(name).add(listener);
    if (known.size === 1) this.startObserving?.(name);
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name: string, listener: Listener) {
    this.of(name).delete(listener);
  }
  removeAllListeners(name: string) {
    this.of(name).clear();
  }
  emit(name: string, ...given: unknown[]) {
    for (const one of [...this.of(name)]) one(...given);
  }
  listenerCount(name: string) {
    return this.of(name).size;
  }
}
export class NativeModule extends EventEmitter {}
export class SharedObject extends EventEmitter {
  release() {}
}
export class SharedRef extends SharedObject {}
