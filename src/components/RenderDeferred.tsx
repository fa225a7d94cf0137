import { type ReactNode, useDeferredValue } from 'react'

/** Draws its children once all else is there, bit by bit between the frames. */
export const RenderDeferred = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children
