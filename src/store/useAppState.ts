import { useSelector } from 'react-redux'
import type { RootState } from './RootState'

/** Reads from the store: `useAppState((state) => state.wallet)`. The function must never create a new object. */
export const useAppState = useSelector.withTypes<RootState>()
