import type { LayoutChangeEvent } from 'react-native'
import { Model } from '@/core/Model'
import { scale } from '@/theme/scale'

const START_SHOW_STICKY = 100

/** The measured positions inside the header of a campaign's list. */
export class HeaderLayout extends Model<{ pinnedFrom: number }> {
  /** The tabs stay at the top from the scroll position `pinnedFrom` on. */
  state = { pinnedFrom: Number.POSITIVE_INFINITY }
  private height = 0
  private buttonsHeight = 0
  private sectionsHeight = 0
  /** Relative to the sections. */
  private tabsTop = 0

  /** The buttons are out of view from this scroll position on. */
  get stickyFrom() {
    return START_SHOW_STICKY + this.state.pinnedFrom - 2 * this.buttonsHeight - this.sectionsHeight + scale(25)
  }

  /** The sections are the last part of the header. */
  private update() {
    const pinnedFrom = this.height ? this.height - this.sectionsHeight + this.tabsTop : Number.POSITIVE_INFINITY
    if (pinnedFrom !== this.state.pinnedFrom) this.set({ pinnedFrom })
  }

  measureHeader = ({ nativeEvent }: LayoutChangeEvent) => {
    this.height = nativeEvent.layout.height
    this.update()
  }

  measureButtons = ({ nativeEvent }: LayoutChangeEvent) => {
    this.buttonsHeight = nativeEvent.layout.height
  }

  measureSections = ({ nativeEvent }: LayoutChangeEvent) => {
    this.sectionsHeight = nativeEvent.layout.height
    this.update()
  }

  measureTabs = ({ nativeEvent }: LayoutChangeEvent) => {
    this.tabsTop = nativeEvent.layout.y
    this.update()
  }
}
