import { type ReactNode, useDeferredValue } from 'react'

/** Renders its children after everything else, in small steps, so that the app stays responsive. */
export const RenderDeferred = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children
