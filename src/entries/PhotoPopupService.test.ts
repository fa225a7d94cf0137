import { network } from '@testing/network'
import { PhotoPopupService } from './PhotoPopupService'

test.each([[null], [[]], [{}], ['none']])('a reply of %j tells nothing of an entry', async (data) => {
  network.plan({ 'api/v5/getPopupPhotoApproved': { body: { success: true, data } } })
  await expect(PhotoPopupService.getApprovedCampaign(5)).rejects.toBeTruthy()
})
