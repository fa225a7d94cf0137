import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { buildSettings } from '@/core/buildSettings'
import { Strings } from '@/core/Strings'
import type { MessageOptions } from '@/navigation/message'
import { redeem, redeemCallOf } from './redeem'

const scenes = recordScenes()
const order = { entryId: 7, nameText: 'Book', redeemUrl: 'api/v5/redeem', price: { name: '', price: 5, award_id: 71 } }

const popup = () => scenes.calls.at(-1)?.[2] as MessageOptions
const oops = Strings.message_error_title
const again = Strings.message_error_try_again
const unsure = Strings.message_payment_failed
const unanswered = Strings.message_payment_unanswered
const tooYoung = Strings.message_is_not_adult_store
const edit = Strings.title_edit_profile

test('a prize whose purchase is still running is not bought again', async () => {
  network.plan({ 'api/v5/redeem': 'hold' })
  const call = redeem(order)
  expect(redeem(order)).toBe(call)
  expect(redeemCallOf(7)).toBe(call)
  expect(network.sent).toMatchObject([
    {
      method: 'GET',
      query: [
        ['entry_id', '7'],
        ['award_id', '71'],
      ],
    },
  ])
  network.sent[0]?.answer({ body: { success: true } })
  await call
  expect(popup().title).toBe(Strings.label_great)
  expect(redeemCallOf(7)).toBeUndefined()
})

test.each([
  ['https://elsewhere.test/api/v5/redeem', 0],
  ['https:///elsewhere.test/api/v5/redeem', 0],
  [`${buildSettings.baseUrl}api/v5/redeem`, 1],
])("the user's token is only sent to the service: %s", async (redeemUrl, calls) => {
  await redeem({ ...order, redeemUrl })
  expect(network.sent).toHaveLength(calls)
  expect(scenes.calls).toHaveLength(1 - calls)
})

test('a reply without success shows nothing', async () => {
  network.plan({ 'api/v5/redeem': { body: { success: false } } })
  await redeem(order)
  expect(scenes.calls).toEqual([])
})

const refused = (body: unknown, status = 422) => ({ status, body })

test.each([
  ['a known code', refused({ data: ['is_not_adult_store'] }), [oops, tooYoung, true, edit], 'editProfile'],
  [
    'the same in a record',
    refused({ title: 'T', data: { 0: 'is_not_adult_store' } }),
    ['T', tooYoung, true, edit],
    'editProfile',
  ],
  [
    'a reason in words',
    refused({
      message: 'b',
      data: { 0: 'x', title: 't', message: 'm', showConfirmButton: true, confirmText: 'c', redirectTo: 'wallet' },
    }),
    ['t', 'm', true, 'c'],
    'wallet',
  ],
  ['an unknown code', refused({ title: 'T', message: 'M', data: ['x'] }), ['T', 'M', false], null],
  ['no reason', refused({ title: 'T', message: 'M' }), [oops, again, false], null],
  ['a failure of the service', refused({ title: 'T', data: ['is_not_adult_store'] }, 500), [oops, unsure, false], null],
  ['no reply', 'offline' as const, [oops, unanswered, false], null],
])('a purchase refused with %s', async (_reason, answer, [title, message, hasButton, button], scene) => {
  network.plan({ 'api/v5/redeem': answer })
  await redeem(order)
  expect(popup()).toMatchObject({
    title,
    message,
    showConfirmButton: hasButton,
    ...(button && { confirmText: button }),
  })
  popup().onConfirm?.({ value: false, notShowMore: false })
  if (scene) expect(scenes.calls.at(-1)?.slice(0, 2)).toEqual(['push', scene])
})
