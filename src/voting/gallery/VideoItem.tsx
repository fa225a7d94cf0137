import { createRef, PureComponent } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { animate } from '@/components/overlays/Exit'
import { ActualVideoRef, setActualVideoRef, setVideoIsInViewport } from '@/core/AppConstants'
import { VideoPlayer } from '@/platform/VideoPlayer'
import type { VideoPlayerHandle } from '@/platform/VideoPlayer.types'
import { VideoFooter } from './VideoFooter'
import type { GalleryPageProps } from './VotingGallery'
import { VotingPage } from './VotingPage'

/** A video that plays while it is the one on the screen, each time from its beginning. A held touch stops it. */
export class VideoItem extends PureComponent<GalleryPageProps, { paused: boolean }> {
  state = { paused: false }
  private player = createRef<VideoPlayerHandle>()
  private infoOpacity = new Animated.Value(1)

  componentDidMount() {
    if (this.isOn(this.props)) this.turnOn()
  }

  componentDidUpdate(before: GalleryPageProps) {
    if (before.isShown && !this.props.isShown) this.player.current?.seek(0)
    const isOn = this.isOn(this.props)
    if (isOn === this.isOn(before)) return
    if (isOn) this.turnOn()
    else this.turnOff()
  }

  componentWillUnmount() {
    this.turnOff()
  }

  private isOn = ({ isShown, isActive }: GalleryPageProps) => isShown && isActive

  private turnOn() {
    setActualVideoRef(this)
    setVideoIsInViewport(true)
    this.simplePlay(true)
  }

  private turnOff() {
    if (ActualVideoRef !== this) return // the next one is on already
    setActualVideoRef(null)
    setVideoIsInViewport(false)
  }

  /** Stops the video where it is, and lets it go on: also for the app's root and for tours. */
  simplePlay = (play: boolean) => this.setState({ paused: !play })

  private hold = (isHeld: boolean) => {
    this.simplePlay(!isHeld)
    animate(this.infoOpacity, isHeld ? 0 : 1, 300).start()
  }

  render() {
    const { item, campaign, noHeader } = this.props
    const { videoUrl, pictureSmall } = item.photo
    return (
      <VotingPage
        {...this.props}
        showVote={!!campaign.isChallenge && !!campaign.hasStartedRandomRanking}
        style={StyleSheet.absoluteFill}
        onHold={this.hold}
        footer={!noHeader && <VideoFooter item={item} campaign={campaign} opacity={this.infoOpacity} />}
      >
        <VideoPlayer
          ref={this.player}
          uri={videoUrl}
          poster={pictureSmall}
          repeat
          paused={this.state.paused || !this.isOn(this.props)}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
      </VotingPage>
    )
  }
}
