/**
 * Gives native modules and shared objects their common base: listeners kept by event name and
 * called one after another in the order they came. The map is made with the first listener, so
 * sending, counting and removing also work on an object that nobody has listened to.
 */
type Listener = (event?: unknown) => void

export class EventEmitter {
  private listeners?: Map<string, Set<Listener>>

  addListener(name: string, listener: Listener) {
    this.listeners ??= new Map()
    const heard = this.listeners.get(name) ?? new Set()
    // It is a set: the same listener added twice is called once, and one removal is enough.
    this.listeners.set(name, heard.add(listener))
    return { remove: () => this.removeListener(name, listener) }
  }
  removeListener(name: string, listener: Listener): void {
    this.listeners?.get(name)?.delete(listener)
  }
  removeAllListeners(name: string): void {
    this.listeners?.delete(name)
  }
  emit(name: string, event?: unknown): void {
    // Goes through a copy, so a listener may remove itself or add others without changing this
    // round.
    for (const listener of [...(this.listeners?.get(name) ?? [])]) listener.call(this, event)
  }
  listenerCount(name: string): number {
    return this.listeners?.get(name)?.size ?? 0
  }
}

/** An object that lives on both sides. After its release the native side is gone, and whoever still asks it gets an error. */
export class SharedObject extends EventEmitter {
  protected released = false
  release(): void {
    this.released = true
  }
}
export class SharedRef extends SharedObject {}
export class NativeModule extends EventEmitter {
  constructor(parts: object = {}) {
    super()
    // Copies descriptors instead of values: a getter among the parts stays a getter and is asked
    // anew each time.
    Object.defineProperties(this, Object.getOwnPropertyDescriptors(parts))
  }
}
