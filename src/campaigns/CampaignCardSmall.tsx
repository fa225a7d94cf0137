import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import { BaseCampaignCard } from './BaseCampaignCard'

const shade = [Colors.totalBlack_o1, Colors.transparent]

/** The card of a feed's small rows: a title on a cover, without any mask. */
export class CampaignCardSmall extends BaseCampaignCard {
  get width() {
    return this.props.isSingleCampaign ? maxWidthWithPadding : scale(150) * this.scale
  }

  renderInner() {
    return (
      <>
        <Gradient colors={shade} style={styles.top} />
        <Gradient colors={shade} start={{ x: 0, y: 1 }} end={{ x: 0, y: 0 }} style={styles.bottom}>
          {this.renderTitle(this.props.isSingleCampaign ? FontStyle.text_bold_19_lh23 : FontStyle.text_bold_14)}
        </Gradient>
      </>
    )
  }
}

const styles = ScaledSheet.create({
  top: { flex: 1 },
  bottom: { flex: 1, paddingHorizontal: '10@s', paddingBottom: '7@s' },
})
