import { changed, emptyForm, loadedForm, type ProfileForm, sentForm, withUsername } from './profileForm'

const info = {
  username: 'noor',
  birthday: '1990-02-03',
  city: 'Bologna',
  gender: 'f',
  pets: [{ value: 'Dog', label: 'Dog', selected: true }],
  interestsV2: [{ value: 'sea', label: 'Sea', img: '', selected: false }],
}
const loaded = (fields: object = {}) => loadedForm(emptyForm, { ...info, ...fields })

test.each([
  ['n', true],
  ['_noor.2', true],
  ['a'.repeat(30), true],
  ['a'.repeat(31), 'Usernames can contain a maximum of 30 characters. Please choose a shorter one 😉'],
  ['', 'The username can contain only letters, numbers, dots or underscores'],
  ['.noor', 'The username can contain only letters, numbers, dots or underscores'],
  ['no..or', 'The username can contain only letters, numbers, dots or underscores'],
  ['noor.', 'The username can contain only letters, numbers, dots or underscores'],
])('the username %p', (username, expected) => {
  const { valid, disabledButton, usernameErrorText } = withUsername(loaded(), username)
  expect(valid || usernameErrorText).toBe(expected)
  expect(disabledButton).toBe(!valid)
})

test('missing mandatory fields are marked from the start', () => {
  expect(loaded({ username: undefined, birthday: undefined, city: '' })).toMatchObject({
    usernameError: true,
    birthdayErrorText: 'Mandatory field',
    cityError: true,
  })
})

const complete = { relationship: 'Single', qualification: 'Other', employment: 'Student' }

test.each<[name: string, fields: Partial<ProfileForm>, base: boolean, other: boolean]>([
  ['everything', complete, true, true],
  ['no gender', { ...complete, gender: null }, false, true],
  ['an empty answer', { ...complete, employment: '' }, true, false],
  ['children without their number', { ...complete, has_parent: true, children_number: null }, true, false],
  ['children', { ...complete, has_parent: true, children_number: '4+' }, true, true],
])('a section is complete with %s, or not', (_name, fields, completeBaseInfo, completeOtherInfo) => {
  expect(changed(loaded(), fields)).toMatchObject({ completeBaseInfo, completeOtherInfo, disabledButton: false })
})

test('a save sends the whole form, and a cleared answer as an empty text', () => {
  const sent = sentForm(changed(loaded({ anything: 'odd' }), { gender: null, children_number: null }))
  expect(sent).toMatchObject({ gender: '', children_number: '', interestsV2: info.interestsV2, anything: 'odd' })
  expect(sent).toMatchObject({ using_algolia: true, heightCollapsedInterests: 0, nameErrorText: '' })
  expect(sent).not.toHaveProperty('interests')
})
