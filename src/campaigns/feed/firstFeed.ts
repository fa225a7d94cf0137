import { noteUser } from '@/core/GlobalState'
import { CampaignFeedService, type CampaignFeedTemplate } from '../CampaignFeedService'

let request: Promise<CampaignFeedTemplate> | null = null
let arrived: CampaignFeedTemplate | null = null
let isStillThere = () => true

/** The explore tab opens the app: what it shows is asked for before it is there. Never fails. */
export function requestFirstFeed(): Promise<void> {
  const asked = CampaignFeedService.requestTemplate()
  request = asked
  isStillThere = noteUser()
  return asked.then(
    (feed) => {
      if (request === asked) arrived = feed // else the tab waits for it already, and the next one is another user's
    },
    () => {}, // for the tab to deal with
  )
}

/** Its answer, if it is there already. */
export const arrivedFirstFeed = () => (isStillThere() ? arrived : null)

/** That request, once. */
export function takeFirstFeed() {
  const first = isStillThere() ? request : null
  request = null
  arrived = null
  return first
}
