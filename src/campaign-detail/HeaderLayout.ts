import type { LayoutChangeEvent } from 'react-native'
import { Model } from '@/core/Model'
import { scale } from '@/theme/scale'

const START_SHOW_STICKY = 100

/** Where things stand inside the header of a campaign's list, as it was measured. */
export class HeaderLayout extends Model<{ pinnedFrom: number }> {
  /** Scrolled beyond `pinnedFrom`, the tabs stay at the top. */
  state = { pinnedFrom: Number.POSITIVE_INFINITY }
  private height = 0
  private buttonsHeight = 0
  private sectionsHeight = 0
  /** Inside the sections. */
  private tabsTop = 0

  /** Scrolled beyond this, the buttons are out of sight. */
  get stickyFrom() {
    return START_SHOW_STICKY + this.state.pinnedFrom - 2 * this.buttonsHeight - this.sectionsHeight + scale(25)
  }

  /** The sections end the header. */
  private update() {
    const pinnedFrom = this.height ? this.height - this.sectionsHeight + this.tabsTop : Number.POSITIVE_INFINITY
    if (pinnedFrom !== this.state.pinnedFrom) this.set({ pinnedFrom })
  }

  takeHeader = ({ nativeEvent }: LayoutChangeEvent) => {
    this.height = nativeEvent.layout.height
    this.update()
  }

  takeButtons = ({ nativeEvent }: LayoutChangeEvent) => {
    this.buttonsHeight = nativeEvent.layout.height
  }

  takeSections = ({ nativeEvent }: LayoutChangeEvent) => {
    this.sectionsHeight = nativeEvent.layout.height
    this.update()
  }

  takeTabs = ({ nativeEvent }: LayoutChangeEvent) => {
    this.tabsTop = nativeEvent.layout.y
    this.update()
  }
}
