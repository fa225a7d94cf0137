import { aCampaign } from '@service/builders'
import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { Api } from '@/api/Api'
import type { ActionSheetMenuOptions, UpgradeEntry } from '@/components/overlays/ActionSheetMenu'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import type { MessageOptions } from '@/navigation/message'
import type { CampaignRecord } from './records'
import { openUpgrades } from './upgradePurchase'

const scenes = recordScenes()
const BUY = 'api/upgrades/3/7'
const campaign = () =>
  aCampaign({
    id: 7,
    upgrades: [
      { id: 3, name: 'Early entry', price: 8, description: 'Before all others', percentage: 0.25, picture: '' },
    ],
  })

beforeEach(() => {
  jest.useFakeTimers()
  Api.API_TOKEN = 'token'
})
afterEach(() => jest.useRealTimers())

const asked = (wanted: string) => network.sent.filter(({ path }) => path === wanted)
const settle = () => jest.advanceTimersByTimeAsync(100)
const lastScene = () => scenes.calls.at(-1) ?? []
const popup = () => lastScene()[2] as MessageOptions

async function confirm() {
  popup().onConfirm?.({ value: false, notShowMore: false })
  await settle()
}

async function choose(record: CampaignRecord, onBought?: (bought: CampaignRecord) => void) {
  openUpgrades(record, onBought)
  const [, scene, options] = lastScene()
  expect(scene).toBe('actionsheetmenu')
  const entry = (options as ActionSheetMenuOptions).blocks[0]?.[0] as UpgradeEntry
  entry.callback?.(entry)
  await settle()
  return entry
}

test('a confirmed upgrade is bought, and the campaign’s new upgrades are passed on', async () => {
  const bought = { ...campaign(), userUpgrades: [] }
  network.plan({ [BUY]: { body: { data: { message: 'Yours', campaign: bought } } } })
  const onBought = jest.fn()
  expect(await choose(campaign(), onBought)).toMatchObject({ value: 8, percentage: 0.75 })
  expect(network.sent).toEqual([])
  await confirm()
  expect(asked(BUY)).toMatchObject([{ method: 'POST', query: [['price', '8']] }])
  expect(popup()).toMatchObject({ message: 'Yours', closable: false })
  expect(onBought).toHaveBeenCalledWith(bought) // also if the back key closes the popup
  await confirm()
  expect(onBought).toHaveBeenCalledTimes(1)
})

test.each([[null], [{ data: null }], [{}], ['']])('a purchase answered with %j has gone through', async (body) => {
  network.plan({ [BUY]: { body } })
  await choose(campaign())
  await confirm()
  expect(popup()).toMatchObject({ title: 'Terrific!!', message: 'Early entry' })
})

test('an upgrade that is chosen again while it is being bought is paid for once', async () => {
  network.plan({ [BUY]: 'hold' })
  for (const _time of [1, 2]) {
    await choose(campaign())
    await confirm()
    expect(popup()).toMatchObject({ title: 'Early entry', message: expect.stringContaining('please wait') })
  }
  expect(asked(BUY)).toHaveLength(1)
  asked(BUY)[0]?.answer({ body: { data: { message: 'Yours' } } })
  await popup().until
  expect(popup().message).toBe('Yours')

  network.plan({ [BUY]: { body: {} } })
  await choose(campaign())
  await confirm()
  expect(asked(BUY)).toHaveLength(2)
})

test.each([
  ['has gone through', { body: { data: { message: 'Yours' } } }, 1],
  ['may have gone through', 'timeout' as const, 1],
  ['was refused', { status: 400, body: {} }, 0],
])('a purchase that %s: the balances are reloaded if they may have changed', async (_case, answer, times) => {
  network.plan({ [BUY]: answer })
  await choose(campaign())
  await confirm()
  expect(asked('api/v5/getUserCredits')).toHaveLength(times)
})

test.each([400, 409])('a price that has changed must be confirmed again (status %i)', async (status) => {
  network.plan({ [BUY]: { status, body: { data: { newPrice: 11 } } } })
  const record = campaign()
  await choose(record)
  await confirm()
  expect(popup().message).toContain('The updated price is 11')
  network.plan({ [BUY]: { body: { data: { message: 'Yours' } } } })
  await confirm()
  expect(asked(BUY).map(({ query }) => query)).toEqual([[['price', '8']], [['price', '11']]])
  expect(popup().message).toBe('Yours')
  expect(await choose(record)).toMatchObject({ value: 11 })
})

test('a new price that comes after the sign-out is not offered', async () => {
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  network.plan({ [BUY]: 'hold' })
  await choose(campaign())
  await confirm()
  GlobalState.set({ [GLOBAL_USER_ID]: 2 })
  scenes.calls = []
  asked(BUY)[0]?.answer({ status: 409, body: { data: { newPrice: 11 } } })
  await settle()
  expect(scenes.calls).toEqual([])
})

test.each([
  ['frozen credits', { status: 400, body: { message: 'frozen_credits', data: { campaignTitle: 'C' } } }, /frozen/],
  ['too few tokens', { status: 400, body: { data: ['low_user_credits_or_no_available_upgrade'] } }, /enough/],
  ['a time-out', 'timeout' as const, /^Error$/],
])('%s: the user sees a message', async (_name, answer, title) => {
  network.plan({ [BUY]: answer })
  await choose(campaign())
  await confirm()
  expect(popup().title).toMatch(title)
})

test('too few tokens lead to the converter', async () => {
  network.plan({ [BUY]: { status: 400, body: { data: ['low_user_credits_or_no_available_upgrade'] } } })
  await choose(campaign())
  await confirm()
  await confirm()
  expect(lastScene()).toEqual(['push', 'creditConverter'])
})

test('a guest signs in first', async () => {
  Api.API_TOKEN = null
  await choose(campaign())
  expect(lastScene()[1]).toBe('modalauthentication')
  expect(network.sent.map(({ path }) => path)).toEqual(['api/users/socialToLogin'])
})
