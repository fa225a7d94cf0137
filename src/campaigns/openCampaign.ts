import { Router } from '@/navigation/Router'
import { requireSignIn } from '@/session/requireSignIn'

/** Opens a campaign's detail. Cards call it with their props when they are tapped. */
export const openCampaign = ({ id }: { id?: number }, params?: { isWizard: true }) =>
  requireSignIn(() => {
    if (id) Router.push('campaignDetails', { id, ...params })
  })
