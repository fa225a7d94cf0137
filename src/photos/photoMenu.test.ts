import { aCampaign, aPhoto } from '@service/builders'
import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { Api } from '@/api/Api'
import type { OptionEntry } from '@/components/overlays/ActionSheetMenu'
import { DateUtils } from '@/core/DateUtils'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import type { MessageOptions } from '@/navigation/message'
import { UserDataStorage } from '@/session/UserDataStorage'
import { footerOf } from './PhotoService'
import { openPhotoMenu } from './photoMenu'
import type { PhotoRecord } from './records'

const scenes = recordScenes()
const settled = () => new Promise((resolve) => setTimeout(resolve, 5))
const button = (buttonText: string) => ({ show: true, buttonText, iconName: 'visible', iconColor: 'blue' })
const buttons = {
  notificationsButton: button('bell'),
  reportButton: button('report'),
  hideButton: button('hide'),
  deleteButton: button('delete'),
}

beforeEach(() => {
  Api.API_TOKEN = 'token'
  GlobalState.forgetUser()
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  network.plan({ 'api/photos/5/buttons': { body: { data: buttons } } })
})

/** Chooses an entry of the menu, and returns the options of the popup that it opens. */
async function choose(name: string, photo: PhotoRecord, campaign = aCampaign()) {
  await openPhotoMenu(photo, campaign)
  const menu = scenes.calls.at(-1)?.[2] as { blocks: OptionEntry[][] }
  menu.blocks.find(([entry]) => entry?.name === name)?.[0]?.callback?.()
  await settled()
  return scenes.calls.at(-1)?.[2] as MessageOptions
}

const own = { id: 5, userId: 1 }
test.each([
  ['the author', 1, own, {}, 'message_hide_photo'],
  ['the author, in a challenge', 1, own, { isChallenge: true }, 'message_visible_photo_after_ranking'],
  ['an administrator, of another user', 2, { id: 5, userId: 7 }, { isChallenge: true }, 'message_hide_photo_admin'],
  ['an administrator, of their own', 2, own, {}, 'message_hide_photo'],
] as const)('what hiding a photo means to %s', async (_, type, photo, campaign, text) => {
  await UserDataStorage.setData({ type })
  const { message } = await choose('hide', aPhoto(photo), aCampaign(campaign))
  expect(message).toBe(Strings[text])
})

test.each([
  ['this month', new Date(), 'the campaign will be'],
  ['a year ago', new Date(Date.now() - 365 * 86_400_000), ''],
])('what is lost with a photo of %s', async (_, date, level) => {
  const { message } = await choose('delete', aPhoto({ ...own, approvalDate: DateUtils.formatDateYMDHis(date) }))
  expect((message as string[])[0]).toMatch(new RegExp(`removed from Quelvor:\\s${level}`))
  expect(message).toHaveLength(level ? 9 : 7)
})

test('a photo that isn’t from a list can be deleted too, and shows it only after the service has', async () => {
  const photo = { id: 5, picture: 'https://x/5.jpg' } as PhotoRecord
  network.plan({ 'api/photos/5/delete': { body: { success: false } } })
  const { onConfirm } = await choose('delete', photo)
  onConfirm?.({ value: false, notShowMore: false })
  await settled()
  expect(footerOf(photo).isDelete).toBeFalsy()

  network.plan({ 'api/photos/5/delete': { body: { success: true } } })
  for (const _impatient of [1, 2]) {
    onConfirm?.({ value: false, notShowMore: false })
    await settled()
    expect(footerOf(photo).isDelete).toBe(true)
  }
})

test('a menu that loads too slowly doesn’t open over another scene', async () => {
  network.plan({ 'api/photos/5/buttons': 'hold' })
  const opened = openPhotoMenu(aPhoto(own), aCampaign())
  scenes.current = 'campaignDetails'
  network.sent[0]?.answer({ body: { data: buttons } })
  await opened
  expect(scenes.calls).toEqual([])
})

test('the menu offers only what the service lets this viewer do', async () => {
  const reportButton = { ...button('report'), show: false }
  network.plan({ 'api/photos/5/buttons': { body: { data: { ...buttons, reportButton } } } })
  await openPhotoMenu(aPhoto(own), aCampaign())
  const menu = scenes.calls[0]?.[2] as { blocks: OptionEntry[][] }
  expect(menu.blocks.map(([entry]) => entry?.name)).toEqual(['bell', 'hide', 'delete', 'Cancel'])
})

test.each([true, false])('a photo is shown as hidden only after the service has done so: %s', async (success) => {
  network.plan({ 'api/photos/5/hide': { body: { success } } })
  const photo = aPhoto(own)
  const { onConfirm } = await choose('hide', photo)
  onConfirm?.({ value: false, notShowMore: false })
  await settled()
  expect(!!footerOf(photo).isHide).toBe(success)
})

test('a menu whose labels are no texts can still be rendered', async () => {
  const odd = { ...button('hide'), buttonText: { en: 'Hide' }, iconColor: 7 }
  network.plan({ 'api/photos/5/buttons': { body: { data: { ...buttons, hideButton: odd } } } })
  await openPhotoMenu(aPhoto(own), aCampaign())
  const menu = scenes.calls[0]?.[2] as { blocks: OptionEntry[][] }
  expect(menu.blocks.map(([entry]) => entry?.name)).toEqual(['bell', 'report', '', 'delete', 'Cancel'])
})

test('a user who has turned off all notifications must confirm before one photo turns them on', async () => {
  const toggle = 'api/photos/5/toggleNotifications'
  network.plan({ [toggle]: { status: 400, body: { data: { all: false } } } })
  const { message, onConfirm } = await choose('bell', aPhoto(own))
  expect(message).toBe(Strings.label_global_photo_comments_notifications_disable)
  onConfirm?.({ value: false, notShowMore: false })
  const sent = network.sent.filter(({ path }) => path === toggle).map(({ query }) => query)
  expect(sent).toEqual([[['value', '1']], [['value', '2']]])
})
