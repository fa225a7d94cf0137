import { network } from '@testing/network'
import { PhotoPopupService } from './PhotoPopupService'

test.each([[null], [[]], [{}], ['none']])('an answer of %j without an entry is a failure', async (data) => {
  network.plan({ 'api/v5/getPopupPhotoApproved': { body: { success: true, data } } })
  await expect(PhotoPopupService.getApprovedCampaign(5)).rejects.toBeTruthy()
})
