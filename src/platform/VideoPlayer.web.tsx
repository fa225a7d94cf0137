import { type CSSProperties, useEffect, useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { VideoPlayerProps } from './VideoPlayer.types'

const FITS = { cover: 'cover', contain: 'contain', stretch: 'fill' } as const
const FILL: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' }

export function VideoPlayer(props: VideoPlayerProps) {
  const { ref, uri, poster, muted = false, repeat = false, paused = false, controls = false } = props
  const { resizeMode = 'cover', style, testID } = props
  const video = useRef<HTMLVideoElement>(null)

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds
    },
  }))

  // biome-ignore lint/correctness/useExhaustiveDependencies: another address is another element, which has to be started
  useEffect(() => {
    const element = video.current
    if (paused || !element) return element?.pause()
    // A browser may want a tap before it plays sound, and some load no more of it until then.
    const play = () =>
      element.play().catch(({ name }: Error) => {
        if (name !== 'NotAllowedError') return
        document.addEventListener('click', play, { capture: true, once: true })
        props.onLoad?.({ duration: element.duration })
      })
    play()
    return () => document.removeEventListener('click', play, true)
  }, [paused, uri])

  return (
    <View style={[style, styles.box]} testID={testID}>
      <video
        key={uri}
        ref={video}
        src={uri}
        poster={poster}
        muted={muted}
        loop={repeat}
        controls={controls}
        playsInline
        preload={controls ? 'metadata' : 'auto'}
        // A phone's browser opens a menu where a video is held, which ends the touch.
        style={{ ...FILL, objectFit: FITS[resizeMode], pointerEvents: controls ? 'auto' : 'none' }}
        onLoadStart={props.onLoadStart}
        onCanPlay={({ currentTarget: { duration } }) => props.onLoad?.({ duration })}
        onTimeUpdate={({ currentTarget: { currentTime, duration } }) => props.onProgress?.({ currentTime, duration })}
        onEnded={props.onEnd}
        onError={props.onError}
      />
    </View>
  )
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } })
