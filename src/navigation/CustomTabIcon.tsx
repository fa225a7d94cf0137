import { Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { ImageRounded } from '@/components/ImageRounded'
import { GLOBAL_USER_ID, GLOBAL_USER_INFO_PICTURE, useGlobal } from '@/core/GlobalState'
import { UserDataStorage } from '@/core/UserDataStorage'
import { device } from '@/platform/device'
import { Gradient } from '@/platform/Gradient'
import type { RootState } from '@/store/RootState'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import type { SceneRoute } from './SceneRoute'

interface Props {
  routerKey: string
  focused: boolean
  iconName: NonNullable<SceneRoute['iconName']>
}

const unreadCount = ({ chat }: RootState) => chat.unreadedNotifications + chat.offsetNotification

/** A tab's glyph, filled while its tab is shown; the signed-in user's picture on the profile tab. */
export function CustomTabIcon({ routerKey, focused, iconName }: Props) {
  const signedIn = useGlobal(GLOBAL_USER_ID) !== null
  const newPicture = useGlobal(GLOBAL_USER_INFO_PICTURE)
  const unread = useSelector(unreadCount)
  const color = focused ? Colors.blue : Colors.black

  if (signedIn && routerKey === 'userProfile') {
    const uri = newPicture ?? UserDataStorage.getData()?.user_picture
    return <ImageRounded uri={uri} size={scale(30)} style={{ borderWidth: 1, borderColor: color }} />
  }
  const glyph: GlyphName = focused ? iconName : `${iconName}-line`
  return (
    <View style={[styles.box, device.isPad && styles.padBox]}>
      <Icon name={glyph} size={scale(30)} color={color} />
      {routerKey === 'chat' && unread > 0 && (
        <Gradient
          colors={[Colors.red, Colors.medOrange]}
          start={{ x: 0, y: 1 }}
          end={{ x: 1, y: 0 }}
          style={styles.badge}
        >
          <Text style={[FontStyle.text_medium_12, styles.count]}>{unread}</Text>
        </Gradient>
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.white },
  padBox: { width: '32@s', height: '32@s' },
  badge: {
    position: 'absolute',
    top: '-5@s',
    right: '-8@s',
    minWidth: '20@s',
    height: '20@s',
    borderRadius: '20@s',
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { color: Colors.white },
})
