import { Router } from '@/navigation/Router'
import { forMembers } from '@/session/forMembers'

/** What a press on a campaign's card does: the card hands in its props. */
export const openCampaign = ({ id }: { id?: number }, params?: { isWizard: true }) =>
  forMembers(() => {
    if (id) Router.push('campaignDetails', { id, ...params })
  })
