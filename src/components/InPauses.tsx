import { type ReactNode, useDeferredValue } from 'react'

interface Props {
  /** Light, and of the same size. */
  placeholder: ReactNode
  children: ReactNode
}

/** Draws its children bit by bit between the frames, so that a list that brings up heavy rows scrolls on. */
export const InPauses = ({ placeholder, children }: Props) => (useDeferredValue(true, false) ? children : placeholder)
