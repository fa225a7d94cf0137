import type { CampaignRecord } from '@/campaigns/records'
import { GlyphTabs } from '@/components/GlyphTabs'
import { Strings } from '@/core/Strings'

export const TAB_INDEX_PHOTOS = 0
export const TAB_INDEX_RANKING = 1
export type CampaignTab = typeof TAB_INDEX_PHOTOS | typeof TAB_INDEX_RANKING

interface Props {
  mediaType: CampaignRecord['mediaType']
  selected: CampaignTab
  onSelect: (tab: CampaignTab) => void
}

const photos = { active: 'foto_active', inactive: 'foto_noactive', label: Strings.label_photos } as const
const videos = { active: 'video_active', inactive: 'video_notactive', label: Strings.label_videos } as const
const ranking = { active: 'users_active', inactive: 'users_notactive', label: Strings.title_ranking } as const

/** Switches between a campaign's photos and its ranking. */
export const CampaignTabs = ({ mediaType, ...props }: Props) => (
  <GlyphTabs<CampaignTab>
    {...props}
    tabs={[
      { value: TAB_INDEX_PHOTOS, ...(mediaType === 'video' ? videos : photos) },
      { value: TAB_INDEX_RANKING, ...ranking },
    ]}
  />
)
