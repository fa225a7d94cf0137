import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { storage } from '@/platform/storage'
import { type SearchEntry, SimpleSearchView } from './SimpleSearchView'

const scenes = recordScenes()
const scene = aScene()

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('rows are those found for the text last typed; without any the recent ones come back', async () => {
  await storage.setItem('lastResearch-followers', '[{"name":"@recent"}]')
  const searches: {
    text: string
    answer: (data: SearchEntry[] | { per_page: number; data: SearchEntry[] }) => void
  }[] = []
  const search = (text: string) =>
    new Promise<{ data: { data: SearchEntry[] } }>((resolve) => {
      searches.push({ text, answer: (data) => resolve({ data: { data: data as SearchEntry[] } }) })
    })
  await render(
    <SimpleSearchView
      scene={scene}
      searchCallback={search}
      hintsKey="followers"
      headerText="Users"
      inputPlaceholder="Find"
    />,
  )
  const type = async (text: string) => {
    await fireEvent.changeText(screen.getByLabelText('Find'), text)
    await act(() => jest.advanceTimersByTimeAsync(500))
  }
  const answer = (request: number, ...reply: Parameters<(typeof searches)[0]['answer']>) =>
    act(async () => searches[request]?.answer(...reply))
  const shown = () => [screen.getByRole('header'), ...screen.getAllByText(/^@/)].map(({ props }) => props.children)

  expect(shown()).toEqual(['Recent searches', '@recent'])
  await type('a')
  await type('an')
  await answer(1, { per_page: 20, data: [{ name: '@anna' }] })
  await answer(0, [{ name: '@carla' }])
  expect(shown()).toEqual(['Users', '@anna'])
  await type('')
  expect(searches.map(({ text }) => text)).toEqual(['a', 'an', ''])
  await answer(2, [{ name: '@carla' }])
  expect(shown()).toEqual(['Recent searches', '@recent'])
})

test.each([
  ['on the page', '[]', 1, []],
  ['in a popup if there are recent ones', '[{"name":"@recent"}]', 0, [['push', 'message', { title: 'Oops!' }]]],
])('a failed search says so %s', async (_, recent, buttons, messages) => {
  await storage.setItem('lastResearch-followers', recent)
  await render(<SimpleSearchView scene={scene} searchCallback={() => Promise.reject('offline')} hintsKey="followers" />)
  await fireEvent.changeText(screen.getByDisplayValue(''), 'an')
  await act(() => jest.advanceTimersByTimeAsync(500))
  expect(screen.queryAllByText('Try again')).toHaveLength(buttons)
  expect(scenes.calls).toMatchObject(messages)
  expect(screen.queryByText(/did not return any results/)).toBeNull()
  await fireEvent.changeText(screen.getByDisplayValue('an'), '')
  await act(() => jest.advanceTimersByTimeAsync(500))
  expect(screen.queryByText('Try again')).toBeNull()
})
