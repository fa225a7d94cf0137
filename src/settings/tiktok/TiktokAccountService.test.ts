import { network } from '@testing/network'
import { errorKeys, refusalOf } from '@/api/Api'
import { TiktokAccountService } from './TiktokAccountService'

test.each([
  [
    { preview_url: 'p.jpg', text: { en: 'Me' }, photo_id: '9' },
    { preview_url: 'p.jpg', photo_id: 9 },
  ],
  [{ preview_url: 7, photo_id: 'nine', message_in_approval: ['Wait'] }, {}],
  [null, {}],
])('a video sent as %j is read without its invalid fields', async (data, expected) => {
  network.plan({ 'api/v5/postPhoto': { body: { data } } })
  const video = (await TiktokAccountService.verifyTiktokVideo({ url: 'https://example.com' }, true)).data
  expect(video).toEqual({ ...expected, has_to_show_notification: false })
})

test.each([
  ['proves an account', false],
  ['takes part in a campaign', true],
])('no video %s if the service refuses it in a reply with status 200', async (_case, isPost) => {
  const body = { success: false, message: 'We can’t find this video.', data: ['video_not_found'] }
  network.plan({ 'api/users/tikTokProfile/verifying': { body }, 'api/v5/postPhoto': { body } })
  const refusal = await TiktokAccountService.verifyTiktokVideo({ url: 'https://example.com' }, isPost).catch((e) => e)
  expect(refusalOf(refusal)?.message).toBe(body.message)
  expect(errorKeys(refusal)).toEqual(body.data)
})
