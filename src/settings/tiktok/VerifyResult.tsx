import { ScrollView, Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { ImagePH } from '@/components/ImagePH'
import { Strings } from '@/core/Strings'
import { renderBoldMatchText } from '@/core/textLooks'
import type { VerifySocialParams } from '@/entries/verifyAccount'
import { WorkflowPhotoHeader } from '@/entries/WorkflowPhotoHeader'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import type { VerifiedVideo } from './TiktokAccountService'
import { styles as shared } from './VerifySocialStyle'

interface Props {
  params: VerifySocialParams
  video: VerifiedVideo | null
  onDelete: () => void
  onLeave: () => void
  onGoToActivities: () => void
}

const gray = [FontStyle.text_regular_14_lh16, shared.subtitle]

/** Last step: confirms that the account is verified, or that the video takes part in the campaign. */
export function VerifyResult({ params, video, onDelete, onLeave, onGoToActivities }: Props) {
  const { campaign, socialLogo, successMessage } = params
  // An entry can't be deleted after voting has begun.
  const isBeforeVotes = campaign && !campaign.hasStartedRandomRanking && !campaign.hasStartedRanking
  const { isChallengeVersion2, title = '' } = campaign ?? {}
  const [first, second] = isChallengeVersion2
    ? [Strings.label_boom_video_linked_text1_v2, Strings.label_boom_video_linked_text2_v2]
    : [Strings.label_boom_video_linked_text1, Strings.label_boom_video_linked_text2]
  return (
    <ScrollView contentContainerStyle={shared.content}>
      {video?.preview_url && (
        <View style={styles.video}>
          <WorkflowPhotoHeader headerInfo={{ url: video.preview_url, message: video.text }} ratio={0.8} />
        </View>
      )}
      {isBeforeVotes ? (
        <>
          <ImagePH source={{ uri: socialLogo }} resizeMode="contain" style={shared.logo} />
          <Text style={[FontStyle.text_book_17, shared.title]}>{Strings.label_boom_video_linked}</Text>
          {[first, second].map((text) => (
            <View key={text}>
              {renderBoldMatchText(Strings.formatString(text, title), title, gray, FontStyle.text_medium_14_l16)}
            </View>
          ))}
        </>
      ) : (
        <>
          <View style={styles.check}>
            <Icon name="v-circle" size={scale(35)} color={Colors.white} />
          </View>
          <Text style={[FontStyle.text_book_17_lh22, shared.title]}>
            {campaign ? Strings.label_video_found : Strings.label_verified_profile}
          </Text>
          <Text style={gray}>{successMessage}</Text>
        </>
      )}
      <View style={shared.footer}>
        {isBeforeVotes && video?.photo_id ? (
          <CustomButton type="secondary" text={Strings.label_delete_video} textStyle={shared.blue} onPress={onDelete} />
        ) : (
          <CustomButton
            type="primary"
            text={campaign ? Strings.label_back_to_challenge : Strings.label_go_to_activity}
            onPress={campaign ? onLeave : onGoToActivities}
          />
        )}
      </View>
    </ScrollView>
  )
}

const styles = ScaledSheet.create({
  video: { alignSelf: 'stretch', marginBottom: '20@s' },
  check: {
    width: '44@s',
    height: '44@s',
    marginBottom: '15@s',
    borderRadius: '22@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.green2,
  },
})
