import { aComment, aUser } from '@service/builders'
import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { MultipleChoiceModalOptions } from '@/components/overlays/MultipleChoiceModal'
import { CommentReported } from './CommentReported'

const scenes = recordScenes()
const reports = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ user: aUser(), message: `Reason ${index + 1}`, createdAt: '' }))

const shown = () => screen.queryAllByText(/^Reason/).length

test.each([
  [2, 2],
  [5, 3],
])('with %s reports, %s are shown at first', async (count, first) => {
  await render(
    <CommentReported comment={aComment({ userReportedComments: reports(count) })} refreshCallback={() => {}} />,
  )
  expect(screen.getByText(`Reports [${count}]`)).toBeTruthy()
  expect(shown()).toBe(first)
  if (count === first) return expect(screen.queryByText(/^See reports/)).toBeNull()
  await fireEvent.press(screen.getByText(`See reports [${count - first}]`))
  expect(shown()).toBe(count)
  await fireEvent.press(screen.getByText('Hide reports'))
  expect(shown()).toBe(first)
})

test('a refused deletion doesn’t reload the list, a resolved report does', async () => {
  const reload = jest.fn()
  network.plan({ 'api/post-comments/moderate': { status: 500 } })
  await render(<CommentReported comment={aComment({ id: 7 })} refreshCallback={reload} />)
  await fireEvent.press(screen.getByText('Delete'))
  const sheet = scenes.calls.at(-1)?.[2] as MultipleChoiceModalOptions
  await act(async () => sheet.buttons?.[0]?.onPress('spam'))
  expect(scenes.calls.at(-1)).toMatchObject(['push', 'message', { message: 'An error has occurred.' }])
  expect(reload).not.toHaveBeenCalled()

  network.plan({ 'api/post-comments/moderate': { body: { data: {} } } })
  await fireEvent.press(screen.getByText('Solve'))
  expect(reload).toHaveBeenCalledTimes(1)
  expect(network.sent.map(({ query }) => Object.fromEntries(query))).toMatchObject([
    { reportConfirmation: 'true', postCommentId: '7', rejectionMessage: 'spam' },
    { reportConfirmation: 'false', postCommentId: '7' },
  ])
})
