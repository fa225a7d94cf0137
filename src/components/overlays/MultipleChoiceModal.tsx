import { useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { type Choice, requestChoices } from '@/api/multipleChoices'
import { CustomButton, type CustomButtonProps } from '@/components/CustomButton'
import { CustomButtonStyle } from '@/components/CustomButtonStyle'
import { LoadFailed } from '@/components/LoadFailed'
import { RadioButtons } from '@/components/RadioButtons'
import { Strings } from '@/core/Strings'
import { useLoaded } from '@/core/useLoaded'
import { showRefusal, whileHere } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { StockIcon } from '@/theme/Icon'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale } from '@/theme/scale'
import { Sheet } from './Sheet'

export interface MultipleChoiceButton {
  text: string
  type?: CustomButtonProps['type']
  /** Called with the chosen value. The sheet thanks the user at once, even if the request then fails. */
  onPress: (value: Choice['value']) => void
}

export interface MultipleChoiceModalOptions {
  /** The service's name for the list of choices, such as "multiple_report_comment". */
  template: string
  buttons?: MultipleChoiceButton[]
}

function Thanks() {
  return (
    <View style={styles.thanks}>
      <View style={styles.disc}>
        <StockIcon name="check" size={scale(20)} color={Colors.white} />
      </View>
      <Text style={[FontStyle.text_book_17, styles.thanksText]}>{Strings.label_thanks_for_comment_feedback}</Text>
      <Text style={[FontStyle.text_normal_14_l18, styles.thanksText, styles.thanksDetail]}>
        {Strings.label_thanks_for_comment_report_feedback}
      </Text>
    </View>
  )
}

/** Asks the user for a reason, from a list that the service provides. */
export function MultipleChoiceModal({ scene, template, buttons = [] }: MultipleChoiceModalOptions & SceneProps) {
  const {
    value: list,
    failure,
    load,
  } = useLoaded(
    () => requestChoices(template),
    () => whileHere(showRefusal),
  )
  const [chosen, setChosen] = useState<Choice['value'] | null>(null)
  const [isThanked, setIsThanked] = useState(false)

  const press = ({ onPress }: MultipleChoiceButton) => {
    if (chosen === null) return
    onPress(chosen)
    setIsThanked(true)
  }

  return (
    <Sheet scene={scene} title={list?.title}>
      {!list ? (
        failure ? (
          <LoadFailed onRetry={load} />
        ) : (
          <Spinner />
        )
      ) : (
        <>
          <ScrollView style={styles.body} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
            {isThanked && <Thanks />}
            {!isThanked && list.choices.length > 0 && (
              <>
                <Text style={[FontStyle.text_book_17, styles.subtitle]}>{list.subtitle}</Text>
                <RadioButtons elementList={[list.choices]} checkedRadio={chosen} onRadioButtonChange={setChosen} />
              </>
            )}
          </ScrollView>
          {!isThanked && buttons.length > 0 && (
            <View style={styles.footer}>
              {buttons.map((button) => (
                <CustomButton
                  key={button.text}
                  type={button.type}
                  text={button.text}
                  buttonStyle={styles.button}
                  textStyle={buttonText}
                  disabled={chosen === null}
                  disabledStyle={[CustomButtonStyle.redButtonDisabled, styles.button]}
                  disabledTextStyle={buttonText}
                  onPress={() => press(button)}
                />
              ))}
            </View>
          )}
        </>
      )}
    </Sheet>
  )
}

const buttonText = [FontStyle.text_book_13, CustomButtonStyle.whiteText]

const styles = ScaledSheet.create({
  body: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: '16@s', paddingBottom: '30@s' },
  subtitle: { marginVertical: '10@s', textAlign: 'center' },
  footer: { alignItems: 'center', gap: '10@s', marginBottom: '30@s' },
  button: { width: '150@s' },
  thanks: { flex: 1, alignItems: 'center' },
  disc: {
    width: '60@s',
    height: '60@s',
    borderRadius: '30@s',
    marginVertical: '20@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.green2,
  },
  thanksText: { marginVertical: '5@s', textAlign: 'center' },
  thanksDetail: { color: Colors.gray11 },
})
