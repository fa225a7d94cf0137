import rank from '@/assets/rank.webp'
import { Placeholder } from '@/components/Placeholder'
import { Strings } from '@/core/Strings'

/** Shown while nobody is ranked yet. */
export const NoRanking = ({ time }: { time: string }) => (
  <Placeholder
    imageSource={rank}
    text={time === 'daily' ? Strings.label_ranking_placeholder_daily : Strings.label_ranking_placeholder}
  />
)
