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
])('a failure is told once, in words that are meant for users: %s', (_, failure, told) => {
  const push = jest.spyOn(Router, 'push').mockReturnValue(undefined)
  showFailure(failure, 'Not sent.')
  expect(push.mock.lastCall?.[1] ?? null).toEqual(told && expect.objectContaining({ title: told[0], message: told[1] }))
  push.mockRestore()
})
