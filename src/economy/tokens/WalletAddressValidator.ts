export const WalletAddressValidator = {
  /** Letters are all small or all capital: no checksum can be told from a slip here. */
  isValidAddress: (value: unknown) => typeof value === 'string' && /^(0x)?([\da-f]{40}|[\dA-F]{40})$/.test(value),
}
