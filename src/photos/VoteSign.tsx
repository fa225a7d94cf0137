import { StyleSheet, Text, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { VOTE_SIZE } from '@/theme/sizes'

/** "+1", shown for a moment after a vote. */
export const VoteSign = () => (
  <View aria-hidden style={styles.sign}>
    <Icon name="vote" size={VOTE_SIZE} color={Colors.quelvorStart} style={styles.glyph} />
    <Text style={[FontStyle.text_medium_21, styles.text]}>
      +<Text style={[FontStyle.text_medium_27, styles.text]}>1</Text>
    </Text>
  </View>
)

const styles = StyleSheet.create({
  sign: { width: VOTE_SIZE, height: VOTE_SIZE, alignItems: 'center', justifyContent: 'center' },
  glyph: { position: 'absolute' },
  text: { color: Colors.white },
})
