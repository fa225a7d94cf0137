/*
 * Draws a full-width row that leads to a campaign's forum, with a line about unread posts under
 * the title when there are some. It holds no state: the count and the tap handler both come from
 * the parent.
 */
import { View } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Container, TextBook15, TextRegular13 } from '@/components/typography'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  /** Unread posts. */
  postsNumber?: number
  onPress: () => void
}

/**
 * A missing count becomes 0, and 0 hides the whole news line, dot included. A count of 1 takes the
 * singular text and 5 the plural one, with the number filled in by formatString.
 */
export const JoinForumButton = ({ postsNumber = 0, onPress }: Props) => (
  <Container>
    <TouchableOpacityDebounced activeOpacity={0.6} style={styles.row} onPress={onPress}>
      <Icon name="chat2" size={scale(20)} color={Colors.black} style={styles.glyph} />
      <View>
        <TextBook15 colorText={Colors.black}>{Strings.label_join_forum}</TextBook15>
        {postsNumber > 0 && (
          <View style={styles.news}>
            <View style={styles.dot} />
            <TextRegular13 colorText={Colors.gray2}>
              {Strings.formatString(
                postsNumber > 1 ? Strings.label_new_posts_to_read : Strings.label_new_posts_to_read_one,
                postsNumber,
              )}
            </TextRegular13>
          </View>
        )}
      </View>
      <Icon name="arrow-right2" size={scale(20)} color={Colors.black} style={styles.arrow} />
    </TouchableOpacityDebounced>
  </Container>
)

/**
 * The row's height is fixed, so it doesn't grow when the news line appears. The arrow's automatic
 * left margin pushes it to the right edge.
 */
const styles = ScaledSheet.create({
  row: {
    height: '52@s',
    marginTop: '16@s',
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: '1@s',
    borderBottomWidth: '1@s',
    borderColor: Colors.gray6,
  },
  glyph: { marginRight: '5@s' },
  news: { flexDirection: 'row', alignItems: 'flex-end' },
  dot: {
    width: '8@s',
    height: '8@s',
    borderRadius: '4@s',
    marginRight: '3@s',
    marginBottom: '3@s',
    backgroundColor: Colors.quelvorStart,
  },
  arrow: { marginLeft: 'auto' },
})
