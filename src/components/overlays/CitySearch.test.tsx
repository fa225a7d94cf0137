import { network } from '@testing/network'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { CitySearch } from './CitySearch'

const place = (name: string, more: object = {}) => ({
  objectID: name,
  locale_names: [name],
  administrative: ['Region'],
  country: 'Italy',
  country_code: 'it',
  admin_level: 8,
  ...more,
})
const reply = (...hits: unknown[]) => ({ body: { success: true, data: { hits } } })
const searched = () => network.sent.map(({ query }) => query[0]?.[1])
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('City'), text)
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

const onSelected = jest.fn()
beforeEach(() => {
  jest.useFakeTimers()
  onSelected.mockClear()
  network.plan({ 'api/v5/searchPlaces': 'hold' })
})
afterEach(() => jest.useRealTimers())

test('the results belong to the text typed last, even if an earlier reply comes later', async () => {
  await render(<CitySearch onSelected={onSelected} />)
  await type('Ro')
  await pass(200)
  await type('Rom')
  await pass(300)
  await type('Romb')
  await pass(300)
  expect(searched()).toEqual(['Rom', 'Romb'])
  await act(async () => network.sent[1]?.answer(reply(place('Rombiolo'))))
  await act(async () => network.sent[0]?.answer(reply(place('Roma'))))
  expect(screen.getByText('Rombiolo')).toBeTruthy()
  expect(screen.queryByText('Roma')).toBeNull()
})

test('choosing a place calls back once, fills the field and starts no search', async () => {
  await render(<CitySearch city="Rom" onSelected={onSelected} />)
  await act(async () => network.sent[0]?.answer(reply(place('Roma'))))
  await fireEvent.press(screen.getByText('Roma'))
  await pass(1000)
  expect(onSelected.mock.calls).toEqual([[{ city: 'Roma', cityJson: { ...place('Roma'), _highlightResult: {} } }]])
  expect(screen.getByLabelText('City').props.value).toBe('Roma')
  expect(searched()).toEqual(['Rom'])
})

test('only towns are offered; a reply without any says so, and a failed search can be repeated', async () => {
  await render(<CitySearch city="x" onSelected={onSelected} />)
  const hits = [
    place('Quarter', { admin_level: 9 }),
    place('Abroad', { admin_level: 9, country_code: 'fr' }),
    place('Nowhere', { country: undefined }),
    place('Nameless', { locale_names: [] }),
    place('Odd', { locale_names: [{}], administrative: 7 }),
    null,
  ]
  await act(async () => network.sent[0]?.answer(reply(...hits)))
  expect(screen.getAllByText(/Region/)).toHaveLength(1)
  expect(screen.getByText('Abroad')).toBeTruthy()
  await type('xy')
  await pass(300)
  await act(async () => network.sent[1]?.answer({ status: 500 }))
  expect(screen.queryByText(/did not return any results/)).toBeNull()
  await fireEvent.press(screen.getByText('Try again'))
  expect(searched()).toEqual(['x', 'xy', 'xy'])
  await act(async () => network.sent[2]?.answer(reply()))
  expect(screen.getByText(/did not return any results/)).toBeTruthy()
  expect(screen.queryByText('Try again')).toBeNull()
})
