import { Router } from '@/navigation/Router'
import { requireSignIn } from '@/session/requireSignIn'

/** What a press on a campaign's card does: the card hands in its props. */
export const openCampaign = ({ id }: { id?: number }, params?: { isWizard: true }) =>
  requireSignIn(() => {
    if (id) Router.push('campaignDetails', { id, ...params })
  })
