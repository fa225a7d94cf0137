import { ScrollView, Text, View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { TouchableWithoutFeedbackDebounced } from '@/components/TouchableWithoutFeedbackDebounced'
import { analyticsLogEvent } from '@/core/analytics'
import { showMessage } from '@/navigation/message'
import { Grayscale } from '@/platform/Grayscale'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { UserProfileStyle as looks } from '@/theme/sheets/UserProfileStyle'
import type { TrophyRecord } from '../records'

/** A trophy's picture, grey and faded until the user has won it. */
const Picture = ({ trophy: { image, unlocked }, inPopup }: { trophy: TrophyRecord; inPopup?: boolean }) => (
  <Grayscale enabled={!unlocked}>
    <ImagePH
      source={{ uri: image }}
      resizeMode="contain"
      style={[inPopup ? styles.large : styles.picture, !unlocked && styles.faded]}
    />
  </Grayscale>
)

function openTrophy(trophy: TrophyRecord) {
  analyticsLogEvent('badge_popup_opened')
  showMessage({
    imageComponent: <Picture trophy={trophy} inPopup />,
    title: trophy.name,
    message: trophy.description,
  })
}

/** All trophies, including those that the user hasn't won yet. */
export const TrophyDetail = ({ trophies }: { trophies: TrophyRecord[] }) => (
  <ScrollView contentContainerStyle={styles.list}>
    {trophies.map((trophy) => (
      <TouchableWithoutFeedbackDebounced key={trophy.id} onPress={() => openTrophy(trophy)}>
        <View style={[styles.row, !trophy.unlocked && styles.locked]}>
          <Picture trophy={trophy} />
          <View style={styles.texts}>
            <Text
              numberOfLines={1}
              style={[FontStyle.text_medium_14, { color: trophy.unlocked ? Colors.blue : Colors.gray2 }]}
            >
              {trophy.name}
            </Text>
            <Text numberOfLines={1} style={[FontStyle.text_regular_12, looks.detailsTrophiesDescriptionText]}>
              {trophy.description}
            </Text>
          </View>
        </View>
      </TouchableWithoutFeedbackDebounced>
    ))}
  </ScrollView>
)

const styles = ScaledSheet.create({
  list: { paddingBottom: 50 },
  row: { height: 94, flexDirection: 'row', alignItems: 'center', gap: '14@s', paddingHorizontal: '16@s' },
  locked: { backgroundColor: Colors.gray8 },
  faded: { opacity: 0.5 },
  picture: { width: 70, height: 70 },
  large: { width: '80@vs', height: '80@vs' },
  texts: { flex: 1 },
})
