import { Text, View } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { GLOBAL_SESSION, GLOBAL_USER_ID, GLOBAL_USER_INFO_PICTURE, useGlobals } from '@/core/GlobalState'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { Gradient } from '@/platform/Gradient'
import type { RootState } from '@/store/RootState'
import { useAppState } from '@/store/useAppState'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { CustomTabIconStyle as looks } from '@/theme/sheets/CustomTabIconStyle'

interface Props {
  routerKey: string
  focused: boolean
  iconName: NonNullable<SceneRoute['iconName']>
}

const unreadCount = ({ chat }: RootState) => chat.unreadedNotifications + chat.offsetNotification

/** A tab's icon, filled while the tab is shown; the profile tab has the signed-in user's picture. */
export function CustomTabIcon({ routerKey, focused, iconName }: Props) {
  const signedIn = useGlobals((get) => get(GLOBAL_USER_ID)) !== null
  const newPicture = useGlobals((get) => get(GLOBAL_USER_INFO_PICTURE))
  const session = useGlobals((get) => get(GLOBAL_SESSION))
  const unread = useAppState(unreadCount)
  const color = focused ? Colors.blue : Colors.black

  if (signedIn && routerKey === 'userProfile') {
    const uri = newPicture ?? session?.user_picture
    return <ImageRounded uri={uri} size={scale(30)} style={{ borderWidth: 1, borderColor: color }} />
  }
  const glyph: GlyphName = focused ? iconName : `${iconName}-line`
  return (
    <View style={looks.mainContainerTabIcon}>
      <Icon name={glyph} size={scale(30)} color={color} />
      {routerKey === 'chat' && unread > 0 && (
        <Gradient
          colors={[Colors.red, Colors.medOrange]}
          start={{ x: 0, y: 1 }}
          end={{ x: 1, y: 0 }}
          style={[looks.entryInfoTabBar, looks.entryInfoUnreadSmall]}
        >
          <Text style={[FontStyle.text_medium_12, looks.entryInfoUnreadSmallText]}>{unread}</Text>
        </Gradient>
      )}
    </View>
  )
}
