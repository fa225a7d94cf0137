import { RefreshControl as NativeControl, type RefreshControlProps as NativeProps } from 'react-native'
import type { RefreshControlProps } from './RefreshControl.types'

/** Lists pass more props than the type says: on Android also the scroll view, which becomes a child of this one. */
export const RefreshControl = (props: RefreshControlProps) => (
  <NativeControl {...(props as NativeProps)} tintColor={props.colors?.[0]} />
)
