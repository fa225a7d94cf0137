import { Image } from 'expo-image'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { VideoPlayerProps } from './VideoPlayer.types'

const FITS = { cover: 'cover', contain: 'contain', stretch: 'fill' } as const

export function VideoPlayer(props: VideoPlayerProps) {
  const { ref, uri, poster, muted = false, repeat = false, paused = false, controls = false } = props
  const { resizeMode = 'cover', style, testID } = props
  const [shownUri, setShownUri] = useState<string | null>(null)
  const player = useVideoPlayer({ uri, useCaching: uri.startsWith('http') }, (created) => {
    created.timeUpdateEventInterval = 0.25
  })
  const callbacks = useRef(props)
  callbacks.current = props

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      player.currentTime = seconds
    },
  }))

  useEffect(() => {
    callbacks.current.onLoadStart?.()
    const subscriptions = [
      player.addListener('timeUpdate', ({ currentTime }) =>
        callbacks.current.onProgress?.({ currentTime, duration: player.duration }),
      ),
      player.addListener('playToEnd', () => callbacks.current.onEnd?.()),
      player.addListener('statusChange', ({ status }) => {
        if (status === 'readyToPlay') callbacks.current.onLoad?.({ duration: player.duration })
        if (status === 'error') callbacks.current.onError?.()
      }),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [player])

  useEffect(() => {
    player.muted = muted
    player.loop = repeat
  }, [player, muted, repeat])

  useEffect(() => {
    if (paused) player.pause()
    else player.play()
  }, [player, paused])

  return (
    <View style={[style, styles.box]} testID={testID}>
      <VideoView
        player={player}
        style={StyleSheet.absoluteFill}
        nativeControls={controls}
        contentFit={FITS[resizeMode]}
        onFirstFrameRender={() => setShownUri(uri)}
      />
      {poster && shownUri !== uri ? (
        <Image source={poster} style={StyleSheet.absoluteFill} contentFit={FITS[resizeMode]} pointerEvents="none" />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } })
