import { CampaignFeedService, type CampaignFeedTemplate } from '../CampaignFeedService'

let first: Promise<CampaignFeedTemplate> | null = null

/** The explore tab opens the app: what it shows is asked for while everything else still starts. */
export function requestFirstFeed() {
  first = CampaignFeedService.requestTemplate()
  first.catch(() => {}) // for the tab to deal with
}

/** The request under way, once. */
export function takeFirstFeed() {
  const request = first
  first = null
  return request
}
