import { dayOf, isMinor, type RegistrationParams, startingUserInfo, type UserInfo } from './userInfo'

test.each<[string, Partial<RegistrationParams>, Partial<UserInfo>]>([
  ['an address known from the network', { hasEmail: true, profileData: { user_email: 'a@b.it' } }, { email: 'a@b.it' }],
  ['no address without `hasEmail`', { profileData: { user_email: 'a@b.it' } }, { email: '' }],
  [
    'no address that the service has made up',
    { hasEmail: true, profileData: { user_email: '123@facebook-user.example.org' } },
    { email: '' },
  ],
  [
    'a name without what no username has',
    { profileData: { user_name: 'Nora di Field!' } },
    { username: 'NoradiField!' },
  ],
  [
    'no more than 30 characters of a name',
    { profileData: { user_name: 'n'.repeat(40) } },
    { username: 'n'.repeat(30) },
  ],
  [
    'the name on Instagram',
    { method: 'ig', profileData: { user_name: 'a b', username: 'ab.c' } },
    { username: 'ab.c' },
  ],
  ['a gender by its first letters', { profileData: { gender: 'fe' } }, { gender: 'f' }],
  ['no gender for any other text', { profileData: { gender: 'other' } }, { gender: null }],
  ['nothing when nothing is known', {}, { email: '', username: '', birthday: null, gender: null, city: '' }],
])('the steps start from %s', (_, params, expected) => {
  const opened = { steps: [1, 2, 3], hasEmail: false, withPassword: false, ...params }
  expect(startingUserInfo(opened)).toMatchObject(expected)
})

test.each([
  ['1994-05-17', '1994-05-17'],
  ['1994-05-17T00:00:00.000Z', '1994-05-17'],
  ['1994-05-17 23:30:00', '1994-05-17'],
  ['05/17/1994', '1994-05-17'], // Facebook's
  ['0000-00-00', null],
  ['1994-02-30', null],
  ['soon', null],
  ['', null],
])('the date text "%s" names the day %s', (text, day) => {
  expect(dayOf(text)).toBe(day)
})

test.each([
  ['2008-06-15', '2026-06-14', true],
  ['2008-06-15', '2026-06-15', false],
  ['2008-02-29', '2026-02-28', true],
  ['2008-02-29', '2026-03-01', false],
])('born on %s, on %s: a minor is %s', (day, today, expected) => {
  jest.useFakeTimers({ now: new Date(`${today}T12:00:00`) })
  expect(isMinor(day)).toBe(expected)
  jest.useRealTimers()
})
