import { ApiError } from '@/api/Api'
import { Router } from '@/navigation/Router'
import { showFailure } from './message'

const refused = (error: object, status: number | null = 400) =>
  new ApiError(status === null ? 'reason_transport_error' : 'reason_request_error', error, status)

test.each([
  [
    "the service's own words",
    refused({ title: 'Sorry', message: 'Votes are closed.' }),
    ['Sorry', 'Votes are closed.'],
  ],
  ['no words', refused({ title: '', message: '' }), ['Oops!', 'Not sent.']],
  ['no reply', refused({ message: 'No reply from the service.' }, null), ['Oops!', 'Not sent.']],
  ['an answer for the whole app', refused({ message: 'Be more careful.' }, 409), null],
])('a failure shows one message, with a text meant for users: %s', (_, failure, shown) => {
  const push = jest.spyOn(Router, 'push').mockReturnValue(undefined)
  showFailure(failure, 'Not sent.')
  expect(push.mock.lastCall?.[1] ?? null).toEqual(
    shown && expect.objectContaining({ title: shown[0], message: shown[1] }),
  )
  push.mockRestore()
})
