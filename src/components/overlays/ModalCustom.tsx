import { createRef, PureComponent, type ReactNode } from 'react'
import { Pressable, ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native'
import type { PlaceHit } from '@/api/places'
import { CheckRing } from '@/components/CheckRing'
import { CustomButton } from '@/components/CustomButton'
import { CustomButtonStyle } from '@/components/CustomButtonStyle'
import { CustomTextInput } from '@/components/CustomTextInput'
import { RadioButtons } from '@/components/RadioButtons'
import { Strings } from '@/core/Strings'
import type { SceneProps } from '@/navigation/SceneRoute'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, verticalScale } from '@/theme/scale'
import { RadioButtonStyle } from '@/theme/sheets/RadioButtonStyle'
import { CitySearch, type CitySelection } from './CitySearch'
import { Sheet, type SheetHandle } from './Sheet'

export interface ModalCustomElement {
  label: string
  value: unknown
  /** Check-box lists only. */
  selected?: boolean
  /** "None of these": selected only alone. */
  unSelectAll?: boolean
}

export interface ModalCustomOptions {
  template?: 'TEXT_INPUT' | 'RADIO_INPUT' | 'CHECKBOX_INPUT' | 'CUSTOM_TEMPLATE'
  /** Also the text field's label. */
  title?: string
  elementList?: ModalCustomElement[]
  checkedRadio?: unknown
  textInput?: string
  /** The text is a city, chosen from a search. */
  citySearch?: boolean
  /** Gets the sheet's scene. */
  customContent?: (scene: SceneProps['scene']) => ReactNode
  /** It reaches the sheet's edges. */
  isEdgeToEdge?: boolean
  /**
   * Before the sheet leaves, with the chosen value, the whole list with its `selected` flags, the text or the city
   * ({ city, address_json }); null for own content.
   */
  // biome-ignore lint/suspicious/noExplicitAny: what comes depends on the template
  onConfirmButton?: (answer: any) => void
  /** There unless false. */
  displayButton?: boolean
  noHeader?: boolean
  closeOnPressOutside?: boolean
  /** From the bottom edge; without it the sheet ends below the status bar. */
  height?: number
  /** Of the backdrop. */
  mainContainerStyle?: StyleProp<ViewStyle>
  /** Of the sheet. */
  containerStyle?: StyleProp<ViewStyle>
}

interface State {
  radio: unknown
  elements: ModalCustomElement[]
  text: string | null
  city: { city: string; address_json: PlaceHit } | null
  keyboardShown: boolean
}

/** The list after a press on one of its elements. */
function toggle(elements: ModalCustomElement[], pressed: ModalCustomElement) {
  return elements.map((element) => {
    if (element === pressed) return { ...element, selected: !element.selected }
    return pressed.unSelectAll || element.unSelectAll ? { ...element, selected: false } : element
  })
}

/** A sheet that asks for one answer, or shows what its caller draws. */
export class ModalCustom extends PureComponent<ModalCustomOptions & SceneProps, State> {
  private options: ModalCustomOptions = this.props
  state: State = {
    radio: this.options.checkedRadio ?? null,
    elements: (this.options.elementList ?? []).map((element) => ({ ...element })),
    text: this.options.textInput ?? null,
    city: null,
    keyboardShown: false,
  }
  private sheet = createRef<SheetHandle>()
  private unsubscribe: (() => void) | null = null

  componentDidMount() {
    this.unsubscribe = keyboard.subscribe(
      () => this.setState({ keyboardShown: true }),
      () => this.setState({ keyboardShown: false }),
    )
  }

  componentWillUnmount() {
    this.unsubscribe?.()
  }

  private get answer(): unknown {
    const { radio, elements, text, city } = this.state
    if (this.options.template === 'RADIO_INPUT') return radio
    if (this.options.template === 'CHECKBOX_INPUT') return elements
    if (this.options.template === 'TEXT_INPUT') return city ?? text
    return null
  }

  private get canConfirm() {
    const { radio, elements, text, city } = this.state
    const hasSelected = elements.some(({ selected }) => selected)
    if (this.options.template === 'TEXT_INPUT') return this.options.citySearch ? !!city : !!text
    if (this.options.template === 'CHECKBOX_INPUT') return hasSelected
    return (radio !== null && radio !== '') || hasSelected
  }

  private confirm = () => this.sheet.current?.close(() => this.options.onConfirmButton?.(this.answer))

  private chooseCity = ({ city, cityJson }: CitySelection) => this.setState({ city: { city, address_json: cityJson } })

  private renderBody() {
    const { template, title, citySearch, textInput, customContent } = this.options
    const { elements, radio } = this.state
    if (template === 'CUSTOM_TEMPLATE') return customContent?.(this.props.scene)
    if (template === 'RADIO_INPUT') {
      return (
        <RadioButtons
          elementList={[elements]}
          checkedRadio={radio}
          onRadioButtonChange={(value) => this.setState({ radio: value })}
        />
      )
    }
    if (template === 'CHECKBOX_INPUT') {
      return elements.map((element) => (
        <Pressable
          key={String(element.value)}
          accessibilityRole="checkbox"
          aria-checked={!!element.selected}
          style={({ pressed }) => [RadioButtonStyle.containerRule, pressed && styles.pressed]}
          onPress={() => this.setState({ elements: toggle(elements, element) })}
        >
          <CheckRing checked={!!element.selected} />
          <Text style={[FontStyle.text_normal_14_ls16, RadioButtonStyle.textRule]}>{element.label}</Text>
        </Pressable>
      ))
    }
    if (template !== 'TEXT_INPUT') return null
    if (citySearch) return <CitySearch city={textInput} onSelected={this.chooseCity} />
    return (
      <CustomTextInput
        placeholder={title}
        placeholderHoverInput
        placeholderHoverInputEmptyColor={Colors.paleGray}
        defaultValue={textInput}
        autoCorrect={false}
        autoCapitalize="none"
        hasClearButton
        editable
        rightIcon={<Icon name="up" size={verticalScale(18)} color={Colors.gray3} style={styles.down} />}
        onChangeText={(text) => this.setState({ text })}
      />
    )
  }

  render() {
    const { title, noHeader, closeOnPressOutside, height, mainContainerStyle, containerStyle } = this.options
    const { displayButton = true, template, citySearch, isEdgeToEdge } = this.options
    const body = this.renderBody()
    return (
      <Sheet
        ref={this.sheet}
        scene={this.props.scene}
        title={title}
        noHeader={noHeader}
        closeOnPressOutside={closeOnPressOutside}
        height={height}
        backdropStyle={mainContainerStyle}
        style={containerStyle}
      >
        {template === 'TEXT_INPUT' && citySearch ? (
          <View style={[styles.body, styles.content]}>{body}</View> // scrolls its hits itself
        ) : (
          <ScrollView
            style={styles.body}
            contentContainerStyle={isEdgeToEdge ? styles.whole : styles.content}
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
          >
            {body}
          </ScrollView>
        )}
        {displayButton && !this.state.keyboardShown && (
          <View style={styles.footer}>
            <CustomButton
              type="red-button"
              text={Strings.label_confirm}
              buttonStyle={styles.button}
              textStyle={buttonText}
              disabled={!this.canConfirm}
              disabledStyle={CustomButtonStyle.redButtonDisabled}
              disabledTextStyle={buttonText}
              onPress={this.confirm}
            />
          </View>
        )}
      </Sheet>
    )
  }
}

const buttonText = [FontStyle.text_book_14, CustomButtonStyle.whiteText]

const styles = ScaledSheet.create({
  body: { flex: 1 },
  whole: { flexGrow: 1 },
  content: { flexGrow: 1, paddingHorizontal: '16@s', paddingBottom: '30@s' },
  pressed: { opacity: 0.9 },
  down: { position: 'absolute', right: '20@s', top: '16@s', transform: [{ rotate: '180deg' }] },
  footer: { alignItems: 'center', marginBottom: '30@s' },
  button: { backgroundColor: Colors.blue },
})
