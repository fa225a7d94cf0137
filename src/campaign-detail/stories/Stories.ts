import { Animated } from 'react-native'
import type { CampaignRecord, StoryRecord } from '@/campaigns/records'
import { Model } from '@/core/Model'
import { Router } from '@/navigation/Router'
import { nativeDriver } from '@/platform/nativeDriver'
import type { VideoPlayerHandle } from '@/platform/VideoPlayer.types'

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

export interface StoriesProps extends CampaignStoriesParams {
  /** Leaves them, and nothing that lies above. */
  close: () => void
  /** Called in place of leaving, with the view to show: the stories are part of a preview. */
  navigateTo?: (template: 'RULES_TEMPLATE' | 'DETAIL_TEMPLATE') => void
  /** The preview's view that the stories were opened from. */
  template?: string
}

interface State {
  /** Of the story on screen. */
  index: number
  /** The story on screen can be seen, or has failed. */
  ready: boolean
  /** By a finger. */
  held: boolean
  /** Something else lies above. */
  covered: boolean
  /** The tap zones show themselves. */
  shaded: boolean
}

/** How long a picture is shown, and what can't be loaded. */
const PICTURE_MS = 5000
/** What is still loading then is passed over. */
const LOADING_MS = 30_000
/** A video that was loaded and doesn't start within this time is shown as a picture. */
const START_MS = 1000

/** Stories one after another: each as long as it takes, with a bar that shows how far it is. */
export class Stories extends Model<State> {
  state: State
  stories: StoryRecord[]
  /** Of the story on screen, 0 to 1. */
  progress = new Animated.Value(0)
  /** Milliseconds that the story on screen has run, and since when it runs on. */
  private ran = 0
  private runsSince: number | null = null
  private lengths: Record<number, number> = {}
  private settled = new Set<number>()
  private players: Record<number, VideoPlayerHandle | null> = {}
  private patience?: ReturnType<typeof setTimeout>
  private hasLeft = false

  constructor(private readonly props: StoriesProps) {
    super()
    const { campaign, stories, initialIndex = 0 } = props
    this.state = { index: initialIndex, ready: false, held: false, covered: true, shaded: false }
    this.stories = (campaign ? campaign.stories : stories) ?? []
  }

  get isPaused() {
    return this.state.held || this.state.covered
  }

  cover(covered: boolean) {
    this.set({ covered })
    if (covered) this.stop()
    else this.release()
  }

  /** Stops the bar where it is. */
  stop() {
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
  private goOn() {
    const { index } = this.state
    const story = this.stories[index]
    clearTimeout(this.patience)
    if (this.isPaused) return
    if (!story) this.goToRules()
    else if (!this.settled.has(index)) this.patience = setTimeout(this.next, LOADING_MS)
    else if (story.isVideo && this.lengths[index]) this.patience = setTimeout(this.run, START_MS)
    else this.run()
  }

  /** Once the story's bar is drawn: with the bar before it, an animation that runs already would end. */
  begin() {
    this.stop()
    this.ran = 0
    this.progress.setValue(0)
    this.goOn()
  }

  private show(index: number) {
    this.players[index]?.seek(0)
    this.stop()
    this.set({ index, held: false, ready: this.settled.has(index) })
  }

  next = () => {
    const { index } = this.state
    if (index + 1 < this.stories.length) this.show(index + 1)
    else this.goToRules()
  }

  previous = () => {
    const { index } = this.state
    this.set({ shaded: false })
    if (index > 0) this.show(index - 1)
    else this.goBack()
  }

  keepPlayer(index: number, player: VideoPlayerHandle | null) {
    this.players[index] = player
  }

  /** The story can be seen, or has failed. */
  settle(index: number, length?: number) {
    if (length) this.lengths[index] = length
    this.settled.add(index)
    if (index !== this.state.index) return
    this.set({ ready: true })
    this.goOn()
  }

  follow(index: number, { currentTime }: { currentTime: number }) {
    if (index === this.state.index && currentTime > 0) this.run()
  }

  hold = () => {
    this.stop()
    this.set({ held: true, shaded: true })
  }

  /** The finger stays: whoever holds on wants to see the story alone. */
  unshade = () => this.set({ shaded: false })

  release = () => {
    this.set({ held: false })
    this.goOn()
  }

  // While the scene slides out, a tap would open the rules once more.
  private leave(open: () => void) {
    this.stop()
    if (this.hasLeft) return
    this.hasLeft = true
    open()
  }

  private goToRules() {
    const { campaign, isModal, navigateTo, close } = this.props
    if (!campaign || isModal) this.leave(close)
    else if (navigateTo) this.leave(() => navigateTo('RULES_TEMPLATE'))
    else this.leave(() => Router.replace('campaignRules', { campaign }))
  }

  goBack = () => {
    const { navigateTo, template, close } = this.props
    if (navigateTo) this.leave(() => navigateTo(template === 'RULES_TEMPLATE' ? template : 'DETAIL_TEMPLATE'))
    else this.leave(close)
  }

  delete = () =>
    this.leave(() => {
      this.props.deleteCallback?.(this.state.index)
      this.props.close()
    })
}
