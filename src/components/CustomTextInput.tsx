import { PureComponent, type ReactElement } from 'react'
import {
  type LayoutChangeEvent,
  type StyleProp,
  Text,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import type { GlyphName } from '@/theme/Icon'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale, verticalScale } from '@/theme/scale'
import { CustomTextInputStyle as looks } from './CustomTextInputStyle'
import { GlyphButton } from './GlyphButton'

type Handed =
  | 'keyboardType'
  | 'autoCorrect'
  | 'autoCapitalize'
  | 'editable'
  | 'onTouchStart'
  | 'textContentType'
  | 'maxLength'
  | 'pointerEvents'
  | 'returnKeyType'
  | 'onSubmitEditing'
  | 'testID'
  | 'accessibilityLabel'

export interface CustomTextInputProps extends Pick<TextInputProps, Handed> {
  placeholder?: string
  /** The label above the field: the placeholder, or a text of its own. */
  placeholderHoverInput?: boolean | string
  placeholderHoverInputEmptyColor?: string
  /** The first text; a new one replaces what stands in the field. */
  defaultValue?: string
  /** Shown in place of the field's own text, by a caller that keeps it. */
  children?: string | null
  onChangeText?: (text: string) => void
  onFocus?: () => void
  onBlur?: () => void
  hasClearButton?: boolean
  secureTextEntry?: boolean
  loading?: boolean
  rightIcon?: GlyphName | ReactElement
  rightIconCallback?: () => void
  /** Seconds left, shown at the right. */
  timer?: number
  helpText?: string
  helpLevel?: string
  hasError?: boolean
  /** Grows with its lines. */
  isTextarea?: boolean
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
  onLayout?: (event: LayoutChangeEvent) => void
  autoCompleteType?: TextInputProps['autoComplete']
  contextMenuHidden?: boolean
}

const helpColors: Record<string, string> = { error: Colors.red, warning: Colors.orange4 }

interface State {
  value: string
  focused: boolean
  passwordVisible: boolean
  inputHeight: number
}

export class CustomTextInput extends PureComponent<CustomTextInputProps, State> {
  state: State = { value: this.props.defaultValue ?? '', focused: false, passwordVisible: false, inputHeight: 0 }
  private input: TextInputInstance | null = null

  componentDidUpdate(before: CustomTextInputProps) {
    const { defaultValue } = this.props
    if (defaultValue !== before.defaultValue) this.setState({ value: defaultValue ?? '' })
  }

  handleFocus = () => this.input?.focus()

  private change = (value: string) => {
    this.setState({ value })
    this.props.onChangeText?.(value)
  }

  private focus = () => {
    this.setState({ focused: true })
    this.props.onFocus?.()
  }

  private blur = () => {
    this.setState({ focused: false })
    this.props.onBlur?.()
  }

  private keepInput = (input: TextInputInstance | null) => {
    this.input = input
  }

  private renderRightControl() {
    const { loading, secureTextEntry, hasClearButton, rightIcon, rightIconCallback, timer } = this.props
    const { value, focused, passwordVisible } = this.state
    const hasText = !!(value || this.props.children)
    const glyph = (name: GlyphName, onPress?: () => void, size = verticalScale(18)) => (
      <GlyphButton
        name={name}
        label={name === 'exit' ? Strings.label_clear : undefined}
        size={size}
        color={Colors.gray3}
        hitSlop={scale(8)}
        style={styles.glyph}
        onPress={onPress}
      />
    )
    if (loading) return <Spinner size="small" color={Colors.gray2} style={styles.spinner} />
    if (secureTextEntry) {
      return glyph(passwordVisible ? 'visible' : 'invisible', () =>
        this.setState({ passwordVisible: !passwordVisible }),
      )
    }
    if (hasClearButton && hasText && focused) return glyph('exit', () => this.change(''), scale(15))
    if ((hasClearButton && hasText) || !rightIcon) {
      return timer === undefined ? null : (
        <Text style={[FontStyle.text_regular_12, looks.rightTimerStyle]}>{`${timer} sec`}</Text>
      )
    }
    return typeof rightIcon === 'string' ? glyph(rightIcon, rightIconCallback) : rightIcon
  }

  render() {
    const { placeholder, placeholderHoverInput, isTextarea, helpText, helpLevel, hasError, children, ...props } =
      this.props
    const { value, passwordVisible, inputHeight } = this.state
    const text = children || value
    const mayHaveControl = props.loading || props.secureTextEntry || props.hasClearButton || props.rightIcon
    const control = this.renderRightControl()
    const height = text ? Math.max(scale(50), inputHeight) : scale(50) // a browser reports no smaller text
    const emptyLabelColor = props.placeholderHoverInputEmptyColor ?? Colors.black
    return (
      <View style={props.style} onLayout={props.onLayout}>
        {!!placeholderHoverInput && (
          <Text style={[FontStyle.text_regular_12, styles.label, { color: text ? Colors.gray3 : emptyLabelColor }]}>
            {placeholderHoverInput === true ? placeholder : placeholderHoverInput}
          </Text>
        )}
        <View style={[styles.row, props.containerStyle]}>
          <TextInput
            ref={this.keepInput}
            testID={props.testID}
            accessibilityLabel={props.accessibilityLabel ?? placeholder}
            value={text}
            placeholder={placeholder}
            placeholderTextColor={Colors.gray3}
            multiline={isTextarea}
            secureTextEntry={props.secureTextEntry && !passwordVisible}
            onChangeText={this.change}
            onFocus={this.focus}
            onBlur={this.blur}
            onContentSizeChange={
              isTextarea
                ? ({ nativeEvent }) => this.setState({ inputHeight: nativeEvent.contentSize.height })
                : undefined
            }
            autoComplete={props.autoCompleteType ?? 'off'}
            contextMenuHidden={props.contextMenuHidden ?? false}
            keyboardType={props.keyboardType}
            autoCorrect={props.autoCorrect}
            autoCapitalize={props.autoCapitalize}
            editable={props.editable}
            onTouchStart={props.onTouchStart}
            textContentType={props.textContentType}
            maxLength={props.maxLength}
            pointerEvents={props.pointerEvents}
            returnKeyType={props.returnKeyType}
            onSubmitEditing={props.onSubmitEditing}
            style={[
              looks.inputStyle,
              hasError && styles.wrong,
              { height, flexBasis: 'auto' }, // a browser would take the text's height
              isTextarea && styles.textarea,
              !!mayHaveControl && styles.withControl,
              !!placeholderHoverInput && styles.underLabel,
              props.inputStyle,
            ]}
          />
          {control && control !== props.rightIcon ? (
            <View
              pointerEvents="box-none"
              style={[looks.rightIconStyle, !!placeholderHoverInput && looks.rightIconStylePlaceHolderHoverInput]}
            >
              {control}
            </View>
          ) : (
            control // a caller's own element places itself
          )}
        </View>
        {!!helpText && (
          <Text
            style={[
              FontStyle.text_regular_12,
              looks.inputHelpStyle,
              { color: helpColors[helpLevel ?? ''] ?? Colors.gray2 },
            ]}
          >
            {helpText}
          </Text>
        )}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  label: { paddingHorizontal: '20@s', marginTop: '10@s', marginBottom: '3@s' },
  row: { flexGrow: 1, alignItems: 'center' },
  wrong: { borderColor: Colors.red },
  textarea: { paddingVertical: '16.5@s' },
  withControl: { paddingRight: '50@s' },
  underLabel: { marginTop: 0 },
  glyph: { flex: 1, alignSelf: 'stretch', alignItems: 'flex-end', justifyContent: 'center' },
  spinner: { flex: 0 },
})
