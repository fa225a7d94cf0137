import { ownerOf } from '@/campaigns/campaignOf'
import type { CampaignOwnerRecord } from '@/campaigns/records'
import { Router } from '@/navigation/Router'
import { type CampaignForm, rulesOf } from './editor/campaignForm'

/** An unpublished campaign has no general rules yet, so the preview requests those of this id. */
const ANY_CAMPAIGN = 38

/** Shows a campaign as others will see it. */
export function openPreview(form: CampaignForm, owner?: CampaignOwnerRecord) {
  const { title, description, tags, stories, picture } = form
  Router.push('campaignPreview', {
    title,
    description,
    tags,
    campaign: { id: ANY_CAMPAIGN, stories: stories.map(({ url, isVideo }) => ({ url, isVideo })) },
    rules: rulesOf(form),
    picture,
    owner: ownerOf(owner),
  })
}
