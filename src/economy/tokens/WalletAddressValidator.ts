export const WalletAddressValidator = {
  /** Mixed case is refused: it would be a checksum, and without verifying that, a typing error could pass. */
  isValidAddress: (value: unknown) => typeof value === 'string' && /^(0x)?([\da-f]{40}|[\dA-F]{40})$/.test(value),
}
