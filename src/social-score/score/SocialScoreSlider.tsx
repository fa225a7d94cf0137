import { createRef, PureComponent } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { SocialInfoBoxSlider } from '@/campaign-detail/SocialInfoBoxSlider'
import { isClosed } from '@/campaign-detail/SocialScoreInfoBox'
import { scale } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import type { SocialScoreRecord } from '../records'

/** What there is to say on each network; a closed notice goes. */
export class SocialScoreSlider extends PureComponent<{ data: SocialScoreRecord }> {
  private list = createRef<ScrollViewInstance>()

  private updateBoxes = (index: number) => {
    this.forceUpdate() // what is closed stands in the session record
    this.list.current?.scrollTo({ x: Math.max(0, index - 1) * (maxWidthWithPadding + scale(10)), animated: false })
  }

  render() {
    const { socialScores } = this.props.data
    const open = socialScores.filter(({ showBanner, socialName }) => showBanner && !isClosed(socialName))
    return <SocialInfoBoxSlider data={open} listRef={this.list} updateBoxes={this.updateBoxes} />
  }
}
