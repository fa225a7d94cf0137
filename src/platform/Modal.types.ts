import type { ReactNode } from 'react'

export interface ModalProps {
  children: ReactNode
  /** The phone's back key, or Escape. */
  onRequestClose?: () => void
}
