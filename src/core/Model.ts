import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { Signal } from '@/platform/signal'

/**
 * What a screen knows and does over time, when that waits for answers. It knows no component; the screen draws its state:
 *
 *     const forum = useInstance(() => new Forum(campaignId))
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

/** A thing made once for a component, and stopped when that has gone. Its constructor starts nothing. */
export function useInstance<Own extends { stop?(): void }>(make: () => Own): Own {
  const [own] = useState(make)
  const mounts = useRef(0)
  useEffect(() => {
    const mount = ++mounts.current
    return () => {
      // In strict mode, and while code is edited, React ends effects only to begin them again.
      queueMicrotask(() => {
        if (mount === mounts.current) own.stop?.()
      })
    }
  }, [own])
  return own
}

/** The present state of a `Model`, or of a list that comes page by page. */
export const useStateOf = <State>(source: { state: State; subscribe(listener: () => void): () => void }): State =>
  useSyncExternalStore(source.subscribe, () => source.state)
