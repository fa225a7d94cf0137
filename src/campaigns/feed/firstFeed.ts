import { sameUserCheck } from '@/core/GlobalState'
import { CampaignFeedService, type CampaignFeedTemplate } from '../CampaignFeedService'

let request: Promise<CampaignFeedTemplate> | null = null
let arrived: CampaignFeedTemplate | null = null
let isSameUser = () => true

/** The explore tab opens the app: what it shows is asked for before it is there. Never fails. */
export function requestFirstFeed(): Promise<void> {
  const asked = CampaignFeedService.requestTemplate()
  request = asked
  isSameUser = sameUserCheck()
  return asked.then(
    (feed) => {
      if (request === asked) arrived = feed // else the tab waits for it already, and the next one is another user's
    },
    () => {}, // for the tab to deal with
  )
}

/** Its answer, if it is there already. */
export const arrivedFirstFeed = () => (isSameUser() ? arrived : null)

/** That request, once. */
export function takeFirstFeed() {
  const first = isSameUser() ? request : null
  request = null
  arrived = null
  return first
}
