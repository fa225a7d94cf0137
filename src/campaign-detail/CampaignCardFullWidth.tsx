import { ImageBackground, View } from 'react-native'
import placeholder from '@/assets/placeholder.jpg'
import { BaseCampaignCard, type CampaignCardProps } from '@/campaigns/BaseCampaignCard'
import { CampaignCredits } from '@/campaigns/CampaignCredits'
import { CampaignInfoBar } from '@/campaigns/CampaignInfoBar'
import { CampaignOwner } from '@/campaigns/CampaignOwner'
import { CampaignSocialIcons } from '@/campaigns/CampaignSocialIcons'
import { openCampaign } from '@/campaigns/openCampaign'
import { ReservedPlaceBadge } from '@/campaigns/ReservedPlaceBadge'
import { UpgradesButton } from '@/campaigns/UpgradesButton'
import { GlyphButton } from '@/components/GlyphButton'
import { ImagePH } from '@/components/ImagePH'
import { MultiFunctionButton } from '@/components/MultiFunctionButton'
import { RippleButton } from '@/components/RippleButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props extends CampaignCardProps {
  /** The picture is no link. */
  disableTouch?: boolean
  /** Draws the bar of buttons and the info bar. */
  showHeader?: boolean
  showFavouritesIcon?: boolean
  onBackPress?: () => void
  onPressMultiFunction?: () => void
  onPressFavourites?: () => void
}

const shade = [Colors.totalBlack_o1, Colors.transparent]

/** The card that spans the window: the head of a campaign's detail and of the explore tab. */
export class CampaignCardFullWidth extends BaseCampaignCard<Props> {
  static HEIGHT = scale(280)

  private navigateToCampaignDetail = () => openCampaign(this.props)

  private renderTopBar() {
    const { credits = 0, showFavouritesIcon, isFavourited, onBackPress, onPressFavourites } = this.props
    const reservedPlace = this.getReservedPlaceUpgrade()
    return (
      <>
        <View style={styles.half}>
          <RippleButton
            name="back"
            color={Colors.white}
            size={scale(22)}
            containerSize={scale(40)}
            onPress={onBackPress}
          />
          <CampaignSocialIcons {...this.props} />
          {credits > 0 && <CampaignCredits value={credits} />}
        </View>
        <View style={[styles.half, styles.right]}>
          {this.hasUpgrades && <UpgradesButton onPress={this.onUpgradePress} />}
          {reservedPlace && (
            <View style={styles.place}>
              <ReservedPlaceBadge upgrade={reservedPlace} />
            </View>
          )}
          {showFavouritesIcon && (
            <GlyphButton
              name={isFavourited ? 'preferiti_active' : 'preferiti_noactive'}
              label={isFavourited ? Strings.label_remove_from_favourites : Strings.label_add_to_favourites}
              size={scale(20)}
              color={Colors.white}
              hitSlop={8}
              style={styles.star}
              onPress={onPressFavourites}
            />
          )}
          <MultiFunctionButton
            size={scale(28)}
            iconColor={Colors.white}
            iconStyle={styles.dots}
            onPress={() => this.props.onPressMultiFunction?.()}
          />
        </View>
      </>
    )
  }

  renderInner() {
    const { showHeader } = this.props
    return (
      <>
        {showHeader ? (
          <Gradient colors={shade} locations={[0.4, 1]} style={styles.bar}>
            {this.renderTopBar()}
          </Gradient>
        ) : (
          <Gradient colors={shade} locations={[0, 0.5]} style={styles.top} />
        )}
        <Gradient colors={shade} start={{ x: 0, y: 1 }} end={{ x: 0, y: 0 }} style={styles.bottom}>
          {this.renderTitle(FontStyle.text_bold_19_lh23)}
        </Gradient>
        {this.renderMask()}
      </>
    )
  }

  renderBrand() {
    const { showHeader, isChallenge, isChallengeVersion2, enableRankingAt, endAt } = this.props
    const { completionPercentage, hasStartedRanking, participationEndAt } = this.props
    if (!showHeader || (isChallenge && this.renderTimer())) return null
    if (!this.shouldRenderPercentage() && !this.shouldRenderEndDate() && !isChallenge) return null
    return (
      <CampaignInfoBar
        endDate={isChallenge ? enableRankingAt : endAt}
        participationPercentage={isChallenge ? null : completionPercentage}
        paddingHorizontal={scale(16)}
        infoContainerHeight={isChallenge ? scale(30) : undefined}
        isChallenge={isChallenge}
        isChallengeVersion2={isChallengeVersion2}
        hasStartedRanking={hasStartedRanking}
        participationEndAt={participationEndAt}
      />
    )
  }

  renderOwner() {
    const { hideOwner, owner } = this.props
    if (hideOwner || !owner) return null
    return (
      <View style={styles.owner}>
        <CampaignOwner {...owner} />
      </View>
    )
  }

  render() {
    const { detailPicture, isPreview, disableTouch } = this.props
    const picture = isPreview ? (
      <ImageBackground source={detailPicture ? { uri: detailPicture } : placeholder} style={styles.picture}>
        {this.renderInner()}
      </ImageBackground>
    ) : (
      <ImagePH source={{ uri: detailPicture }} style={styles.picture}>
        {this.renderInner()}
      </ImagePH>
    )
    return (
      <View>
        {disableTouch ? (
          picture // a touchable around them would hide the buttons from screen readers
        ) : (
          <TouchableOpacityDebounced
            accessibilityRole="link"
            activeOpacity={0.8}
            onPress={this.navigateToCampaignDetail}
          >
            {picture}
          </TouchableOpacityDebounced>
        )}
        {this.renderBrand()}
        {this.renderOwner()}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  picture: { width: '100%', height: CampaignCardFullWidth.HEIGHT, justifyContent: 'space-between' },
  top: { height: '25%' },
  // Its buttons stand where the shade is full, and above a mask.
  bar: { zIndex: 10, height: '35%', flexDirection: 'row' },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', height: '50@s' },
  right: { justifyContent: 'flex-end', paddingRight: '15@s' },
  // In the row it would push the other signs over the credits.
  place: { position: 'absolute', top: '48@s', right: '15@s' },
  star: { marginLeft: '5@s' },
  dots: { paddingLeft: '10@s' },
  bottom: { height: '30%', paddingHorizontal: '16@s', paddingBottom: '10@s' },
  owner: { paddingVertical: 10, paddingLeft: 10, backgroundColor: Colors.gray7 },
})
