import { useSelector } from 'react-redux'
import type { RootState } from './RootState'

/** A value of the central store: `useAppState((state) => state.wallet)`. One that exists already, never a new object. */
export const useAppState = useSelector.withTypes<RootState>()
