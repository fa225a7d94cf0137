import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { ImagePH } from '@/components/ImagePH'
import { Strings } from '@/core/Strings'
import { capitalize } from '@/core/textLooks'
import { Deadline } from '@/entries/Deadline'
import type { SocialBonusRecord } from '@/entries/records'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { CampaignApprovedStyle as looks } from '@/theme/sheets/CampaignApprovedStyle'
import { Card } from './Card'

interface Props {
  bonus: SocialBonusRecord
  openWorkflow: () => void
  openSocialScore: () => void
}

const DoublePoints = () => (
  <Text style={[FontStyle.text_medium_27, looks.textWhite]}>
    2x <Text style={[FontStyle.text_regular_14, looks.textWhite]}>{Strings.label_points.toUpperCase()}</Text>
  </Text>
)

const Offer = ({ bonus, openWorkflow }: Pick<Props, 'bonus' | 'openWorkflow'>) => (
  <Deadline to={bonus.publicationTimeEndAt} isOverAtZero>
    {(timer, isOver) => (
      <>
        <View style={looks.containerBlockResult}>
          <View style={looks.containerStars}>
            <Text style={[FontStyle.text_regular_13_lh18_ls08, looks.textSecondary]}>{Strings.label_publish_on}</Text>
            <ImagePH source={{ uri: bonus.imageSocialUrl }} resizeMode="contain" style={styles.network} />
          </View>
          <View style={looks.containerStars}>
            <Text style={[FontStyle.text_regular_13_lh18_ls08, looks.textSecondary]}>{Strings.label_obtain}</Text>
            <DoublePoints />
          </View>
        </View>
        <View style={looks.containerBlockResult}>
          <View style={[looks.containerNewLevel, styles.column]}>
            <Text style={[FontStyle.text_regular_13_lh18_ls08, looks.textSecondary]}>
              {Strings.label_can_receive_bonus_time}
            </Text>
            <Text style={[FontStyle.text_medium_27, looks.textWhite, styles.timer]}>{timer}</Text>
          </View>
        </View>
        <CustomButton
          type="primary-outline"
          text={Strings.formatString(Strings.label_publish_on_social, capitalize(bonus.socialType))}
          disabled={isOver}
          disabledStyle={styles.button}
          buttonStyle={styles.button}
          textStyle={styles.label}
          onPress={openWorkflow}
        />
      </>
    )}
  </Deadline>
)

/** Offers or confirms the bonus: an entry counts double if it is also published on the challenge's network. */
export function SocialBonusCard({ bonus, openWorkflow, openSocialScore }: Props) {
  const { hasApprovedSocialScan, hasExpiredBonus } = bonus
  const granted = hasExpiredBonus
    ? Strings.subtitle_your_bonus_social_power_bonus_passed
    : Strings.subtitle_your_bonus_social_power
  return (
    <Card
      title={
        hasApprovedSocialScan ? Strings.title_your_bonus_social_power : Strings.title_campaign_approved_share_your_photo
      }
    >
      <Text style={[FontStyle.text_regular_14_lh16, looks.textWhite, styles.subtitle]}>
        {hasApprovedSocialScan ? granted : Strings.subtitle_campaign_approved_share_your_photo}
      </Text>
      {hasApprovedSocialScan ? (
        <>
          <View style={looks.containerBlockResult}>
            <View style={[looks.containerNewLevel, styles.gap]}>
              <ImagePH source={{ uri: bonus.imageSocialUrl }} resizeMode="contain" style={styles.network} />
              <DoublePoints />
            </View>
          </View>
          <CustomButton
            type="primary-outline"
            text={Strings.label_see_your_social_power}
            buttonStyle={styles.button}
            textStyle={styles.label}
            onPress={openSocialScore}
          />
        </>
      ) : (
        <Offer bonus={bonus} openWorkflow={openWorkflow} />
      )}
    </Card>
  )
}

const styles = ScaledSheet.create({
  subtitle: { marginTop: '5@s' },
  network: { width: '25@s', height: '25@s' },
  gap: { gap: '10@s' },
  column: { flexDirection: 'column' },
  timer: { minHeight: '32@s', fontVariant: ['tabular-nums'] },
  button: { width: 'auto', marginTop: '16@s', paddingHorizontal: '15@s' },
  label: { color: Colors.blue },
})
