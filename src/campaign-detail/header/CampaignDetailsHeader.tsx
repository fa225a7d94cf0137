import { type ComponentProps, PureComponent } from 'react'
import { type LayoutChangeEvent, View } from 'react-native'
import { isToCome } from '@/campaigns/isToCome'
import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import { GLOBAL_SHOW_SOCIAL_INFO, isLoggedInUser, withGlobal } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { UserInfoBlock } from '@/profiles/UserInfoBlock'
import { ScaledSheet } from '@/theme/scale'
import { CampaignDetailsStyle as looks } from '@/theme/sheets/CampaignDetailsStyle'
import { CampaignCardFullWidth } from '../CampaignCardFullWidth'
import { CustomTag } from '../CustomTag'
import { JoinForumButton } from '../JoinForumButton'
import { SocialInfoBoxSlider } from '../SocialInfoBoxSlider'
import { CampaignDetailPhotoSections } from '../sections/CampaignDetailPhotoSections'
import { CampaignButtons, hasValidPhoto, openWorkflow } from './CampaignButtons'
import { CampaignDescription } from './CampaignDescription'
import { openCampaignActions, toggleFavourite } from './campaignActions'

type SectionProps = ComponentProps<typeof CampaignDetailPhotoSections>

interface Props extends Omit<SectionProps, 'hidePlaceholder'> {
  owner: CampaignOwnerRecord
  onTagPress: (label: string) => void
  onPressVote: () => void
  onLayoutCustomButtonHeight: (event: LayoutChangeEvent) => void
  /** Loads the campaign and its photos again. */
  reloadCallback: () => void
  hideEmptyComponent: () => void
  /** Lays fields over the campaign of this id until it is loaded again. */
  changeCampaign: (id: number, fields: Partial<CampaignRecord>) => void
  /** Closes the campaign's detail. */
  leave: () => void
  /** The campaign of this id is hidden now, or listed again. */
  onHidden: (id: number) => void
  /** An entry of this campaign was shared since the detail was opened. */
  hideSocialInfo: boolean
}

interface State {
  newPostsCount: number
  /** The time to take part has run out under the user's eyes. */
  isOver: boolean
  /** Nothing waits for the first photos any more. */
  hidePlaceholder: boolean
}

const isBetweenPhases = ({ hasStartedRandomRanking, hasStartedRanking, participationEndAt }: CampaignRecord) =>
  !hasStartedRandomRanking && !hasStartedRanking && !isToCome(participationEndAt)

/** All that a campaign's detail shows above its photos. */
class Header extends PureComponent<Props, State> {
  state: State = {
    newPostsCount: Number(this.props.campaign.countNewPosts) || 0,
    isOver: false,
    hidePlaceholder: isBetweenPhases(this.props.campaign),
  }

  private endParticipation = () => this.setState({ isOver: true })
  private removePlaceholder = () => this.setState({ hidePlaceholder: true })

  // Without an entry nothing changes for the user when a phase ends.
  private reload = () => {
    if (hasValidPhoto(this.props.campaign)) this.props.reloadCallback()
  }

  private updateUpgrades = ({ upgrades, userUpgrades }: CampaignRecord) =>
    this.props.changeCampaign(this.props.campaign.id, { upgrades, userUpgrades })

  private toggleFavourite = async () => {
    const { campaign, changeCampaign } = this.props
    const isFavourited = await toggleFavourite(campaign)
    if (isFavourited !== null) changeCampaign(campaign.id, { isFavourited })
  }

  private openActions = () =>
    openCampaignActions(this.props.campaign, {
      isOwner: isLoggedInUser(this.props.owner.id),
      onHidden: this.props.onHidden,
      onPressFavourites: this.toggleFavourite,
    })

  private openForum = () => {
    const { id, title } = this.props.campaign
    this.setState({ newPostsCount: 0 })
    Router.push('postsList', { title: Strings.formatString(Strings.title_forum, title), campaignId: id })
  }

  private openWorkflow = () => openWorkflow(this.props.campaign)

  render() {
    const { campaign, owner, hideSocialInfo, onTagPress, onPressVote } = this.props
    const { newPostsCount, isOver, hidePlaceholder } = this.state
    const { tags, graphicControls, description, hasStartedRanking } = campaign
    const boxes = graphicControls?.socialInfoBoxes
    return (
      <>
        <CampaignCardFullWidth
          {...campaign}
          campaign={campaign}
          hideOwner
          disableTouch
          showHeader
          hidePendingButton
          showFavouritesIcon
          onBackPress={this.props.leave}
          onPressMultiFunction={this.openActions}
          onPressFavourites={this.toggleFavourite}
          onEndParticipation={this.endParticipation}
          removePlaceholderFromDetail={this.removePlaceholder}
          hideEmptyComponent={this.props.hideEmptyComponent}
          reloadCallback={this.reload}
          updateCampaingUpgrade={this.updateUpgrades}
        />
        <View style={looks.body}>
          <UserInfoBlock item={owner} id={owner.id} template="campaign-detail" />
          {!!tags?.length && (
            <View style={styles.tags}>
              {tags.map(({ label }) => (
                <CustomTag key={label} showIconTag text={label} onPress={() => onTagPress(label)} />
              ))}
            </View>
          )}
          {graphicControls?.showJoinForumButton && (
            <JoinForumButton postsNumber={newPostsCount} onPress={this.openForum} />
          )}
          {!hideSocialInfo && !!boxes?.length && (
            <SocialInfoBoxSlider
              data={boxes}
              hasStartedRanking={hasStartedRanking}
              onPressOpenWorkflow={this.openWorkflow}
            />
          )}
          <CampaignDescription html={description} />
          <CampaignButtons
            campaign={campaign}
            isOver={isOver}
            onPressVote={onPressVote}
            onLayout={this.props.onLayoutCustomButtonHeight}
          />
          <CampaignDetailPhotoSections {...this.props} hidePlaceholder={hidePlaceholder} />
        </View>
      </>
    )
  }
}

export const CampaignDetailsHeader = withGlobal((get, { campaign }: { campaign: CampaignRecord }) => ({
  hideSocialInfo: !!get(GLOBAL_SHOW_SOCIAL_INFO)[campaign.id],
}))(Header)

const styles = ScaledSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: '10@s', paddingHorizontal: '12@s' },
})
