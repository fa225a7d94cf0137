import { aCampaign, aPhoto, aUser } from '@service/builders'
import { type Answer, network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import type { OptionEntry } from '@/components/overlays/ActionSheetMenu'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { notifyChange } from '@/navigation/changes'
import { UserDataStorage } from '@/session/UserDataStorage'
import { store } from '@/store/store'
import { CampaignDetails } from './CampaignDetails'
import { ShownCampaign } from './ShownCampaign'

const scenes = recordScenes()
let scene = aScene()
beforeEach(() => {
  scene = aScene()
})

const photos = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, i) => ({
    photo: aPhoto({ id: from + i, message: `#${from + i}` }),
    user: aUser({ name: `author ${from + i}` }),
  }))
const page = (current_page: number, data: unknown[], more: object = {}): Answer => ({
  body: { data: { list: { current_page, next_page_url: 'more', data }, ...more } },
})
const detail = (fields: object = {}): Answer => ({
  body: { data: { campaign: aCampaign({ id: 7, title: 'Seven', ...fields }), owner: aUser({ id: 1, name: 'owner' }) } },
})

const open = async (fields?: object) => {
  network.plan({ 'api/campaigns/7': detail(fields), 'api/campaigns/7/photos': 'hold' })
  await render(
    <Provider store={store}>
      <CampaignDetails id={7} scene={scene} />
    </Provider>,
  )
  await screen.findByText('Seven')
}
const asked = () => network.sent.filter(({ path }) => path.endsWith('/photos'))
const answer = (index: number, reply: Answer) => act(async () => asked()[index]?.answer(reply))

test('a late answer about the former campaign of the scene is not shown', async () => {
  network.plan({ 'api/campaigns/7': 'hold', 'api/campaigns/8': detail({ id: 8, title: 'Eight' }) })
  const shown = new ShownCampaign(7)
  const first = shown.load()
  shown.switchTo(8)
  network.sent[0]?.answer(detail())
  expect(await first).toBe(false)
  await waitFor(() => expect(shown.state.campaign?.title).toBe('Eight'))
})

test.each([
  ['the user comes back to it', () => scene.enter()],
  ['the user asks for it', () => fireEvent.press(screen.getByText('Try again'))],
])('a campaign that couldn’t be loaded is loaded when %s', async (_case, comeBack) => {
  network.plan({ 'api/campaigns/7': 'hold' })
  await render(
    <Provider store={store}>
      <CampaignDetails id={7} scene={scene} />
    </Provider>,
  )
  scenes.opening++
  await act(async () => network.sent[0]?.answer('offline'))
  expect(scenes.calls).toEqual([])
  network.plan({ 'api/campaigns/7': detail() })
  await act(async () => comeBack())
  expect(await screen.findByText('Seven')).toBeTruthy()
})

test('a photo of the grid opens itself, behind the top ones', async () => {
  await open()
  await answer(0, page(1, photos(4, 6), { top: photos(1, 3), hot: photos(8, 8) }))
  const press = async (label: string) => {
    await fireEvent.press(screen.getByRole('button', { name: label }))
    const [, key, params] = scenes.calls.at(-1) as [
      string,
      string,
      {
        selectedIndex: number
        paginator?: { state: { items: ReturnType<typeof photos> } }
        photos?: ReturnType<typeof photos>
      },
    ]
    return [key, (params.photos ?? params.paginator?.state.items)?.[params.selectedIndex]?.photo.message]
  }
  for (const label of ['#2', '#5', '#8']) expect(await press(label)).toEqual(['photoGallery', label])
})

test('a reload drops a page that was on its way, and keeps the old photos until the new ones are there', async () => {
  await open()
  await answer(0, page(1, photos(1, 2)))
  await act(async () => void screen.getByTestId('campaign-photos').props.onEndReached())
  notifyChange('campaignDetails')
  await act(async () => scene.enter())
  await waitFor(() => expect(asked()).toHaveLength(3))
  await answer(1, page(2, photos(3, 4)))
  expect(screen.queryByLabelText('#3')).toBeNull()
  await answer(2, page(1, photos(5, 6)))
  expect(screen.getByLabelText('#5')).toBeTruthy()
  expect(asked().map(({ query }) => Object.fromEntries(query).page)).toEqual(['1', '2', '1'])
})

test.each<[string, object]>([
  ['a grid', {}],
  ['a match without one', { isMatch: true, hasStartedRandomRanking: true }],
])('a failure to load photos is shown once: by %s, and by a popup when there are old ones', async (_, fields) => {
  await open(fields)
  const told = () => [screen.queryAllByText('Try again').length, scenes.calls.length]
  const pull = async (requests: number) => {
    await act(async () => void screen.getByTestId('campaign-photos').props.refreshControl.props.onRefresh())
    await waitFor(() => expect(asked()).toHaveLength(requests))
  }
  await answer(0, 'offline')
  expect(told()).toEqual([1, 0])
  await pull(2)
  await answer(1, 'offline')
  expect(told()).toEqual([1, 0])
  await fireEvent.press(screen.getByText('Try again'))
  expect(told()).toEqual([0, 0])
  await answer(2, { body: { data: { list: { current_page: 1, next_page_url: null, data: photos(1, 2) } } } })
  await pull(4)
  await answer(3, 'offline')
  expect(scenes.calls).toMatchObject([['push', 'message', { title: 'Error' }]])
})

test.each([
  ['star', 'api/campaigns/favourites/7/add', 'Add to favourites'],
  ['hiding', 'api/v5/archiveAndRestoreCampaign', 'Hide campaign'],
])('the %s of one campaign neither changes nor holds up the next one in its scene', async (_, path, action) => {
  Api.API_TOKEN = 'token'
  await UserDataStorage.setData({ noShowAgainPopupHideCampaign: true })
  network.plan({
    'api/wizard-campaigns/7': detail(),
    'api/campaigns/8': detail({ id: 8, title: 'Eight' }),
    'api/campaigns/favourites/8/add': 'hold',
    [path]: 'hold',
  })
  const leave = jest.fn()
  const details = (id: number) => (
    <Provider store={store}>
      <CampaignDetails id={id} isWizard scene={aScene({ leave })} />
    </Provider>
  )
  const sent = (wanted: string) => network.sent.find((request) => request.path === wanted)

  const { rerender } = await render(details(7))
  await fireEvent.press(await screen.findByLabelText('More'))
  const menu = scenes.calls.at(-1)?.[2] as { blocks: OptionEntry[][] }
  const entry = menu.blocks.flat().find(({ name }) => name === action)
  await act(async () => void entry?.callback?.())
  await rerender(details(8)) // the router keeps `isWizard`
  await screen.findByText('Eight')
  await fireEvent.press(screen.getByLabelText('Add to favourites'))
  await act(async () => sent(path)?.answer({}))
  expect(screen.getByLabelText('Add to favourites')).toBeTruthy()
  expect(leave).not.toHaveBeenCalled()
  await act(async () => sent('api/campaigns/favourites/8/add')?.answer({}))
  expect(screen.getByLabelText('Remove from favourites')).toBeTruthy()
})

test.each([
  ['its owner', 1, true, true],
  ['its owner, who may no longer create any', 1, false, false],
  ['another creator', 2, true, false],
])('whether %s can edit a campaign', async (_, userId, canCreateCampaigns, isOffered) => {
  GlobalState.set({ [GLOBAL_USER_ID]: userId })
  await UserDataStorage.setData({ canCreateCampaigns })
  await open()
  await fireEvent.press(screen.getByLabelText('More'))
  const menu = scenes.calls.at(-1)?.[2] as { blocks: OptionEntry[][] }
  const names = menu.blocks.map(([entry]) => entry?.name)
  expect(names).toContain('Add to favourites')
  expect(names.includes('Edit')).toBe(isOffered)
})

test.each<[string, Answer, object[]]>([
  ['without its owner', { body: { data: { campaign: aCampaign({ id: 7 }) } } }, []],
  ['that the service refuses', { status: 404, body: { message: 'It has ended' } }, [{ message: 'It has ended' }]],
])('a campaign %s leaves a page with a back button', async (_, reply, messages) => {
  network.plan({ 'api/campaigns/7': reply })
  const leave = jest.fn()
  await render(
    <Provider store={store}>
      <CampaignDetails id={7} scene={aScene({ leave })} />
    </Provider>,
  )
  expect(await screen.findByText('Try again')).toBeVisible()
  expect(scenes.calls).toMatchObject(messages.map((message) => ['push', 'message', message]))
  await fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  await waitFor(() => expect(leave).toHaveBeenCalled())
})

test.each<[string, unknown]>([
  ['null', null],
  ['a text', 'text'],
  ['a number', 0],
  ['a list', [null, 'text', {}]],
  ['a record', { id: null }],
])('with %s for every field there is still a campaign to see, and photos', async (_, value) => {
  const all = (record: object, kept: object) =>
    Object.fromEntries([...Object.keys(record).map((name) => [name, value]), ...Object.entries(kept)])
  const campaign = aCampaign({ social: { socialName: '', socialLogo: '' }, detailTitle: '', isFavourited: false })
  network.plan({
    'api/campaigns/7': {
      body: {
        data: {
          campaign: all(campaign, { id: 7, title: 'Seven', hasStartedRanking: true, hasStartedRandomRanking: false }),
          owner: all(aUser(), { id: 5 }),
        },
      },
    },
    'api/campaigns/7/photos': page(1, [null, value, { photo: value, user: value }, ...photos(1, 2), ...photos(2, 2)], {
      top: [{ photo: all(aPhoto(), { id: 3 }), user: all(aUser(), { id: 4 }) }, value],
      hot: value,
    }),
  })
  await render(
    <Provider store={store}>
      <CampaignDetails id={7} scene={scene} />
    </Provider>,
  )
  await screen.findByText('Seven')
  expect(await screen.findAllByLabelText(/^#/)).toHaveLength(2)
  await fireEvent.press(screen.getAllByRole('tab')[1] as never)
  expect(screen.getByText('author 1')).toBeTruthy()
})
