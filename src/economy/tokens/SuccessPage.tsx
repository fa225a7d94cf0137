import { PureComponent } from 'react'
import { Text } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { setLightStatusBar } from '@/core/statusBar'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { TokenSenderStyle as looks } from './TokenSenderStyle'

/** The tokens are on their way. */
export class SuccessPage extends PureComponent<SceneProps> {
  componentDidMount() {
    this.props.scene.onEnter(setLightStatusBar)
    this.props.scene.onBack(this.goBack)
  }

  /** To the wallet's tokens, past the scenes that have led here. */
  private goBack = () => {
    Router.jump('wallet', { index: 1 })
    return true
  }

  render() {
    return (
      <Gradient colors={[Colors.accentGradientStart, Colors.accentGradientEnd]} style={looks.sent}>
        <Text style={[FontStyle.text_medium_23, looks.sentText]}>{Strings.message_token_sender_success}</Text>
        <TouchableOpacityDebounced style={looks.continue} onPress={this.goBack}>
          <Text style={[FontStyle.text_medium_16, looks.continueText]}>{Strings.label_continue}</Text>
        </TouchableOpacityDebounced>
      </Gradient>
    )
  }
}
