import { Api } from '@/api/Api'
import { isLoggedIn, sameUserCheck } from '@/core/GlobalState'
import { inOrder } from '@/core/inOrder'
import { addBranchCampaign, branchCampaigns, clearBranchCampaigns } from '@/session/storedLists'

/** What the attribution service tells about an opened link: the link's own keys beside the service's. */
export type LinkData = Record<string, unknown>

async function report(link: LinkData, isSameUser: () => boolean) {
  if (!isSameUser()) return
  if (!isLoggedIn()) return addBranchCampaign(link)
  const links = [...(await branchCampaigns()), link]
  await Api.get('api/v5/setBranchData', { branchCampaigns: JSON.stringify(links) })
  await clearBranchCampaigns()
}

/**
 * Tells the service of a followed link, or keeps it for the next sign-in. One link after another, or two quick ones would
 * be reported twice; the stored list has an order of its own, so that nothing else waits for a report.
 */
export const reportLink = (link: LinkData) => {
  const isSameUser = sameUserCheck()
  inOrder('branchCampaign.report', () => report(link, isSameUser)).catch(() => {}) // an unreported link is dropped
}
