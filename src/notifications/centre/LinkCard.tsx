import { Text, View } from 'react-native'
import { ImagePH } from '@/components/ImagePH'
import { UserLevelImage } from '@/components/UserLevelImage'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { ChatStyle } from '@/theme/sheets/ChatStyle'
import type { NotificationLink } from '../records'

interface Props {
  link: NotificationLink
  /** The message's only link, shown beside it. A web page then shows only its preview. */
  isAlone?: boolean
}

const KINDS = ['link', 'user', 'campaign', 'republishing_photo']

/** A link in a message from the app. */
export function LinkCard({ link: { type, title, image, preview, user_level }, isAlone }: Props) {
  if (isAlone && !KINDS.includes(type ?? '')) return null
  const isPage = isAlone && type !== 'user' && type !== 'campaign'
  const picture = isPage ? preview : image
  return (
    <View style={styles.card}>
      {type === 'user' ? (
        <UserLevelImage uri={image} level={user_level} size={scale(35)} />
      ) : (
        picture && <ImagePH source={{ uri: picture }} style={ChatStyle.messagePicture} />
      )}
      {!isPage && (
        <Text numberOfLines={1} style={FontStyle.text_book_11}>
          {title}
        </Text>
      )}
    </View>
  )
}

const styles = ScaledSheet.create({ card: { width: '45@s', alignItems: 'center', gap: '3@s' } })
