import { Image, Text, View } from 'react-native'
import star from '@/assets/star-color.webp'
import { ImagePH } from '@/components/ImagePH'
import { Strings } from '@/core/Strings'
import { capitalize } from '@/core/textLooks'
import type { PhotoResultRecord } from '@/entries/records'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { CampaignApprovedStyle as looks } from '@/theme/sheets/CampaignApprovedStyle'
import { placeOf } from './placeOf'

interface Props {
  photo: PhotoResultRecord
}

const value = [FontStyle.text_medium_27, looks.textWhite]
const label = [FontStyle.text_regular_13_lh18_ls08, looks.textSecondary]

const Place = ({ photo }: Props) => {
  const { place, state } = placeOf(photo)
  return (
    <View style={looks.containerBlockResult}>
      <View style={looks.containerNewLevel}>
        <View style={looks.shortSideNextLevel}>
          <Text style={value}>{place}</Text>
        </View>
        <View style={[looks.longSideNextLevel, looks.leftPaddingLevel]}>
          <Text style={[FontStyle.text_medium_17, looks.textWhite, looks.leftAligned]}>{Strings.label_position}</Text>
          <Text style={[label, looks.leftAligned]}>{state}</Text>
        </View>
      </View>
    </View>
  )
}

const Stars = ({ photo: { likes, hasStartedRandomRanking } }: Props) => (
  <View style={looks.containerStars}>
    <Text style={value}>{hasStartedRandomRanking ? '-' : likes}</Text>
    <View style={looks.row}>
      <Image source={star} style={styles.star} />
      <Text style={label}>{Strings.label_stars}</Text>
    </View>
  </View>
)

const Votes = ({ photo: { challengePoints, hasStartedRanking, hasStartedRandomRanking } }: Props) => (
  <View style={looks.containerStars}>
    <Text style={value}>{hasStartedRanking || hasStartedRandomRanking ? challengePoints : '-'}</Text>
    <View style={looks.row}>
      <Icon name="vote" size={scale(12)} color={Colors.quelvorStart} />
      <Text style={label}>{capitalize(Strings.label_votes)}</Text>
    </View>
  </View>
)

function Medals({ photo: { badges, isChallenge, hasStartedRandomRanking } }: Props) {
  const isSecret = isChallenge && hasStartedRandomRanking
  const titles = badges.flatMap(({ extra_data }) => extra_data?.title || [])
  const isEmpty = isSecret || !badges.length
  return (
    <View style={isChallenge ? [looks.containerNewLevel, styles.column] : looks.containerStars}>
      {isEmpty ? (
        <Text style={value}>{isSecret ? '-' : 0}</Text>
      ) : (
        <View style={styles.medals}>
          {badges.map(({ picture }, index) => (
            <ImagePH
              key={`${picture} ${titles[index]}`}
              source={{ uri: picture }}
              resizeMode="contain"
              style={[styles.medal, { zIndex: 10 - index }, index > 0 && styles.next]}
            />
          ))}
        </View>
      )}
      <Text numberOfLines={2} style={label}>
        {isEmpty ? Strings.label_photo_badges : titles.join(` ${Strings.label_and} `)}
      </Text>
    </View>
  )
}

/** The entry's position in the ranking, and the stars, votes and medals that it has received. */
export const RankingRows = ({ photo }: Props) => (
  <>
    <Place photo={photo} />
    {photo.isChallenge && (
      <View style={looks.containerBlockResult}>
        <Medals photo={photo} />
      </View>
    )}
    <View style={looks.containerBlockResult}>
      {photo.isChallenge && <Votes photo={photo} />}
      <Stars photo={photo} />
      {!photo.isChallenge && <Medals photo={photo} />}
    </View>
  </>
)

const styles = ScaledSheet.create({
  column: { flexDirection: 'column', paddingHorizontal: '10@s' },
  star: { width: '10@s', height: '10@s' },
  medals: { flexDirection: 'row', marginBottom: '5@s' },
  medal: { width: '24@s', height: '24@s' },
  next: { marginLeft: '-12@s' },
})
