import type { CampaignRecord } from '@/campaigns/records'
import { Strings } from '@/core/Strings'
import { VideoItem } from './VideoItem'
import { VotingGallery, type VotingGalleryProps } from './VotingGallery'

const end = { glyph: 'video_active', text: Strings.label_no_more_videos } as const

/** Full-screen videos, one after another. */
export const VideoGallery = (props: VotingGalleryProps) => {
  const reportsSeen = ({ isChallengeVersion2, hasStartedRandomRanking }: CampaignRecord) =>
    !!isChallengeVersion2 && !!hasStartedRandomRanking && props.photoId === undefined
  return (
    <VotingGallery
      {...props}
      Page={VideoItem}
      randomTitle={Strings.title_ranking_random_video}
      end={end}
      hasTop
      reportsSeen={reportsSeen}
    />
  )
}
