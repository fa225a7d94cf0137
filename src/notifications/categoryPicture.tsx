import { Image, type ImageSourcePropType } from 'react-native'
import chat_icon_campaigns from '@/assets/chat_icon_campaigns.webp'
import chat_icon_communications from '@/assets/chat_icon_communications.webp'
import chat_icon_followers from '@/assets/chat_icon_followers.webp'
import { CATEGORY_CAMPAIGNS, CATEGORY_COMMUNICATIONS, CATEGORY_FOLLOWERS } from '@/core/AppConstants'

const chatIcons: Record<number, ImageSourcePropType> = {
  [CATEGORY_COMMUNICATIONS]: chat_icon_communications,
  [CATEGORY_CAMPAIGNS]: chat_icon_campaigns,
  [CATEGORY_FOLLOWERS]: chat_icon_followers,
}

/** The icon of a notification category, when it has one. */
export function getImageFromChat(category: number, size: number) {
  const source = chatIcons[category]
  return source ? <Image source={source} style={{ width: size, height: size }} /> : null
}
