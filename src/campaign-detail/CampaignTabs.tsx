/*
 * Draws the switch between a campaign's photos or videos and its ranking. The selected tab is read
 * from the shared model and a tap goes back to it through selectTab, so no selection is kept here.
 */
import { GlyphTabs } from '@/components/GlyphTabs'
import { useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { type CampaignTab, type ShownCampaign, TAB_INDEX_PHOTOS, TAB_INDEX_RANKING } from './ShownCampaign'

const photos = { active: 'foto_active', inactive: 'foto_noactive', label: Strings.label_photos } as const
const videos = { active: 'video_active', inactive: 'video_notactive', label: Strings.label_videos } as const
const ranking = { active: 'users_active', inactive: 'users_notactive', label: Strings.title_ranking } as const

/** Switches between a campaign's photos and its ranking, once there is one. */
export function CampaignTabs({ shown }: { shown: ShownCampaign }) {
  const { campaign, photos: paged, tab } = useStateOf(shown)
  const { items } = useStateOf(paged)
  if (!campaign?.hasStartedRanking && !campaign?.hasStartedRandomRanking) return null
  // While no items are loaded there is nothing to switch between, except in version 2 challenges,
  // which keep their tabs even when empty.
  if (!items?.length && !campaign.isChallengeVersion2) return null
  return (
    <GlyphTabs<CampaignTab>
      tabs={[
        { value: TAB_INDEX_PHOTOS, ...(campaign.mediaType === 'video' ? videos : photos) },
        { value: TAB_INDEX_RANKING, ...ranking },
      ]}
      selected={tab}
      onSelect={shown.selectTab}
    />
  )
}
