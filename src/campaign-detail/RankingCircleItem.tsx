/*
 * Draws one user of a ranking as a round picture with a place badge, two lines of names and a
 * points counter. A tap on the picture opens that user's profile. The signed-in user's own cell is
 * found by comparing ids and gets inverted colours: a coloured block with white text and a white
 * badge.
 */
import { memo } from 'react'
import { Text, View } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { GLOBAL_USER_ID, useGlobals } from '@/core/GlobalState'
import { goToOtherProfile } from '@/navigation/openers'
import { VoteCount } from '@/photos/VoteCount'
import { StarCount } from '@/profiles/StarCount'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { PhotoEntrySize } from '@/theme/sizes'

/**
 * All props are strings, numbers or booleans, so memo's shallow comparison holds even when a
 * reload delivers equal data in new objects. Passing an object or an inline function here would
 * defeat that.
 */
interface Props {
  /** The user's id. */
  id: number
  picture: string
  name: string
  full_name: string
  /** The user's place in the ranking. */
  challengeRanking?: number
  /** The user's points: votes in a challenge, stars elsewhere. */
  challengeStars?: number
  /**
   * Chooses the counter: votes if true, stars if false or missing.
   */
  isChallenge?: boolean
  /** The cell's column. */
  type: 'first' | 'middle' | 'last'
  isFirstRow: boolean
}

/**
 * Used as justifyContent in a cell of fixed height whose main axis is vertical, so 'first' puts
 * the block at the top, 'middle' halfway down and 'last' at the bottom.
 */
const aligned = { first: 'flex-start', middle: 'center', last: 'flex-end' } as const

/** A user in a campaign's ranking. The three columns are at different heights, like steps. */
export const RankingCircleItem = memo(function RankingCircleItem(props: Props) {
  // Missing points count as 0 and are still shown. A missing place has no default, so its badge
  // stays empty.
  const { id, picture, name, full_name, challengeRanking, challengeStars = 0, type, isFirstRow, isChallenge } = props
  const isOwn = useGlobals((get) => get(GLOBAL_USER_ID) === id)
  // False for other users, which React Native ignores in a style array. It comes last in those
  // arrays because later styles win: for the full name it must override the gray.
  const white = isOwn && styles.white
  return (
    <View style={[styles.cell, { justifyContent: aligned[type] }, isFirstRow && styles.firstRow]}>
      <View style={[styles.block, isOwn && styles.own]}>
        <TouchableOpacityDebounced
          accessibilityLabel={name}
          style={styles.picture}
          onPress={() => goToOtherProfile(id)}
        >
          <ImageRounded uri={picture} size={scale(70)} style={styles.border} />
          <View style={[styles.place, isOwn && styles.ownPlace]}>
            <Text style={[FontStyle.text_book_14, styles.white, isOwn && styles.ownPlaceText]}>{challengeRanking}</Text>
          </View>
        </TouchableOpacityDebounced>
        <Text numberOfLines={1} style={[FontStyle.text_medium_14, styles.name, white]}>
          {name}
        </Text>
        <Text numberOfLines={1} style={[FontStyle.text_regular_11, styles.name, styles.fullName, white]}>
          {full_name}
        </Text>
        <View style={isOwn ? styles.ownPoints : styles.points}>
          {isChallenge ? (
            <VoteCount amount={challengeStars} bigger={isOwn} isWhite={isOwn} textStyle={white} />
          ) : (
            <StarCount amount={challengeStars} bigger whiteStar={isOwn} textStyle={white} />
          )}
        </View>
      </View>
    </View>
  )
})

/**
 * The cell takes its width from PhotoEntrySize, the same constant the photo grid uses, so both
 * tabs fit three columns. The fixed cell height is what leaves room for the steps.
 */
const styles = ScaledSheet.create({
  cell: { width: PhotoEntrySize, height: '185@s', paddingHorizontal: '10@s', alignItems: 'center' },
  firstRow: { marginTop: '15@s' },
  block: { maxWidth: '100%', padding: '3@s', borderRadius: 2, alignItems: 'center' },
  own: { backgroundColor: Colors.quelvorStart },
  picture: { width: '75@s', height: '75@s', marginBottom: '5@s', alignItems: 'center', justifyContent: 'center' },
  border: { borderWidth: '1.5@s', borderColor: Colors.gray6 },
  place: {
    position: 'absolute',
    top: '5@s',
    left: '5@s',
    minWidth: '18@s',
    height: '18@s',
    paddingHorizontal: '5@s',
    borderRadius: '9@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.quelvorStart,
  },
  ownPlace: { backgroundColor: Colors.white },
  ownPlaceText: { color: Colors.quelvorStart },
  name: { textAlign: 'center' },
  fullName: { color: Colors.gray3 },
  white: { color: Colors.white },
  points: { marginTop: '5@s' },
  ownPoints: { marginTop: '2@s' },
})
