import { RefreshControl as NativeControl, type RefreshControlProps as NativeProps } from 'react-native'
import type { RefreshControlProps } from './RefreshControl.types'

/** A list hands in more than the contract says: on Android, the scroll view that this one lies around. */
export const RefreshControl = (props: RefreshControlProps) => (
  <NativeControl {...(props as NativeProps)} tintColor={props.colors?.[0]} />
)
