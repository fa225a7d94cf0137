import { useRef } from 'react'
import { useChange } from '@/core/useChange'
import { showReloadError, whileHere } from './message'

/**
 * For content that stays on the screen: says that it couldn't be reloaded, unless another scene has opened since the
 * request began.
 */
export function useReloadError(isLoading: boolean, hasFailed: boolean) {
  const report = useRef<(failure?: unknown) => void>(showReloadError)
  useChange(isLoading, () => {
    if (isLoading) report.current = whileHere(showReloadError)
  })
  useChange(hasFailed, () => {
    if (hasFailed) report.current()
  })
}
