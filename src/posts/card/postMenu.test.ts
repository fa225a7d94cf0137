import { aPost, aUser } from '@service/builders'
import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { Api } from '@/api/Api'
import type { OptionEntry } from '@/components/overlays/ActionSheetMenu'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { openPostMenu } from './postMenu'

const scenes = recordScenes()

beforeEach(() => {
  Api.API_TOKEN = 'token'
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  network.plan({ 'api/v5/getDiscussionsNotifications': { body: { data: { buttonText: 'Mute', iconName: 'mute' } } } })
})

const own = { user: aUser({ id: 1 }) }
test.each([
  ['a reader', {}, ['Mute']],
  ['a reader, while it waits', { moderationStatus: 'WAITING' }, []],
  ['the author', own, ['Mute', 'Copy text']],
  [
    'the author, while it waits',
    { ...own, moderationStatus: 'WAITING' },
    ['Copy text', 'Delete post in approving status'],
  ],
  ['a moderator', { isAppModerator: true }, ['Mute', 'Delete post']],
  ['a moderator, of their own', { ...own, isAppModerator: true }, ['Mute', 'Copy text', 'Delete post']],
] as const)('what a post’s menu offers %s', async (_, post, names) => {
  await openPostMenu(aPost(post), () => {})
  const menu = scenes.calls.at(-1)?.[2] as { blocks: OptionEntry[][] }
  expect(menu.blocks.map(([entry]) => entry?.name)).toEqual([...names, 'Cancel'])
})

test('a menu whose state can’t be read stays closed', async () => {
  network.plan({ 'api/v5/getDiscussionsNotifications': 'offline' })
  await openPostMenu(aPost(), () => {})
  expect(scenes.calls).toMatchObject([['push', 'message', { message: 'An error has occurred. Please reload.' }]])
})
