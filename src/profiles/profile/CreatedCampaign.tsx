import { memo } from 'react'
import { Text, View } from 'react-native'
import { CampaignCardLarge } from '@/campaigns/CampaignCardLarge'
import { openCampaign } from '@/campaigns/openCampaign'
import type { CampaignRecord } from '@/campaigns/records'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'

interface Props {
  campaign: CampaignRecord
  onPressDraft: (draft: CampaignRecord) => void
}

const noCounts = { likesCount: '--', votesCount: '--', contentsCount: '--' }

/** A campaign that the profile's user has created, or a draft of one. */
export const CreatedCampaign = memo(({ campaign, onPressDraft }: Props) => {
  const { id, title, detailPicture, isChallenge, isDraft, draft_updated_at } = campaign
  const { likesCount, votesCount, contentsCount, availableAt } = campaign
  const state = isDraft ? noCounts : { likesCount, votesCount, contentsCount, availableAt }
  return (
    <View style={styles.row}>
      {isDraft && (
        <View style={styles.saved}>
          <Text style={[FontStyle.text_regular_10, styles.label]}>{Strings.label_last_save}</Text>
          <Text style={FontStyle.text_medium_13}>{draft_updated_at}</Text>
        </View>
      )}
      <CampaignCardLarge
        {...{ id, title, detailPicture, isChallenge, isDraft, campaign }}
        {...state}
        hideOwner
        isPreview
        widthScale={1.065}
        onPressCard={isDraft ? () => onPressDraft(campaign) : openCampaign}
      />
    </View>
  )
})

const styles = ScaledSheet.create({
  row: { alignItems: 'center', marginTop: '10@s', marginBottom: '10@s' },
  saved: { alignSelf: 'stretch', marginHorizontal: 20, marginBottom: 10 },
  label: { color: Colors.gray2 },
})
