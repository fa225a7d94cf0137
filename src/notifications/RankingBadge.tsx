import { Image } from 'react-native'
import stars from '@/assets/badge-stelline.webp'
import top10 from '@/assets/badge-top-10.webp'
import top100 from '@/assets/badge-top-100.webp'
import { scale } from '@/theme/scale'

const badges: Record<string, number> = { top_10: top10, top_100: top100 }

/** The badge that a photo has won in a ranking, shown instead of a user's picture. */
export const RankingBadge = ({ badgeImg }: { badgeImg: string }) => (
  <Image source={badges[badgeImg] ?? stars} style={{ width: scale(46), height: scale(50) }} />
)
