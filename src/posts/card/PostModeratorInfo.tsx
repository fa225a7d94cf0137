import { Text, View } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  name: string
  picture: string | null
}

/** The moderator who published a post, shown on top of its card. */
export const PostModeratorInfo = ({ name, picture }: Props) => (
  <View style={styles.strip}>
    <Text style={[FontStyle.text_regular_13, styles.text, styles.label]}>{Strings.label_moderated_from}</Text>
    <ImageRounded uri={picture} size={scale(18)} style={styles.picture} />
    <Text numberOfLines={1} style={[FontStyle.text_medium_13, styles.text, styles.name]}>
      {name}
    </Text>
    <Icon name="shield" size={scale(15)} color={Colors.white} />
  </View>
)

const styles = ScaledSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: '5@s',
    paddingHorizontal: '16@s',
    paddingTop: '4@s',
    // The card below covers 5 of it.
    paddingBottom: '9@s',
    marginBottom: '-5@s',
    borderTopLeftRadius: '5@s',
    borderTopRightRadius: '5@s',
    backgroundColor: Colors.quelvorStart,
  },
  text: { color: Colors.white },
  label: { flexShrink: 0 },
  name: { flexShrink: 1 },
  picture: { borderWidth: '1@s', borderColor: Colors.white },
})
