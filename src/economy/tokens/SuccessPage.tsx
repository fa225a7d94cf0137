import { Text } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { setLightStatusBar } from '@/core/statusBar'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { TokenSenderStyle as looks } from './TokenSenderStyle'

/** Returns to the wallet's token tab, not to the previous scenes of the transfer. */
function goBack() {
  Router.jump('wallet', { index: 1 })
  return true
}

export function SuccessPage({ scene }: SceneProps) {
  useSceneEvent(scene, 'onEnter', setLightStatusBar)
  useSceneEvent(scene, 'onBack', goBack)
  return (
    <Gradient colors={[Colors.accentGradientStart, Colors.accentGradientEnd]} style={looks.sent}>
      <Text style={[FontStyle.text_medium_23, looks.sentText]}>{Strings.message_token_sender_success}</Text>
      <TouchableOpacityDebounced style={looks.continue} onPress={goBack}>
        <Text style={[FontStyle.text_medium_16, looks.continueText]}>{Strings.label_continue}</Text>
      </TouchableOpacityDebounced>
    </Gradient>
  )
}
