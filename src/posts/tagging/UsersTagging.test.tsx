import { network } from '@testing/network'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { TaggedUsers } from './TaggedUsers'
import { UsersTagging } from './UsersTagging'

const SEARCH = 'api/search'
const found = (...names: string[]) => ({
  body: {
    data: { current_page: 1, next_page_url: null, data: { users: names.map((name, i) => ({ id: i + 1, name })) } },
  },
})
const queryOf = (index: number) => Object.fromEntries(network.sent[index]?.query ?? [])

test('quick typing starts only one search, and answers to earlier searches are ignored', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] })
  network.plan({ [SEARCH]: 'hold' })
  const tagged = new TaggedUsers()
  const onComplete = jest.fn()
  const view = (text: string) => <UsersTagging text={text} taggedUsers={tagged} onComplete={onComplete} style={{}} />
  const pause = () => act(async () => jest.advanceTimersByTime(300))
  await render(view(''))
  for (const text of ['@j', '@jo', '@joh']) await screen.rerender(view(text))
  await pause()
  expect(network.sent).toHaveLength(1)
  expect(queryOf(0)).toEqual({ searched_key: 'joh', page: '1', filter: 'users' })

  await screen.rerender(view(tagged.complete('@joh', 'john', 1)))
  await screen.rerender(view('@john @m'))
  await pause()
  expect(queryOf(1)).toMatchObject({ searched_key: 'm', 'userIdsToExclude[]': '1' })
  await act(async () => network.sent[1]?.answer(found('mira')))
  await act(async () => network.sent[0]?.answer(found('john')))
  expect(screen.queryByText('john')).toBeNull()
  await fireEvent.press(screen.getByText('mira'))
  expect(onComplete).toHaveBeenCalledWith('@john @mira ')

  await screen.rerender(view('@john @mx'))
  await pause()
  await act(async () => network.sent.at(-1)?.answer(found()))
  expect(screen.queryByTestId('tagging')).toBeNull()
})
