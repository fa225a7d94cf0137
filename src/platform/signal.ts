/** Listeners, called in the order in which they subscribed. */
export class Signal<T> {
  private listeners: ((value: T) => void)[] = []

  get hasListeners() {
    return this.listeners.length > 0
  }

  subscribe = (listener: (value: T) => void) => {
    this.listeners = [...this.listeners, listener]
    return () => {
      this.listeners = this.listeners.filter((other) => other !== listener)
    }
  }

  emit(value: T) {
    for (const listener of this.listeners) listener(value)
  }
}
