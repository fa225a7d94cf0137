import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface VideoPlayerHandle {
  seek(seconds: number): void
}

/** Remote videos are cached: one shown again isn't downloaded again. Sound plays whatever the silent switch says. */
export interface VideoPlayerProps {
  ref?: Ref<VideoPlayerHandle>
  uri: string
  /** The address of a picture shown until the first frame is there. */
  poster?: string
  muted?: boolean
  repeat?: boolean
  paused?: boolean
  /** The platform's own playback controls. */
  controls?: boolean
  resizeMode?: 'cover' | 'contain' | 'stretch'
  style?: StyleProp<ViewStyle>
  testID?: string
  onLoadStart?: () => void
  /** There is enough of it to play, or it waits for the user. Its length is in seconds; told again after each wait. */
  onLoad?: (info: { duration: number }) => void
  /** About four times a second while it plays. */
  onProgress?: (progress: { currentTime: number; duration: number }) => void
  onEnd?: () => void
  onError?: () => void
}
