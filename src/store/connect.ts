import { type Connect, connect as reduxConnect } from 'react-redux'
import type { RootState } from './RootState'

/**
 * Binds a screen: `connect((state) => ({ chat: state.chat }), { loadChat })(ChatScreen)`. The screen's props type is
 * `ConnectedProps` of the first call's result, in which a creator returns what its action returns.
 */
export const connect: Connect<RootState> = reduxConnect
