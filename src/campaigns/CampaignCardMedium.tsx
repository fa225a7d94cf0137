import { View } from 'react-native'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import { BaseCampaignCard } from './BaseCampaignCard'
import { CampaignCredits } from './CampaignCredits'
import { CampaignOwner, OwnerBoxHeight } from './CampaignOwner'
import { CampaignSocialIcons } from './CampaignSocialIcons'
import { CardCorner } from './CardCorner'
import { isInModeration } from './masks/isInModeration'

const shade = [Colors.totalBlack_o1, Colors.transparent]

/** The card of a feed's medium rows. */
export class CampaignCardMedium extends BaseCampaignCard {
  get width() {
    return this.props.isSingleCampaign ? maxWidthWithPadding : scale(220) * this.scale
  }

  renderOwner() {
    const { owner } = this.props
    return <View style={styles.owner}>{owner && <CampaignOwner {...owner} size={scale(25)} />}</View>
  }

  /** The countdown to the votes, below two lines of text and above its button, takes the whole height. */
  private get isCovered() {
    const { isSingleCampaign, lastPhotoInfo } = this.props
    return (
      !isSingleCampaign &&
      this.renderTimerChallengeVersion2() &&
      this.hasParticipationEndAtTimer &&
      isInModeration(lastPhotoInfo)
    )
  }

  renderInner() {
    if (this.isCovered) return this.renderMask(true)
    const { credits = 0, isSingleCampaign } = this.props
    const hasMaskButton = this.hasPendingPhoto() || this.renderTimerChallengeVersion2()
    return (
      <>
        <Gradient colors={shade} style={styles.top}>
          <CampaignSocialIcons {...this.props} />
          {credits > 0 && <CampaignCredits value={credits} />}
        </Gradient>
        <Gradient colors={shade} start={{ x: 0, y: 1 }} end={{ x: 0, y: 0 }} style={styles.bottom}>
          {this.renderTitle(
            isSingleCampaign ? FontStyle.text_bold_19_lh23 : FontStyle.text_medium_17_lh21,
            hasMaskButton ? 1 : undefined, // there is no room for more below the button
          )}
        </Gradient>
        {this.renderMask(true)}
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
  top: { flex: 1, flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: '10@s', paddingTop: '10@s' },
  bottom: { flex: 1, paddingHorizontal: '10@s', paddingBottom: '7@s' },
})
