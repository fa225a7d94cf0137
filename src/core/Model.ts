import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { Signal } from '@/platform/signal'

/**
 * The state and logic of a screen that waits for answers. It has no React components; the screen renders its state:
 *
 *     const forum = useInstance(() => new Forum(campaignId, filter))
 *     const { rows } = useStateOf(forum)
 */
export abstract class Model<State extends object> {
  abstract state: State
  private changes = new Signal<void>()

  /** Calls back after every change of `state`, until the returned function is called. */
  subscribe = this.changes.subscribe

  protected set(changes: Partial<State>) {
    this.state = { ...this.state, ...changes }
    this.changes.emit()
  }
}

/**
 * Creates an object once for a component, and calls its `stop` after the component has unmounted. The constructor must
 * not start anything: in strict mode React creates a second object and drops it.
 */
export function useInstance<Instance extends { stop?(): void }>(make: () => Instance): Instance {
  const [instance] = useState(make)
  const mounts = useRef(0)
  useEffect(() => {
    const mount = ++mounts.current
    return () => {
      // In strict mode and after an edit of the code, React cleans up effects and runs them again at once: don't stop
      // then.
      queueMicrotask(() => {
        if (mount === mounts.current) instance.stop?.()
      })
    }
  }, [instance])
  return instance
}

/** The current state of a `Model` or of `PagedItems`; the component rerenders when it changes. */
export const useStateOf = <State>(source: { state: State; subscribe(listener: () => void): () => void }): State =>
  useSyncExternalStore(source.subscribe, () => source.state)
