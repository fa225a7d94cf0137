import { PureComponent } from 'react'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import type { CampaignRecord, StoryRecord } from '@/campaigns/records'
import { GlyphButton } from '@/components/GlyphButton'
import { ImagePH } from '@/components/ImagePH'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Gradient } from '@/platform/Gradient'
import { nativeDriver } from '@/platform/nativeDriver'
import { VideoPlayer } from '@/platform/VideoPlayer'
import type { VideoPlayerHandle } from '@/platform/VideoPlayer.types'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale } from '@/theme/scale'
import { clearOfTop, isIphoneX } from '@/theme/sizes'
import { StoryIndicators } from './StoryIndicators'

export interface CampaignStoriesParams {
  /** Its stories are shown, and lead to its rules. */
  campaign?: CampaignRecord
  /** In place of a campaign's. */
  stories?: StoryRecord[]
  initialIndex?: number
  /** Inside a sheet: the end only closes it. */
  isModal?: boolean
  /** Adds a button that hands over the index of the story on screen. */
  deleteCallback?: (index: number) => void
}

interface Props extends CampaignStoriesParams {
  /** Something else lies above: they wait. */
  isCovered: boolean
  /** Leaves them, and nothing that lies above. */
  close: () => void
  /** Called in place of leaving, with the view to show: the stories are part of a preview. */
  navigateTo?: (template: 'RULES_TEMPLATE' | 'DETAIL_TEMPLATE') => void
  /** The preview's view that the stories were opened from. */
  template?: string
}

interface State {
  index: number
  /** The story on screen can be seen, or has failed. */
  ready: boolean
  /** By a finger. */
  held: boolean
  /** The tap zones show themselves. */
  shaded: boolean
}

/** How long a picture is shown, and what can't be loaded. */
const PICTURE_MS = 5000
/** What is still loading then is passed over. */
const LOADING_MS = 30_000
/** A video that was loaded and doesn't start within this time is shown as a picture. */
const START_MS = 1000
const HOLD_MS = 300

/** A campaign's briefing: full-screen pictures and videos, one after another. A tap goes on or back, a hold pauses. */
export class Story extends PureComponent<Props, State> {
  state: State = { index: this.props.initialIndex ?? 0, ready: false, held: false, shaded: false }
  private progress = new Animated.Value(0)
  /** Milliseconds that the story on screen has run, and since when it runs on. */
  private ran = 0
  private runsSince: number | null = null
  private lengths: Record<number, number> = {}
  private settled = new Set<number>()
  private players: Record<number, VideoPlayerHandle | null> = {}
  private patience?: ReturnType<typeof setTimeout>
  private hasLeft = false

  private get stories() {
    const { campaign, stories } = this.props
    return (campaign ? campaign.stories : stories) ?? []
  }

  componentDidMount() {
    this.begin()
  }

  componentDidUpdate(before: Props) {
    if (before.isCovered === this.props.isCovered) return
    if (this.props.isCovered) this.halt()
    else this.release()
  }

  componentWillUnmount() {
    this.halt()
  }

  private get isPaused() {
    return this.state.held || this.props.isCovered
  }

  /** Stops the bar where it is. */
  private halt() {
    clearTimeout(this.patience)
    this.progress.stopAnimation()
    if (this.runsSince !== null) this.ran += Date.now() - this.runsSince
    this.runsSince = null
  }

  private run = () => {
    clearTimeout(this.patience)
    if (this.runsSince !== null || this.isPaused) return
    const length = this.lengths[this.state.index] ?? PICTURE_MS
    this.runsSince = Date.now()
    this.progress.setValue(Math.min(this.ran / length, 1))
    Animated.timing(this.progress, {
      toValue: 1,
      duration: Math.max(length - this.ran, 0),
      easing: (share) => share,
      useNativeDriver: nativeDriver,
    }).start(({ finished }) => finished && this.next())
  }

  /** A picture runs once it is there; a video in step with its own playback, if that begins. */
  private goOn = () => {
    const { index } = this.state
    const story = this.stories[index]
    clearTimeout(this.patience)
    if (this.isPaused) return
    if (!story) this.goToRules()
    else if (!this.settled.has(index)) this.patience = setTimeout(this.next, LOADING_MS)
    else if (story.isVideo && this.lengths[index]) this.patience = setTimeout(this.run, START_MS)
    else this.run()
  }

  private begin() {
    this.halt()
    this.ran = 0
    this.progress.setValue(0)
    this.setState({ ready: this.settled.has(this.state.index) })
    this.goOn()
  }

  private show(index: number) {
    this.players[index]?.seek(0)
    this.setState({ index, held: false }, () => this.begin())
  }

  private next = () => {
    const { index } = this.state
    if (index + 1 < this.stories.length) this.show(index + 1)
    else this.goToRules()
  }

  private previous = () => {
    const { index } = this.state
    this.setState({ shaded: false })
    if (index > 0) this.show(index - 1)
    else this.goToDetailCampaign()
  }

  private settle = (index: number, length?: number) => {
    if (length) this.lengths[index] = length
    this.settled.add(index)
    if (index !== this.state.index) return
    this.setState({ ready: true })
    this.goOn()
  }

  private follow = (index: number, { currentTime }: { currentTime: number }) => {
    if (index === this.state.index && currentTime > 0) this.run()
  }

  private hold = () => {
    this.halt()
    this.setState({ held: true, shaded: true })
  }

  private release = () => this.setState({ held: false }, this.goOn)

  // While the scene slides out, a tap would open the rules once more.
  private leave(open: () => void) {
    this.halt()
    if (this.hasLeft) return
    this.hasLeft = true
    open()
  }

  private goToRules = () => {
    const { campaign, isModal, navigateTo, close } = this.props
    if (!campaign || isModal) this.leave(close)
    else if (navigateTo) this.leave(() => navigateTo('RULES_TEMPLATE'))
    else this.leave(() => Router.replace('campaignRules', { campaign }))
  }

  private goToDetailCampaign = () => {
    const { navigateTo, template, close } = this.props
    if (navigateTo) this.leave(() => navigateTo(template === 'RULES_TEMPLATE' ? template : 'DETAIL_TEMPLATE'))
    else this.leave(close)
  }

  private delete = () =>
    this.leave(() => {
      this.props.deleteCallback?.(this.state.index)
      this.props.close()
    })

  // All of them load at once; only the one on screen plays.
  private renderMedia = ({ url, isVideo }: StoryRecord, index: number) => {
    const isShown = index === this.state.index
    return (
      <View key={index} style={[StyleSheet.absoluteFill, !isShown && styles.waiting]} aria-hidden={!isShown}>
        {isVideo ? (
          <VideoPlayer
            ref={(player) => {
              this.players[index] = player
            }}
            uri={url}
            paused={!isShown || this.isPaused}
            resizeMode="cover"
            style={StyleSheet.absoluteFill}
            onLoad={({ duration }) => this.settle(index, duration * 1000)}
            onProgress={(progress) => this.follow(index, progress)}
            onError={() => this.settle(index)}
          />
        ) : (
          <ImagePH source={{ uri: url }} style={StyleSheet.absoluteFill} onLoadEnd={() => this.settle(index)} />
        )}
      </View>
    )
  }

  private renderZone(isNext: boolean) {
    const [from, to] = isNext ? [1, 0] : [0, 1]
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={isNext ? Strings.label_next : Strings.label_back}
        style={styles.zone}
        delayLongPress={HOLD_MS}
        onPressIn={this.hold}
        onLongPress={() => this.setState({ shaded: false })}
        onPress={isNext ? this.next : this.previous}
        onPressOut={this.release}
      >
        {this.state.shaded && (
          <Gradient
            colors={[Colors.totalBlack_o4, Colors.transparent]}
            locations={[0, 0.85]}
            start={{ x: from, y: 0 }}
            end={{ x: to, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Pressable>
    )
  }

  render() {
    const { index, ready } = this.state
    return (
      <View style={styles.page}>
        {this.stories.map(this.renderMedia)}
        {!ready && (
          <View style={[StyleSheet.absoluteFill, styles.centred]}>
            <Spinner color={Colors.white_o3} />
          </View>
        )}
        <View style={[StyleSheet.absoluteFill, styles.zones]}>
          {this.renderZone(false)}
          {this.renderZone(true)}
        </View>
        <StoryIndicators count={this.stories.length} index={index} progress={this.progress} />
        <GlyphButton
          name="exit"
          size={scale(13)}
          color={Colors.white}
          style={styles.close}
          onPress={this.goToDetailCampaign}
        />
        {this.props.deleteCallback && (
          <GlyphButton
            name="delete"
            size={scale(15)}
            color={Colors.white}
            style={styles.delete}
            onPress={this.delete}
          />
        )}
      </View>
    )
  }
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const

const styles = ScaledSheet.create({
  page: { flex: 1, backgroundColor: Colors.black_black, overflow: 'hidden' },
  waiting: { opacity: 0 },
  centred,
  zones: { flexDirection: 'row' },
  zone: { flex: 1 },
  close: {
    position: 'absolute',
    top: clearOfTop(isIphoneX() ? 40 : 35),
    right: '16@s',
    width: '25@s',
    height: '25@s',
    borderRadius: '12.5@s',
    backgroundColor: Colors.black,
    ...centred,
  },
  delete: {
    position: 'absolute',
    bottom: '25@s',
    left: '15@s',
    width: '30@s',
    height: '30@s',
    borderRadius: '15@s',
    backgroundColor: Colors.red,
    ...centred,
  },
})
