import { PureComponent } from 'react'
import { Text } from 'react-native'
import type { RootScenes } from '@/app/modalScenes'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { setLightStatusBar } from '@/core/statusBar'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { setFirstStackKey } from '@/session/tabHistory'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { CodeForm, SaveButton } from './CodeForm'
import { CodePage } from './CodePage'
import { sendFriendCode } from './sendFriendCode'

/** Asks for a friend's code at the end of a registration. */
export class SetFriendCode extends PureComponent<RootScenes['friendCodeLightbox'] & SceneProps> {
  /** Null until something is typed. */
  private code: string | null = null
  private isSending = false

  componentDidMount() {
    setLightStatusBar()
  }

  private changeCode = (code: string) => {
    this.code = code
  }

  private goToMainStack = () => {
    // Who has skipped the code while it was on its way is in the app already.
    if (!this.props.scene.isOpen()) return
    setFirstStackKey()
    Router.reset('main')
  }

  private setFriendCode = async () => {
    if (this.isSending) return // the service would refuse the second one, though the first was accepted
    this.isSending = true
    await sendFriendCode(this.code, 'outMessage', this.goToMainStack)
    this.isSending = false
  }

  render() {
    return (
      <CodePage>
        <CodeForm credits={this.props.credits ?? 0} onChangeCode={this.changeCode} onSubmit={this.setFriendCode} />
        <SaveButton style={styles.save} onPress={this.setFriendCode} />
        <TouchableOpacityDebounced
          accessibilityRole="button"
          hitSlop={15}
          style={styles.skip}
          onPress={this.goToMainStack}
        >
          <Text style={[FontStyle.text_medium_16, styles.skipText]}>{Strings.label_no_code}</Text>
        </TouchableOpacityDebounced>
      </CodePage>
    )
  }
}

const styles = ScaledSheet.create({
  save: { marginTop: '20@vs' },
  skip: { marginTop: '40@vs' },
  skipText: { color: Colors.white },
})
