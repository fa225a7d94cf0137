import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { TouchableWithoutFeedbackDebounced } from '@/components/TouchableWithoutFeedbackDebounced'
import { Strings } from '@/core/Strings'
import type { MessageChoice, MessageOptions } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale, verticalScale } from '@/theme/scale'
import { MessageStyle } from '@/theme/sheets/MessageStyle'
import { Popup } from './Popup'

interface State {
  choice: MessageChoice | null
  notShowMore: boolean
}

const accent = {
  colors: [Colors.accentGradientStart, Colors.accentGradientEnd],
  start: { x: 0, y: 1 },
  end: { x: 1, y: 0 },
}

function Choice({ text, chosen, onPress }: { text: string; chosen: boolean; onPress: () => void }) {
  const label = (
    <Text style={[FontStyle.text_medium_17_lh23, styles.label, { color: chosen ? Colors.white : Colors.black }]}>
      {text}
    </Text>
  )
  return (
    <TouchableWithoutFeedbackDebounced
      accessibilityRole="radio"
      aria-checked={chosen}
      style={styles.choice}
      onPress={onPress}
    >
      {chosen ? (
        <Gradient {...accent} style={MessageStyle.gradientCheckbox}>
          {label}
        </Gradient>
      ) : (
        <View style={[MessageStyle.gradientCheckbox, styles.unchosen]}>{label}</View>
      )}
    </TouchableWithoutFeedbackDebounced>
  )
}

/** The app's one dialog: what failed, what is to be confirmed, what there is to know. */
export class Message extends PureComponent<MessageOptions & SceneProps, State> {
  state: State = { choice: null, notShowMore: false }
  private choices = this.props.checkboxItems || []

  componentDidMount() {
    const { onBackButtonPress, scene } = this.props
    if (onBackButtonPress) scene.onBack(() => onBackButtonPress() === true)
  }

  private mayHide = (choice: MessageChoice | null) =>
    !!choice && !!this.props.valuesNotShowMore && this.props.valuesNotShowMore.includes(choice.value)

  private choose = (choice: MessageChoice) =>
    this.setState(({ notShowMore }) => ({ choice, notShowMore: notShowMore && this.mayHide(choice) }))

  private confirm = () => {
    const { choice, notShowMore } = this.state
    this.props.onConfirm?.({ value: choice ? choice.value : false, notShowMore })
  }

  private renderContent() {
    const { image, imageOpacity, imageComponent, title, titleColor, message, customContent } = this.props
    const { choice, notShowMore } = this.state
    return (
      <View style={[MessageStyle.mainContainerCheckbox, customContent && styles.beforeCustomContent]}>
        {!!image && (
          <ImagePH
            source={{ uri: image }}
            resizeMode="contain"
            style={[styles.image, { opacity: imageOpacity ?? 1 }]}
          />
        )}
        {imageComponent}
        {!!title && (
          <Text style={[FontStyle.text_medium_17_lh23, MessageStyle.title, { color: titleColor ?? Colors.totalBlack }]}>
            {title}
          </Text>
        )}
        {!!message && <Text style={[FontStyle.text_regular_13_lh18_ls08, MessageStyle.message]}>{message}</Text>}
        {this.choices.length > 0 && (
          <View style={MessageStyle.containerCheckbox} accessibilityRole="radiogroup">
            {this.choices.map((item) => (
              <Choice key={item.text} text={item.text} chosen={item === choice} onPress={() => this.choose(item)} />
            ))}
          </View>
        )}
        {this.mayHide(choice) && (
          <TouchableWithoutFeedbackDebounced
            accessibilityRole="checkbox"
            aria-checked={notShowMore}
            style={MessageStyle.containerNotShowMore}
            hitSlop={10}
            onPress={() => this.setState({ notShowMore: !notShowMore })}
          >
            <View style={[MessageStyle.containerGradientCheckboxRound, styles.ring]}>
              {notShowMore && <Gradient {...accent} style={MessageStyle.gradientCheckboxRound} />}
            </View>
            <Text style={FontStyle.text_book_14_l18}>{Strings.label_not_show_again}</Text>
          </TouchableWithoutFeedbackDebounced>
        )}
      </View>
    )
  }

  render() {
    const { type, closable, noRenderContent, customContent } = this.props
    return (
      <Popup {...this.props} confirmDisabled={this.choices.length > 0 && !this.state.choice} onConfirm={this.confirm}>
        {closable && !noRenderContent && (
          <View style={styles.top}>
            <View style={MessageStyle.closeIconStyle}>
              <Icon name="exit" size={scale(10)} color={Colors.gray3} />
            </View>
          </View>
        )}
        {type === 'success' && (
          <Icon name="fun" size={verticalScale(70)} style={[MessageStyle.icon, MessageStyle.iconSuccess]} />
        )}
        {!noRenderContent && this.renderContent()}
        {customContent?.()}
      </Popup>
    )
  }
}

const styles = ScaledSheet.create({
  top: { width: '100%' },
  beforeCustomContent: { paddingBottom: 0 },
  image: { width: '80@vs', height: '80@vs' },
  choice: { maxWidth: '100%' },
  label: { textAlign: 'center' },
  unchosen: { borderWidth: 1, borderColor: Colors.gray5, backgroundColor: Colors.white },
  ring: { marginRight: '5@vs' },
})
