import { type CSSProperties, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { hostApp } from './hostApp'
import type { ModalProps } from './Modal.types'

/** The browser's own dialog. The toolkit's isn't seen in strict mode, which takes it off the page once. */
export function Modal({ children, onRequestClose }: ModalProps) {
  const dialog = useRef<HTMLDialogElement>(null)
  useLayoutEffect(() => {
    const { current } = dialog
    current?.showModal()
    return () => current?.close()
  }, [])

  const close = useEffectEvent(() => onRequestClose?.())
  useEffect(() => {
    // Escape is the app's back key when it is released. If the dialog closed before, the scene below would go back, too.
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
      style={WHOLE}
      // A phone's browser asks so when its own back key is pressed.
      onCancel={(event) => {
        event.preventDefault()
        onRequestClose?.()
      }}
    >
      {children}
    </dialog>
  )
}

const WHOLE: CSSProperties = {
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
