import { WalletAddressValidator } from './WalletAddressValidator'

const small = '51f00000000000000000000000000000000abcde'

test.each([
  [`0x${small}`, true],
  [`0x${small.toUpperCase()}`, true],
  [small, true],
  ['1'.repeat(40), true],
  [`0x${small.replace('a', 'A')}`, false],
  [`0X${small}`, false],
  [small.slice(1), false],
  [`${small}0`, false],
  [` ${small}`, false],
  [`${small}\n`, false],
  ['', false],
  [null, false],
])('%j: %s', (address, isValid) => expect(WalletAddressValidator.isValidAddress(address)).toBe(isValid))
