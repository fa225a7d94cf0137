/*
 * Draws a banner of two lines over a gradient: a title with a close button, and a text with a
 * button that leads to the account section. It keeps no state and doesn't hide itself, so closing
 * it is up to the caller's onPress.
 */
import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { GlyphButton } from '@/components/GlyphButton'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  /**
   * Without a title or a text, the empty Text still takes up the free width, so the button beside
   * it stays at the right edge.
   */
  title?: string
  text?: string
  /** Called by the close button. */
  onPress: () => void
}

/**
 * Listed from end to start, and the gradient runs from left to right, so the end colour is on the
 * left.
 */
const colors = [Colors.instagramGradientEnd, Colors.instagramGradientMiddle, Colors.instagramGradientStart]

/** Invites the user to connect an Instagram business account. */
export const SwitchInstagramBusiness = ({ title, text, onPress }: Props) => (
  <Gradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.box}>
    <View style={styles.line}>
      <Icon name="instagram" size={scale(16)} color={Colors.white} />
      <Text numberOfLines={1} style={[FontStyle.text_medium_14, styles.text]}>
        {title}
      </Text>
      <GlyphButton name="exit" size={scale(12)} color={Colors.white} onPress={onPress} />
    </View>
    <View style={styles.line}>
      <Text numberOfLines={2} style={[FontStyle.text_book_12, styles.text]}>
        {text}
      </Text>
      <CustomButton type="outline-white" text={Strings.label_connect} onPress={() => Router.push('accountSection')} />
    </View>
  </Gradient>
)

/**
 * The height is fixed, so the limits on the lines of text keep long strings from outgrowing the
 * box. The text's flex makes it give way to the button next to it.
 */
const styles = ScaledSheet.create({
  box: { height: '80@s', marginTop: '10@s', justifyContent: 'space-evenly', paddingHorizontal: '16@s' },
  line: { flexDirection: 'row', alignItems: 'center', gap: '10@s' },
  text: { flex: 1, color: Colors.white },
})
