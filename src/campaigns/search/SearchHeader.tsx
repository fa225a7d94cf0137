import { PureComponent } from 'react'
import { View } from 'react-native'
import { CustomTextInput } from '@/components/CustomTextInput'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { PaddingFromTop } from '@/core/AppConstants'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { spokenGlyph } from '@/theme/spokenGlyph'

interface Props {
  placeholder?: string
  text: string
  loading: boolean
  onChangeText: (text: string) => void
  onBack: () => void
}

/** The field of a search screen, with the button that leaves it. The keyboard comes by itself. */
export class SearchHeader extends PureComponent<Props> {
  private field: CustomTextInput | null = null
  private timer: ReturnType<typeof setTimeout> | undefined

  componentDidMount() {
    this.timer = setTimeout(() => this.field?.handleFocus(), 100) // the scene is still on its way in
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private keepField = (field: CustomTextInput | null) => {
    this.field = field
  }

  render() {
    const { placeholder, text, loading, onChangeText, onBack } = this.props
    return (
      <View style={styles.bar}>
        <TouchableOpacityDebounced accessibilityLabel={spokenGlyph('back')} hitSlop={10} onPress={onBack}>
          <Icon name="back" size={scale(25)} color={Colors.black} />
        </TouchableOpacityDebounced>
        <CustomTextInput
          ref={this.keepField}
          placeholder={placeholder}
          hasClearButton
          loading={loading}
          onChangeText={onChangeText}
          style={styles.field}
          inputStyle={[FontStyle.text_regular_14_lh20, styles.input]}
        >
          {text}
        </CustomTextInput>
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    height: PaddingFromTop + scale(45),
    paddingLeft: '16@s',
    paddingBottom: '8@s',
    borderBottomWidth: '2@s',
    borderBottomColor: Colors.gray7,
    backgroundColor: Colors.white,
  },
  field: { flex: 1, marginLeft: '8@s' },
  // The margin brings the low field level with its clear button.
  input: { height: '25@s', marginTop: '22.5@s', paddingHorizontal: '10@s', borderWidth: 0 },
})
