import { View } from 'react-native'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import { BaseCampaignCard } from './BaseCampaignCard'
import { CampaignCredits } from './CampaignCredits'
import { CampaignInfoBar } from './CampaignInfoBar'
import { CampaignOwner, OwnerBoxHeight } from './CampaignOwner'
import { CampaignSocialIcons } from './CampaignSocialIcons'
import { CardCorner } from './CardCorner'

const shade = [Colors.totalBlack_o1, Colors.transparent]

/** The wide card of feeds and lists. */
export class CampaignCardLarge extends BaseCampaignCard {
  get width() {
    return this.props.isSingleCampaign ? maxWidthWithPadding : WindowWidth * 0.85 * this.scale
  }

  renderOwner() {
    const { hideOwner, owner } = this.props
    if (hideOwner) return null
    // An empty box keeps the covers of cards side by side aligned.
    return <View style={styles.owner}>{owner && <CampaignOwner {...owner} size={scale(25)} />}</View>
  }

  renderBrand() {
    const { endAt, completionPercentage } = this.props
    if (!this.isBrand()) return null
    return <CampaignInfoBar endDate={endAt} participationPercentage={completionPercentage} infoContainerBorderBottom />
  }

  renderInner() {
    const { credits = 0 } = this.props
    return (
      <>
        <Gradient colors={shade} locations={[0, 0.35]} style={styles.top}>
          <CampaignSocialIcons {...this.props} />
          {credits > 0 && <CampaignCredits value={credits} />}
        </Gradient>
        <Gradient
          colors={shade}
          start={{ x: 0, y: 1 }}
          end={{ x: 0, y: 0 }}
          style={[styles.bottom, this.isDraft() && styles.aboveMask]}
        >
          {this.renderTitle(FontStyle.text_bold_19_lh23)}
        </Gradient>
        {this.renderMask()}
        <CardCorner
          reservedPlace={this.getReservedPlaceUpgrade()}
          onUpgradePress={this.hasUpgrades ? this.onUpgradePress : undefined}
        />
      </>
    )
  }
}

const styles = ScaledSheet.create({
  owner: { height: OwnerBoxHeight, marginBottom: 5 },
  top: { flex: 0.65, flexDirection: 'row', alignItems: 'flex-start', padding: 10 },
  bottom: { flex: 0.35, paddingHorizontal: '10@s', paddingBottom: '8@s' },
  aboveMask: { zIndex: 1 },
})
