import { type CSSProperties, useLayoutEffect, useRef } from 'react'
import type { ModalProps } from './Modal.types'

/** The browser's own dialog. The toolkit's isn't seen in strict mode, which takes it off the page once. */
export function Modal({ children, onRequestClose }: ModalProps) {
  const dialog = useRef<HTMLDialogElement>(null)
  useLayoutEffect(() => {
    const { current } = dialog
    current?.showModal()
    return () => current?.close()
  }, [])
  return (
    <dialog
      ref={dialog}
      style={WHOLE}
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
