import type { LayoutChangeEvent } from 'react-native'
import { scale } from '@/theme/scale'

const START_SHOW_STICKY = 100

/** Where things stand inside the header of a campaign's list, as it was measured. */
export class HeaderLayout {
  private height = 0
  private buttonsHeight = 0
  private sectionsHeight = 0
  /** Inside the sections. */
  private tabsTop = 0

  constructor(private readonly onChange: () => void) {}

  /** Scrolled beyond this, the tabs stay at the top. The sections end the header. */
  get pinnedFrom() {
    return this.height ? this.height - this.sectionsHeight + this.tabsTop : Number.POSITIVE_INFINITY
  }

  /** Scrolled beyond this, the buttons are out of sight. */
  get stickyFrom() {
    return START_SHOW_STICKY + this.pinnedFrom - 2 * this.buttonsHeight - this.sectionsHeight + scale(25)
  }

  private change(set: () => void) {
    const before = this.pinnedFrom
    set()
    if (before !== this.pinnedFrom) this.onChange()
  }

  takeHeader = ({ nativeEvent }: LayoutChangeEvent) =>
    this.change(() => {
      this.height = nativeEvent.layout.height
    })

  takeButtons = ({ nativeEvent }: LayoutChangeEvent) => {
    this.buttonsHeight = nativeEvent.layout.height
  }

  takeSections = ({ nativeEvent }: LayoutChangeEvent) =>
    this.change(() => {
      this.sectionsHeight = nativeEvent.layout.height
    })

  takeTabs = ({ nativeEvent }: LayoutChangeEvent) =>
    this.change(() => {
      this.tabsTop = nativeEvent.layout.y
    })
}
