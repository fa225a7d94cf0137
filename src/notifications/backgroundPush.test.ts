import { consumeChange } from '@/navigation/changes'
import { device } from '@/platform/device'
import { notifications } from '@/platform/notifications'
import { handleBackgroundMessage } from './backgroundPush'

const post = jest.spyOn(notifications, 'post').mockResolvedValue()
beforeEach(() => post.mockClear())

const data = { applicazione: 'Quelvor', message: 'Approved!', url_photo_campaign: '' }
const posted = { title: 'Quelvor', body: 'Approved!', data }

test.each([
  ['android', 23, { channelId: 'quelvor-channel', sound: 'default' }],
  ['android', 24, { channelId: 'quelvor-channel', sound: 'default', group: 'QUELVOR_NOTIFICATIONS' }],
  ['android', 26, { channelId: 'quelvor-channel', group: 'QUELVOR_NOTIFICATIONS' }],
  ['ios', 17, {}],
] as const)('a message becomes a notification on %s %i', async (os, apiLevel, extras) => {
  const replaced = [jest.replaceProperty(device, 'os', os), jest.replaceProperty(device, 'apiLevel', apiLevel)]
  await handleBackgroundMessage({ messageId: `${os}${apiLevel}`, data })
  for (const property of replaced) property.restore()
  expect(post.mock.calls).toEqual([[{ ...posted, ...extras }]])
})

test('repeated, test and empty messages post nothing, and a failing notification harms nothing', async () => {
  const detail = JSON.stringify({ badges: [{ id: 1 }] })
  await handleBackgroundMessage({ messageId: 'a' })
  await handleBackgroundMessage({ messageId: 'a', data: { ...data, data: detail } })
  await handleBackgroundMessage({ messageId: 'b', data: { ...data, data: detail, debug: 'true' } })
  expect(post).not.toHaveBeenCalled()
  expect(consumeChange('userProfile')).toBe(false)

  post.mockRejectedValueOnce(new Error('no permission'))
  await handleBackgroundMessage({ messageId: 'b', data: { ...data, data: detail, debug: 'false' } })
  expect(post).toHaveBeenCalledTimes(1)
  expect(consumeChange('userProfile')).toBe(true)
})
