import { PureComponent } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { type Choice, type MultipleChoiceList, requestChoices } from '@/api/multipleChoices'
import { CustomButton, type CustomButtonProps } from '@/components/CustomButton'
import { CustomButtonStyle } from '@/components/CustomButtonStyle'
import { RadioButtons } from '@/components/RadioButtons'
import { Strings } from '@/core/Strings'
import { showMessage } from '@/navigation/message'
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
  /** Receives the chosen value; the sheet then thanks the user, whatever becomes of it. */
  onPress: (value: Choice['value']) => void
}

export interface MultipleChoiceModalOptions {
  /** Names the service's list of choices: "multiple_report_comment" … */
  template: string
  buttons?: MultipleChoiceButton[]
}

interface State extends MultipleChoiceList {
  chosen: Choice['value'] | null
  loading: boolean
  thanked: boolean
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

/** Asks for one reason out of a list that the service keeps. */
export class MultipleChoiceModal extends PureComponent<MultipleChoiceModalOptions & SceneProps, State> {
  state: State = { title: '', subtitle: '', choices: [], chosen: null, loading: true, thanked: false }
  private gone = false

  componentDidMount() {
    this.load()
  }

  componentWillUnmount() {
    this.gone = true
  }

  private async load() {
    try {
      const list = await requestChoices(this.props.template)
      if (!this.gone) this.setState({ ...list, loading: false })
    } catch {
      if (this.gone) return
      this.setState({ loading: false })
      showMessage({ title: Strings.message_error_title, message: Strings.message_general_error })
    }
  }

  private press({ onPress }: MultipleChoiceButton) {
    const { chosen } = this.state
    if (chosen === null) return
    onPress(chosen)
    this.setState({ thanked: true })
  }

  private renderBody() {
    const { subtitle, choices, chosen, thanked } = this.state
    if (thanked) return <Thanks />
    if (!choices.length) return null
    return (
      <>
        <Text style={[FontStyle.text_book_17, styles.subtitle]}>{subtitle}</Text>
        <RadioButtons
          elementList={[choices]}
          checkedRadio={chosen}
          onRadioButtonChange={(value) => this.setState({ chosen: value })}
        />
      </>
    )
  }

  render() {
    const { scene, buttons = [] } = this.props
    const { title, chosen, loading, thanked } = this.state
    return (
      <Sheet scene={scene} title={title}>
        {loading ? (
          <Spinner />
        ) : (
          <>
            <ScrollView style={styles.body} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
              {this.renderBody()}
            </ScrollView>
            {!thanked && buttons.length > 0 && (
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
                    onPress={() => this.press(button)}
                  />
                ))}
              </View>
            )}
          </>
        )}
      </Sheet>
    )
  }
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
