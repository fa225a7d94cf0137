import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { storage } from '@/platform/storage'
import { SearchView } from './SearchView'

const scenes = recordScenes()
const scene = aScene()

beforeEach(() => {
  jest.useFakeTimers()
  network.plan({ 'api/search': 'hold' })
})
afterEach(() => jest.useRealTimers())

const tags = (...labels: string[]) => labels.map((label) => ({ label, bestPicture: null, photoCount: 1 }))
const pageOf = (found: object) => ({ body: { data: { current_page: 1, next_page_url: null, data: found } } })
const sent = () => network.sent.map(({ query }) => Object.fromEntries(query))
const answer = (request: number, reply: Parameters<(typeof network.sent)[0]['answer']>[0]) =>
  act(async () => network.sent[request]?.answer(reply))
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const type = async (text: string) => {
  await fireEvent.changeText(screen.getByLabelText('Search'), text)
  await pass(500)
}
const scrollToEnd = () => fireEvent(screen.getByTestId('results'), 'endReached')
const shown = () => screen.queryAllByText(/^#/).map(({ props }) => props.children)

test('the rows are those of the text last typed, whichever reply comes last', async () => {
  await render(<SearchView scene={scene} />)
  await type('su')
  await fireEvent.changeText(screen.getByLabelText('Search'), 'suns')
  await pass(499)
  await type('sunse')
  expect(sent()).toEqual([
    { searched_key: 'su', page: '1' },
    { searched_key: 'sunse', page: '1' },
  ])
  await answer(1, pageOf({ tags: tags('#sunset') }))
  await answer(0, pageOf({ tags: tags('#summer') }))
  expect(shown()).toEqual(['#sunset'])

  await type('')
  expect(shown()).toEqual([])
  expect(screen.getByText('Start searching')).toBeTruthy()
})

test('a search that fails after the user has gone on is repeated when they come back', async () => {
  await render(<SearchView scene={scene} />)
  await fireEvent.changeText(screen.getByLabelText('Search'), 'sun')
  scenes.opening++ // before the search begins
  await pass(500)
  await answer(0, 'offline')
  expect(scenes.calls).toEqual([])
  await act(async () => scene.enter())
  await answer(1, pageOf({ tags: tags('#sunset') }))
  expect(shown()).toEqual(['#sunset'])
  await act(async () => scene.enter())
  expect(sent()).toHaveLength(2)
})

test('a failed page is requested again, and a late one for an earlier text is ignored', async () => {
  await render(<SearchView scene={scene} selectedIndex="tags" />)
  await type('a')
  await answer(0, pageOf({ tags: tags('#a1') }))
  await scrollToEnd()
  await scrollToEnd()
  await answer(1, { status: 500 })
  expect(scenes.calls).toMatchObject([['push', 'message', { title: 'Oops!' }]])
  await scrollToEnd()
  await answer(2, pageOf({ tags: tags('#a2') }))
  expect(shown()).toEqual(['#a1', '#a2'])

  await scrollToEnd()
  await type('b')
  await answer(4, pageOf({ tags: tags('#b1') }))
  await answer(3, pageOf({ tags: tags('#a3') }))
  expect(shown()).toEqual(['#b1'])
  await scrollToEnd()
  await answer(5, pageOf({}))
  await scrollToEnd()
  expect(sent().slice(1)).toEqual([
    { filter: 'tags', searched_key: 'a', page: '2' },
    { filter: 'tags', searched_key: 'a', page: '2' },
    { filter: 'tags', searched_key: 'a', page: '3' },
    { searched_key: 'b', page: '1' },
    { filter: 'tags', searched_key: 'b', page: '2' },
  ])
})

test('all kinds together show five rows each, and a link to the others', async () => {
  await render(<SearchView scene={scene} />)
  await type('a')
  const campaigns = [{ id: 1, title: 'Still Water', likesCount: 1 }]
  await answer(0, pageOf({ users: null, campaigns, tags: tags('#1', '#2', '#3', '#4', '#5', '#6') }))
  expect(shown()).toHaveLength(5)
  expect(screen.getAllByText('1 photo')).toHaveLength(5)
  expect(screen.getByText('1 star')).toBeOnTheScreen()
  await fireEvent.press(screen.getByText(/See all/))
  expect(shown()).toHaveLength(6)
  expect(screen.queryByText('Still Water')).toBeNull()
  expect(network.sent).toHaveLength(1)
})

test('a secret campaign that is pressed again while the service is slow is unlocked once', async () => {
  network.plan({ 'api/campaigns/1/unlock': 'hold' })
  await render(<SearchView scene={scene} />)
  await type('CODE')
  await answer(0, pageOf({ campaigns: [{ id: 1, title: 'Night Shift', isUnlocked: true, code: 'CODE' }] }))
  for (let press = 0; press < 3; press++) {
    await fireEvent.press(screen.getByText('Night Shift'))
    await pass(2000)
  }
  await answer(1, { body: { data: {} } })
  expect(network.sent).toHaveLength(2)
  expect(scenes.calls).toMatchObject([['push', 'message', { title: 'Wonderful' }]])
})

test('invalid rows don’t hide the others, also those of earlier searches', async () => {
  const users = [null, { id: 1, name: {} }, { id: 2, name: '#user', firstname: {}, lastname: 'B' }]
  const campaigns = [null, { id: 1, title: {} }, { id: 2, title: '#campaign' }]
  await storage.setItem('lastResearch-search-campaigns', JSON.stringify(campaigns))
  await render(<SearchView scene={scene} />)
  await screen.findByText('#campaign')
  await type('a')
  await answer(0, pageOf({ users, campaigns, tags: [null, { label: {} }, ...tags('#tag')] }))
  expect(shown()).toEqual(['#user', '#campaign', '#tag'])
})

test('a failed search doesn’t say that nothing was found, and can be repeated', async () => {
  await render(<SearchView scene={scene} />)
  await type('sun')
  await answer(0, 'offline')
  expect(scenes.calls).toEqual([])
  expect(screen.queryByText(/did not return any results/)).toBeNull()
  await fireEvent.press(screen.getByText('Try again'))
  await answer(1, pageOf({ tags: tags('#sunset') }))
  expect(shown()).toEqual(['#sunset'])

  // The old rows stay, so a popup has to say it.
  await type('suns')
  await answer(2, 'offline')
  expect(scenes.calls).toMatchObject([['push', 'message', { title: 'Oops!' }]])
  expect(shown()).toEqual(['#sunset'])

  // This tab has no old rows.
  await fireEvent.press(screen.getByRole('tab', { name: 'Account' }))
  await type('sunse')
  await answer(3, 'offline')
  expect(screen.getByText('Try again')).toBeTruthy()
  expect(scenes.calls).toHaveLength(1)
})
