import { Text, View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import type { SocialScoreEntryRecord } from '../records'
import { openNetworkScore } from './openNetworkScore'
import { ProgressCircle } from './ProgressCircle'

interface Props {
  scores: SocialScoreEntryRecord[]
  userId: number
  ownProfile: boolean
  /** Shows a label for each network around the ring. */
  hasLabels: boolean
}

const SIZE = scale(225)
const MARGIN = scale(45)
const LABEL = scale(30)

/** The arcs of the linked networks, clockwise from 12 o'clock. The angles are in half-turns. */
function arcsOf(scores: SocialScoreEntryRecord[]) {
  let end = 0
  return scores
    .filter(({ isLinked }) => isLinked)
    .map((entry) => {
      const start = end
      end += 2 * entry.weight
      return { entry, start, end }
    })
}

/** Outside the ring, next to the middle of the arc's filled part. */
function labelPlace(start: number, end: number, progress: number) {
  const angle = (start + ((end - start) * progress) / 2) * Math.PI
  return {
    left: maxWidthWithPadding / 2 + Math.trunc(scale(135) * Math.sin(angle)) - LABEL / 2,
    top: MARGIN + SIZE / 2 - Math.trunc(scale(135) * Math.cos(angle)) - LABEL / 2,
  }
}

/** Shows the total score, in a ring with an arc for each linked network. */
export function SocialScoreRing({ scores, userId, ownProfile, hasLabels }: Props) {
  const arcs = arcsOf(scores)
  return (
    <View style={styles.band}>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel={arcs.map(({ entry }) => `${entry.socialName} ${entry.value}`).join(', ')}
        style={styles.ring}
      >
        {arcs.map(({ entry, start, end }) => (
          <ProgressCircle
            key={entry.socialFilter}
            size={SIZE}
            strokeWidth={scale(10)}
            colors={entry.colors}
            progress={entry.progress}
            start={start}
            end={end}
            style={styles.arc}
          />
        ))}
      </View>
      <Text style={FontStyle.text_book_64}>{arcs.reduce((total, { entry }) => total + entry.value, 0)}</Text>
      <Text style={[FontStyle.text_book_11, styles.points]}>{Strings.label_social_points.toUpperCase()}</Text>
      {hasLabels &&
        arcs.map(({ entry, start, end }) => (
          <TouchableOpacityDebounced
            key={entry.socialFilter}
            activeOpacity={0.2}
            accessibilityLabel={entry.socialName}
            disabled={!ownProfile}
            style={[styles.label, labelPlace(start, end, entry.progress)]}
            onPress={() => openNetworkScore(userId, entry)}
          >
            <RemoteImage source={{ uri: entry.labelSource }} style={styles.picture} />
          </TouchableOpacityDebounced>
        ))}
    </View>
  )
}

const styles = ScaledSheet.create({
  // Includes the margins, because on Android a label outside its parent can't be pressed.
  band: { height: SIZE + 2 * MARGIN, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', top: MARGIN, width: SIZE, height: SIZE },
  arc: { position: 'absolute', top: 0, left: 0 },
  points: { color: Colors.gray2 },
  label: { position: 'absolute' },
  picture: { width: LABEL, height: LABEL, borderRadius: LABEL / 2 },
})
