import { memo, useState } from 'react'
import { View } from 'react-native'
import { isInFuture } from '@/campaigns/isInFuture'
import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import { GLOBAL_SHOW_SOCIAL_INFO, isLoggedInUser, useGlobals } from '@/core/GlobalState'
import { useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { UserInfoBlock } from '@/profiles/UserInfoBlock'
import { ScaledSheet } from '@/theme/scale'
import { CampaignDetailsStyle as looks } from '@/theme/sheets/CampaignDetailsStyle'
import { CampaignCardFullWidth } from '../CampaignCardFullWidth'
import { CampaignTabs } from '../CampaignTabs'
import { CustomTag } from '../CustomTag'
import type { HeaderLayout } from '../HeaderLayout'
import { JoinForumButton } from '../JoinForumButton'
import { type ShownCampaign, TAB_INDEX_PHOTOS } from '../ShownCampaign'
import { SocialInfoBoxSlider } from '../SocialInfoBoxSlider'
import { CampaignDetailPhotoSections } from '../sections/CampaignDetailPhotoSections'
import { CampaignButtons, hasValidPhoto, openWorkflow } from './CampaignButtons'
import { CampaignDescription } from './CampaignDescription'
import { openCampaignActions, toggleFavourite } from './campaignActions'

interface Props {
  shown: ShownCampaign
  campaign: CampaignRecord
  owner: CampaignOwnerRecord
  /** The list below isn't empty. */
  hasPhotos: boolean
  noMorePhotos: boolean
  layout: HeaderLayout
  onPressTopPhoto: (index: number) => void
  onPressVote: () => void
  /** Closes the campaign's detail. */
  leave: () => void
}

const isBetweenPhases = ({ hasStartedRandomRanking, hasStartedRanking, participationEndAt }: CampaignRecord) =>
  !hasStartedRandomRanking && !hasStartedRanking && !isInFuture(participationEndAt)

/** Everything above the photos in a campaign's detail. */
export const CampaignDetailsHeader = memo(function CampaignDetailsHeader(props: Props) {
  const { shown, campaign, owner, hasPhotos, noMorePhotos, layout, onPressTopPhoto, onPressVote, leave } = props
  const { topPhotos, hotPhotos, tab } = useStateOf(shown)
  const [newPostsCount, setNewPostsCount] = useState(Number(campaign.countNewPosts) || 0)
  /** Participation has ended while the detail was open. */
  const [isOver, setOver] = useState(false)
  /** No first photos are expected any more: hides the title and the waiting animation. */
  const [hidePlaceholder, setHidePlaceholder] = useState(() => isBetweenPhases(campaign))
  /** An entry of this campaign was shared since the detail was opened. */
  const hideSocialInfo = useGlobals((get) => !!get(GLOBAL_SHOW_SOCIAL_INFO)[campaign.id])

  const { id, title, tags, graphicControls } = campaign
  const boxes = graphicControls?.socialInfoBoxes

  const toggleStar = async () => {
    const isFavourited = await toggleFavourite(campaign)
    if (isFavourited !== null) shown.change(id, { isFavourited })
  }
  const openActions = () =>
    openCampaignActions(campaign, {
      isOwner: isLoggedInUser(owner.id),
      onHidden: (id) => shown.shows(id) && leave(),
      onPressFavourites: toggleStar,
    })
  const openForum = () => {
    setNewPostsCount(0)
    Router.push('postsList', { title: Strings.formatString(Strings.title_forum, title), campaignId: id })
  }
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
        onBackPress={leave}
        onPressMultiFunction={openActions}
        onPressFavourites={() => void toggleStar()}
        onEndParticipation={() => setOver(true)}
        removePlaceholderFromDetail={() => setHidePlaceholder(true)}
        hideEmptyComponent={shown.endVotes}
        // Without an entry nothing changes for the user when a phase ends.
        reloadCallback={() => hasValidPhoto(campaign) && shown.reload()}
        updateCampaingUpgrade={({ upgrades, userUpgrades }) => shown.change(id, { upgrades, userUpgrades })}
      />
      <View style={looks.body}>
        <UserInfoBlock item={owner} id={owner.id} template="campaign-detail" />
        {!!tags?.length && (
          <View style={styles.tags}>
            {tags.map(({ label }) => (
              <CustomTag key={label} showIconTag text={label} onPress={() => Router.jump('tag', { label })} />
            ))}
          </View>
        )}
        {graphicControls?.showJoinForumButton && <JoinForumButton postsNumber={newPostsCount} onPress={openForum} />}
        {!hideSocialInfo && !!boxes?.length && (
          <SocialInfoBoxSlider
            data={boxes}
            hasStartedRanking={campaign.hasStartedRanking}
            onPressOpenWorkflow={() => openWorkflow(campaign)}
          />
        )}
        <CampaignDescription html={campaign.description} />
        <CampaignButtons
          campaign={campaign}
          isOver={isOver}
          onPressVote={onPressVote}
          onLayout={layout.measureButtons}
        />
        <CampaignDetailPhotoSections
          campaign={campaign}
          hidePlaceholder={hidePlaceholder}
          hasPhotos={hasPhotos}
          noMorePhotos={noMorePhotos}
          topPhotos={topPhotos}
          hotPhotos={hotPhotos}
          onPressTopPhoto={onPressTopPhoto}
          tabs={
            <View onLayout={layout.measureTabs}>
              <CampaignTabs shown={shown} />
            </View>
          }
          isPhotosTab={tab === TAB_INDEX_PHOTOS}
          onLayout={layout.measureSections}
        />
      </View>
    </>
  )
})

const styles = ScaledSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: '10@s', paddingHorizontal: '12@s' },
})
