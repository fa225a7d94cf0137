import { type ReactNode, useRef, useState } from 'react'
import { Pressable, ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native'
import type { PlaceHit } from '@/api/places'
import { CheckRing } from '@/components/CheckRing'
import { CustomButton } from '@/components/CustomButton'
import { CustomButtonStyle } from '@/components/CustomButtonStyle'
import { CustomTextInput } from '@/components/CustomTextInput'
import { RadioButtons } from '@/components/RadioButtons'
import { Strings } from '@/core/Strings'
import { useIsKeyboardUp } from '@/core/useIsKeyboardUp'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, verticalScale } from '@/theme/scale'
import { RadioButtonStyle } from '@/theme/sheets/RadioButtonStyle'
import { CitySearch } from './CitySearch'
import { Sheet, type SheetHandle } from './Sheet'

export interface ModalCustomElement {
  label: string
  value: unknown
  /** Only for check boxes. */
  selected?: boolean
  /** For "none of these": can't be selected together with others. */
  unSelectAll?: boolean
}

export interface ModalCustomOptions {
  template?: 'TEXT_INPUT' | 'RADIO_INPUT' | 'CHECKBOX_INPUT' | 'CUSTOM_TEMPLATE'
  /** Also the text field's label. */
  title?: string
  elementList?: ModalCustomElement[]
  checkedRadio?: unknown
  textInput?: string
  /** The user searches for a city instead of writing a text. */
  citySearch?: boolean
  /** Called with the sheet's scene. */
  customContent?: (scene: SceneProps['scene']) => ReactNode
  /** The custom content has no padding. */
  isEdgeToEdge?: boolean
  /**
   * Called before the sheet closes. Depending on the template, the answer is the chosen value, the whole list with its
   * `selected` flags, the text or city ({ city, address_json }), or null for custom content.
   */
  // biome-ignore lint/suspicious/noExplicitAny: its type depends on the template
  onConfirmButton?: (answer: any) => void
  /** Shows the confirm button. Default: true. */
  displayButton?: boolean
  noHeader?: boolean
  closeOnPressOutside?: boolean
  /** Default: the sheet reaches up to the status bar. */
  height?: number
  /** Style of the backdrop. */
  mainContainerStyle?: StyleProp<ViewStyle>
  /** Style of the sheet. */
  containerStyle?: StyleProp<ViewStyle>
}

/** Returns the list as it is after a press on one of its elements. */
function toggle(elements: ModalCustomElement[], pressed: ModalCustomElement) {
  return elements.map((element) => {
    if (element === pressed) return { ...element, selected: !element.selected }
    return pressed.unSelectAll || element.unSelectAll ? { ...element, selected: false } : element
  })
}

function CheckBoxes({
  elements,
  onChange,
}: {
  elements: ModalCustomElement[]
  onChange: (elements: ModalCustomElement[]) => void
}) {
  return elements.map((element) => (
    <Pressable
      key={String(element.value)}
      accessibilityRole="checkbox"
      aria-checked={!!element.selected}
      style={({ pressed }) => [RadioButtonStyle.containerRule, pressed && styles.pressed]}
      onPress={() => onChange(toggle(elements, element))}
    >
      <CheckRing checked={!!element.selected} />
      <Text style={[FontStyle.text_normal_14_ls16, RadioButtonStyle.textRule]}>{element.label}</Text>
    </Pressable>
  ))
}

/** A sheet that asks the user one question, or shows custom content. */
export function ModalCustom({
  scene,
  template = 'CUSTOM_TEMPLATE',
  title,
  elementList,
  checkedRadio,
  textInput,
  citySearch,
  customContent,
  isEdgeToEdge,
  onConfirmButton,
  displayButton = true,
  noHeader,
  closeOnPressOutside,
  height,
  mainContainerStyle,
  containerStyle,
}: ModalCustomOptions & SceneProps) {
  const [radio, setRadio] = useState<unknown>(checkedRadio ?? null)
  const [elements, setElements] = useState(elementList ?? [])
  const [text, setText] = useState(textInput ?? null)
  const [city, setCity] = useState<{ city: string; address_json: PlaceHit } | null>(null)
  const isKeyboardUp = useIsKeyboardUp()
  const sheet = useRef<SheetHandle>(null)

  const answers = { RADIO_INPUT: radio, CHECKBOX_INPUT: elements, TEXT_INPUT: city ?? text, CUSTOM_TEMPLATE: null }
  const isAnswered =
    template === 'TEXT_INPUT'
      ? !!(citySearch ? city : text)
      : (radio !== null && radio !== '') || elements.some(({ selected }) => selected)

  return (
    <Sheet
      ref={sheet}
      scene={scene}
      title={title}
      noHeader={noHeader}
      closeOnPressOutside={closeOnPressOutside}
      height={height}
      backdropStyle={mainContainerStyle}
      style={containerStyle}
    >
      {template === 'TEXT_INPUT' && citySearch ? (
        // No `ScrollView`: `CitySearch` scrolls its results itself.
        <View style={[styles.body, styles.content]}>
          <CitySearch
            city={textInput}
            onSelected={({ city: name, cityJson }) => setCity({ city: name, address_json: cityJson })}
          />
        </View>
      ) : (
        <ScrollView
          style={styles.body}
          contentContainerStyle={isEdgeToEdge ? styles.whole : styles.content}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          {template === 'CUSTOM_TEMPLATE' && customContent?.(scene)}
          {template === 'RADIO_INPUT' && (
            <RadioButtons elementList={[elements]} checkedRadio={radio} onRadioButtonChange={setRadio} />
          )}
          {template === 'CHECKBOX_INPUT' && <CheckBoxes elements={elements} onChange={setElements} />}
          {template === 'TEXT_INPUT' && (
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
              onChangeText={setText}
            />
          )}
        </ScrollView>
      )}
      {displayButton && !isKeyboardUp && (
        <View style={styles.footer}>
          <CustomButton
            type="red-button"
            text={Strings.label_confirm}
            buttonStyle={styles.button}
            textStyle={buttonText}
            disabled={!isAnswered}
            disabledStyle={CustomButtonStyle.redButtonDisabled}
            disabledTextStyle={buttonText}
            onPress={() => sheet.current?.close(() => onConfirmButton?.(answers[template]))}
          />
        </View>
      )}
    </Sheet>
  )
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
