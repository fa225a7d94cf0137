import { ScrollView, Text, View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { LoadFailed } from '@/components/LoadFailed'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { VIDEO_TYPE } from '@/core/AppConstants'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { getImageRatio } from '@/core/imageSizes'
import { Strings } from '@/core/Strings'
import { useLoaded } from '@/core/useLoaded'
import { CloseDisc } from '@/entries/CloseDisc'
import { PhotoPopupService } from '@/entries/PhotoPopupService'
import type { PhotoResultRecord } from '@/entries/records'
import { showRefusal, whileHere } from '@/navigation/message'
import { openPopupWorkflow } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { CampaignApprovedStyle as looks } from '@/theme/sheets/CampaignApprovedStyle'
import { maxWidthWithPadding } from '@/theme/sizes'
import { CampaignApprovedPlaceholder } from './CampaignApprovedPlaceholder'
import { Card } from './Card'
import { ResultsCard } from './ResultsCard'
import { SocialBonusCard } from './SocialBonusCard'

interface Props extends SceneProps {
  photo_id: number
}

const colors = [Colors.accentGradientEnd, Colors.accentGradientStart, Colors.accentGradientStart]

const openProfile = () => Router.push('userProfile')

function openSocialScore() {
  const userId = GlobalState.get(GLOBAL_USER_ID)
  if (userId !== null) Router.push('socialScore', { userId })
}

function titleOf({ isChallenge, mediaType }: PhotoResultRecord) {
  if (!isChallenge) return Strings.label_completed_campaign
  return mediaType === VIDEO_TYPE ? Strings.label_detail_video : Strings.label_detail_photo
}

/** The results of an approved entry. */
export function CampaignApproved({ photo_id, scene }: Props) {
  const { value, failure, load } = useLoaded(
    () => PhotoPopupService.getApprovedCampaign(photo_id),
    () => whileHere(showRefusal),
  )
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <Gradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={looks.panel}>
        <CloseDisc onPress={scene.leave} />
        {value ? (
          <Results id={photo_id} photo={value} />
        ) : failure ? (
          <LoadFailed color={Colors.white} onRetry={load} />
        ) : (
          <CampaignApprovedPlaceholder />
        )}
      </Gradient>
    </ScrollView>
  )
}

function Results({ id, photo }: { id: number; photo: PhotoResultRecord }) {
  const { challengeSocialScoreInfo: bonus, extra_data } = photo
  const hasBonus = !!photo.hasStartedRanking && (bonus?.hasApprovedSocialScan || bonus?.canPublish)
  const why = extra_data.data?.popup?.photo?.why_approval
  return (
    <>
      <Header photo={photo} />
      {bonus && hasBonus && (
        <SocialBonusCard
          bonus={bonus}
          openWorkflow={() => openPopupWorkflow({ photo: { id }, campaign: { id: photo.campaignId } })}
          openSocialScore={openSocialScore}
        />
      )}
      {photo.quality !== null && (
        <Card title={Strings.label_your_vote}>
          <Text style={[FontStyle.text_bold_45, looks.textWhite]}>{photo.vote}</Text>
          {!!why && <Text style={[FontStyle.text_regular_13_lh18_ls08, looks.textWhite]}>{why}</Text>}
        </Card>
      )}
      <ResultsCard photo={photo} />
      {!!extra_data.improvements && (
        <Card title={Strings.label_improvements_next_photo}>
          <Text style={[FontStyle.text_regular_13_lh18_ls08, looks.textWhite, styles.improvements]}>
            {extra_data.improvements.data.map((text) => `- ${text}\n`)}
          </Text>
        </Card>
      )}
      <TouchableOpacityDebounced animated animatedStyle={looks.profile} onPress={openProfile}>
        <Text style={[FontStyle.text_medium_14, looks.profileText]}>{Strings.label_go_profile}</Text>
      </TouchableOpacityDebounced>
    </>
  )
}

function Header({ photo }: { photo: PhotoResultRecord }) {
  const { url, isChallenge, campaignName } = photo
  const description = isChallenge ? Strings.label_completed_challenge_desc : Strings.label_completed_campaign_desc
  return (
    <View style={looks.header}>
      <Text accessibilityRole="header" style={[FontStyle.text_medium_19_l24, looks.textWhite]}>
        {titleOf(photo)}
      </Text>
      {!!url && (
        <TouchableOpacityDebounced
          activeOpacity={0.8}
          accessibilityLabel={Strings.label_preview}
          onPress={() => Router.push('imageFullScreen', { url })}
        >
          <ImagePH
            source={{ uri: url }}
            style={[looks.picture, { width: Math.min(scale(80) * getImageRatio(url), maxWidthWithPadding) }]}
          />
        </TouchableOpacityDebounced>
      )}
      <Text style={[FontStyle.text_regular_13_lh18_ls08, looks.textWhite]}>
        {Strings.formatString(description, campaignName)}
      </Text>
    </View>
  )
}

const styles = ScaledSheet.create({
  improvements: { alignSelf: 'flex-start', marginTop: '30@s', textAlign: 'left' },
})
