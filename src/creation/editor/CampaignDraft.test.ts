import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { files } from '@/platform/files'
import { takeUnsavedCampaign } from '@/session/storedLists'
import { isSaving } from '../saving'
import { CampaignDraft } from './CampaignDraft'

const scenes = recordScenes()
const file = new File(Paths.cache, 'cover.jpg')
file.write('cover')
const cover = file.uri

test('a picked photo is kept until it has been sent, also after the editor has closed', async () => {
  const remove = jest.spyOn(files, 'remove').mockResolvedValue()
  network.plan({ 'api/users/users-campaigns': 'hold' })
  const draft = new CampaignDraft({}, aScene())
  draft.keepPicture(cover, 0)
  const saved = draft.save()
  await waitFor(() => expect(network.sent).toHaveLength(1))
  draft.stop()
  await Promise.resolve()
  expect(remove).not.toHaveBeenCalled()
  network.sent[0]?.answer({ body: { data: {} } })
  await saved
  await waitFor(() => expect(remove.mock.calls).toEqual([[cover]]))
})

test.each([true, false])(
  'the publish sheet opens once all is read, if the editor is still there: %s',
  async (isOpen) => {
    const draft = new CampaignDraft({}, aScene({ isOpen: () => isOpen }))
    draft.keepPicture(cover, 0)
    const read = draft.publish()
    draft.changeTitle('Typed meanwhile')
    await read
    const sheet = ['push', 'campaignReady', { picture: cover, form: { title: 'Typed meanwhile' } }]
    expect(scenes.calls).toMatchObject(isOpen ? [sheet] : [])
  },
)

test('a campaign that was saved after its user has signed out is not reopened in the editor', async () => {
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  network.plan({ 'api/users/users-campaigns': 'hold' })
  const draft = new CampaignDraft({}, aScene())
  draft.changeTitle('Mine')
  const saved = draft.save()
  await waitFor(() => expect(network.sent).toHaveLength(1))
  GlobalState.set({ [GLOBAL_USER_ID]: 2 })
  network.sent[0]?.answer({ body: { data: {} } })
  await saved
  expect(await takeUnsavedCampaign(1)).toBeUndefined()
})

test('the save of a former user does not block or end a save of the next user', async () => {
  network.plan({ 'api/users/users-campaigns': 'hold' })
  const saves: Promise<void>[] = []
  for (const user of [1, 2]) {
    GlobalState.set({ [GLOBAL_USER_ID]: user })
    expect(isSaving()).toBe(false)
    const draft = new CampaignDraft({}, aScene())
    draft.changeTitle('Mine')
    saves.push(draft.save())
    await waitFor(() => expect(network.sent).toHaveLength(user))
  }
  const [former, own] = network.sent
  former?.answer('timeout')
  await saves[0]
  expect(isSaving()).toBe(true)
  expect(scenes.calls).toEqual([])
  own?.answer({ body: { data: {} } })
  await saves[1]
  expect(isSaving()).toBe(false)
  expect(scenes.calls).toEqual([['jump', 'userProfile']])
})

test.each([
  ['fails', 'timeout', [['push', 'campaignCreationEditor', { form: { title: 'Mine' } }]]],
  ['succeeds', { body: { data: {} } }, []],
] as const)('a save that %s once its user has signed in again loses nothing', async (_case, answer, opened) => {
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  Api.API_TOKEN = 'first'
  network.plan({ 'api/users/users-campaigns': 'hold' })
  const draft = new CampaignDraft({}, aScene())
  draft.changeTitle('Mine')
  const saved = draft.save()
  await waitFor(() => expect(network.sent).toHaveLength(1))
  Api.API_TOKEN = 'second'
  network.sent[0]?.answer(answer)
  await saved
  expect(scenes.calls.filter(([, scene]) => scene !== 'message')).toMatchObject(opened)
})

test('a campaign that is being saved is not sent twice', async () => {
  network.plan({ 'api/users/users-campaigns': 'hold' })
  const draft = new CampaignDraft({}, aScene())
  const saved = draft.save()
  await draft.save()
  await waitFor(() => expect(network.sent).toHaveLength(1))
  network.sent[0]?.answer({ body: { data: {} } })
  await saved
  expect(network.sent).toHaveLength(1)
})
