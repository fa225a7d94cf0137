import { type CSSProperties, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { hostApp } from './hostApp'
import type { ModalProps } from './Modal.types'

/**
 * Uses the browser's <dialog>. React Native Web's `Modal` stays invisible in strict mode, which removes it from the
 * page once.
 */
export function Modal({ children, onRequestClose }: ModalProps) {
  const dialog = useRef<HTMLDialogElement>(null)
  useLayoutEffect(() => {
    const { current } = dialog
    current?.showModal()
    return () => current?.close()
  }, [])

  const close = useEffectEvent(() => onRequestClose?.())
  useEffect(() => {
    // The app handles Escape as its back key on keyup. If the browser closed the dialog on keydown, the keyup would
    // also close the scene below.
    const waitForRelease = (event: KeyboardEvent) => {
      if (event.key === 'Escape') event.preventDefault()
    }
    window.addEventListener('keydown', waitForRelease)
    const unsubscribe = hostApp.onBack(() => {
      close()
      return true
    })
    return () => {
      window.removeEventListener('keydown', waitForRelease)
      unsubscribe()
    }
  }, [])

  return (
    <dialog
      ref={dialog}
      style={FULL_SIZE}
      // A phone's browser sends this event when its back key is pressed.
      onCancel={(event) => {
        event.preventDefault()
        onRequestClose?.()
      }}
    >
      {children}
    </dialog>
  )
}

const FULL_SIZE: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  width: '100%',
  height: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  padding: 0,
  border: 0,
  background: 'none',
}
