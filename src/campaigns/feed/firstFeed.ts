import { sameUserCheck } from '@/core/GlobalState'
import { CampaignFeedService, type CampaignFeedTemplate } from '../CampaignFeedService'

let request: Promise<CampaignFeedTemplate> | null = null
let arrived: CampaignFeedTemplate | null = null
let isSameUser = () => true

/** Requests the content of the explore tab, the app's first screen, before the tab is rendered. Never rejects. */
export function requestFirstFeed(): Promise<void> {
  const newRequest = CampaignFeedService.requestTemplate()
  request = newRequest
  isSameUser = sameUserCheck()
  return newRequest.then(
    (feed) => {
      // Otherwise the tab already waits for the request, and `arrived` would be left for the next user.
      if (request === newRequest) arrived = feed
    },
    () => {}, // the tab handles the failure
  )
}

/** The response to that request, if it has arrived. */
export const arrivedFirstFeed = () => (isSameUser() ? arrived : null)

/** Returns that request to the first caller only. */
export function consumeFirstFeed() {
  const first = isSameUser() ? request : null
  request = null
  arrived = null
  return first
}
