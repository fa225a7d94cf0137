import { validateEmail, validatePassword } from './validation'

test.each([
  ['Abcdef1!', true],
  ["Abcdef1'", true],
  ['Àbcdefg1!', false],
  ['Abcde1!', false],
  ['abcdef1!', false],
  ['ABCDEF1!', false],
  ['Abcdefg!', false],
  ['Abcdefg1', false],
  ['Abcdefg1-', false],
  ['Abcd\nef1!', false],
])('the password %j is accepted: %s', (text, accepted) => expect(validatePassword(text)).toBe(accepted))

test.each([
  ['anna@example.com', true],
  ['anna.b+c@mail.example.museum', true],
  ['"anna @ home"@example.com', true],
  ['anna@[10.0.0.1]', true],
  ['anna@example.c', false],
  ['anna..b@example.com', false],
  ['.anna@example.com', false],
  [' anna@example.com', false],
  ['anna@example.com ', false],
  ['anna@b@example.com', false],
  ['anna@example', false],
  ['@example.com', false],
])('the address %j is accepted: %s', (text, accepted) => expect(validateEmail(text)).toBe(accepted))
