import type { ReactNode } from 'react'
import { View } from 'react-native'
import { BAN_REPORT } from '@/core/AppConstants'
import { device } from '@/platform/device'
import { Gradient } from '@/platform/Gradient'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  section?: string
  /** The picture of the campaign whose forum the message is about. */
  campaignImage?: string
  /** The reported photo that the message is about. */
  photoUrlReport?: string
  /** The report was correct, so the photo is blurred. */
  isCorrectReport?: boolean
}

const BLUR = device.os === 'ios' ? 3 : 12

interface PictureProps {
  uri: string
  isBlurred?: boolean
  /** Shown over the picture. */
  children: ReactNode
}

const Picture = ({ uri, isBlurred, children }: PictureProps) => (
  <View style={styles.picture}>
    <RemoteImage source={{ uri }} blurRadius={isBlurred ? BLUR : undefined} style={styles.fill} />
    {children}
  </View>
)

/** The picture of a message that comes from the app and not from a user. */
export function MessageLogo({ section, campaignImage, photoUrlReport, isCorrectReport }: Props) {
  if (campaignImage && (section === 'post_detail' || section === 'posts_list_waiting'))
    return (
      <Picture uri={campaignImage}>
        <Icon name="chat" size={scale(28)} color={Colors.white} />
      </Picture>
    )
  if (photoUrlReport)
    return (
      <Picture uri={photoUrlReport} isBlurred={isCorrectReport}>
        <Icon name="info" size={scale(20)} color={Colors.white} />
      </Picture>
    )
  if (section === BAN_REPORT)
    return (
      <View style={[styles.disc, styles.warning]}>
        <Icon name="warning" size={scale(20)} color={Colors.white} />
      </View>
    )
  return (
    <Gradient colors={[Colors.quelvorEnd, Colors.quelvorStart]} style={styles.disc}>
      <Icon name="quelvor-logo" size={scale(25)} color={Colors.white} />
    </Gradient>
  )
}

const box = { width: '46@s', height: '46@s', alignItems: 'center', justifyContent: 'center' } as const

const styles = ScaledSheet.create({
  disc: { ...box, borderRadius: '23@s' },
  warning: { backgroundColor: Colors.red },
  picture: { ...box, borderRadius: '5@s', overflow: 'hidden' },
  fill: { position: 'absolute', width: '100%', height: '100%' },
})
