import { CampaignFeedService, type CampaignFeedTemplate } from '../CampaignFeedService'

let request: Promise<CampaignFeedTemplate> | null = null
let arrived: CampaignFeedTemplate | null = null

/** The explore tab opens the app: what it shows is asked for while everything else still starts. */
export function requestFirstFeed() {
  request = CampaignFeedService.requestTemplate()
  request.then(
    (feed) => {
      arrived = feed
    },
    () => {}, // for the tab to deal with
  )
}

/** Once: that request, and its answer if it is there already. */
export function takeFirstFeed() {
  const first = { request, arrived }
  request = null
  arrived = null
  return first
}
