import { Api } from '@/api/Api'
import { isLoggedIn, sameUserCheck } from '@/core/GlobalState'
import { inOrder } from '@/core/inOrder'
import { addBranchCampaign, branchCampaigns, clearBranchCampaigns } from '@/session/storedLists'

/** An opened link's data from the attribution service: the link's own keys, and some that this service adds. */
export type LinkData = Record<string, unknown>

async function report(link: LinkData, isSameUser: () => boolean) {
  if (!isSameUser()) return
  if (!isLoggedIn()) return addBranchCampaign(link)
  const links = [...(await branchCampaigns()), link]
  await Api.get('api/v5/setBranchData', { branchCampaigns: JSON.stringify(links) })
  await clearBranchCampaigns()
}

/**
 * Reports an opened link to the service, or stores it until the next sign-in. Reports run one after another, or two
 * quick links would be reported twice. Their `inOrder` key isn't that of the stored list: a report waits for the list,
 * so with the same key it would wait for itself.
 */
export const reportLink = (link: LinkData) => {
  const isSameUser = sameUserCheck()
  inOrder('branchCampaign.report', () => report(link, isSameUser)).catch(() => {}) // an unreported link is dropped
}
