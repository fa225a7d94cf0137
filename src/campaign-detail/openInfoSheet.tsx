import type { CampaignRecord } from '@/campaigns/records'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { shouldShowStories } from '@/session/storedLists'
import { CampaignRules } from './rules/CampaignRules'
import { openStoriesSheet } from './stories/openStoriesSheet'

/** Shows voters what the campaign's entries should look like: its stories the first time, its rules from then on. */
export function openInfoSheet(campaign: CampaignRecord) {
  if (shouldShowStories(campaign)) return openStoriesSheet(campaign)
  Router.push('modalCustom', {
    template: 'CUSTOM_TEMPLATE',
    isEdgeToEdge: true,
    title: Strings.label_indications,
    displayButton: false,
    customContent: () => <CampaignRules campaign={campaign} noHeader />,
  })
}
