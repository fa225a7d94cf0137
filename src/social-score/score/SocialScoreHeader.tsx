import { memo } from 'react'
import { Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import type { SocialScoreRecord } from '../records'
import { SocialScoreBadge } from './SocialScoreBadge'
import { SocialScoreRing } from './SocialScoreRing'

interface Props {
  data: SocialScoreRecord
  /** The data are only for this network. */
  socialFilter?: string
  ownProfile: boolean
  userId: number
}

export const SocialScoreHeader = memo(({ data, socialFilter, ownProfile, userId }: Props) => {
  const { hour, date, socialScores } = data
  const network = socialFilter ? socialScores[0] : undefined
  return (
    <View style={[styles.card, CommonStyle.lightBoxShadow]}>
      {hour && date && (
        <View style={styles.update}>
          <Icon name="update" size={scale(14)} color={Colors.gray2} />
          <Text style={[FontStyle.text_book_11, styles.time]}>
            {Strings.formatString(Strings.label_social_score_updated_at, hour, date)}
          </Text>
        </View>
      )}
      <SocialScoreRing scores={socialScores} userId={userId} ownProfile={ownProfile} hasLabels={!socialFilter} />
      {network && (
        <View style={styles.message}>
          <RemoteImage source={{ uri: network.labelSource }} style={styles.logo} />
          <Text style={[FontStyle.text_regular_13, styles.text]}>{network.socialMessage}</Text>
        </View>
      )}
      {!socialFilter && (
        <View style={styles.badges}>
          {socialScores.map((entry) => (
            <SocialScoreBadge key={entry.socialFilter} entry={entry} userId={userId} ownProfile={ownProfile} />
          ))}
        </View>
      )}
    </View>
  )
})

const styles = ScaledSheet.create({
  card: {
    paddingHorizontal: '16@s',
    paddingTop: '16@s',
    paddingBottom: '20@s',
    borderBottomLeftRadius: '10@s',
    borderBottomRightRadius: '10@s',
    backgroundColor: Colors.white,
  },
  update: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '5@s' },
  time: { color: Colors.gray2 },
  message: { flexDirection: 'row', alignItems: 'center', gap: '12@s' },
  logo: { width: '30@s', height: '30@s' },
  text: { flex: 1 },
  badges: { flexDirection: 'row', justifyContent: 'space-around' },
})
