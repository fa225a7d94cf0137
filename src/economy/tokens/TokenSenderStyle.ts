import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { PaddingFromBottom } from '@/theme/sizes'

const pill = { height: '40@s', borderRadius: '20@s', alignItems: 'center', justifyContent: 'center' } as const
const field = { minHeight: '55@s', borderRadius: '15@s', backgroundColor: Colors.gray7 } as const

/** Shared by the three screens of a transfer. */
export const TokenSenderStyle = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  secondary: { textAlign: 'center', color: Colors.gray2 },
  button: { ...pill, backgroundColor: Colors.gray5 },
  buttonOn: { backgroundColor: Colors.blue },
  buttonText: { color: Colors.white },

  // TokenSender
  top: { gap: '20@s', paddingTop: '30@s', paddingHorizontal: '20@s' },
  amountRow: { ...field, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  amount: { width: '150@s', height: '55@s', paddingVertical: 0, textAlign: 'center' },
  symbol: { position: 'absolute', right: '20@s', width: '28@s', height: '28@s' },
  bottom: {
    marginTop: 'auto',
    alignItems: 'center',
    gap: '10@s',
    paddingBottom: scale(20) + PaddingFromBottom,
  },
  next: { width: '45%' },

  // ValidateWallet
  form: { flexGrow: 1, alignItems: 'center', padding: '20@s', paddingTop: '30@s' },
  total: { flexDirection: 'row', alignItems: 'center', gap: '5@s', marginBottom: '30@s' },
  totalSymbol: { width: 18, height: 18 },
  address: {
    ...field,
    width: '100%',
    marginTop: '10@s',
    paddingVertical: '18@s',
    paddingHorizontal: '10@s',
    borderWidth: 1,
    textAlign: 'center',
  },
  verdict: { height: '20@s', marginTop: '8@s' },
  declaration: { flexDirection: 'row', alignItems: 'center', gap: '15@s', marginTop: '15@s', marginBottom: '30@s' },
  declarationTitle: { marginTop: '25@s' },
  declarationText: { flex: 1, color: Colors.gray1 },
  check: {
    width: 26,
    height: 26,
    borderRadius: 13,
    borderWidth: 2,
    borderColor: Colors.gray4,
    backgroundColor: Colors.white,
  },
  checked: { borderColor: Colors.blue, backgroundColor: Colors.blue },
  send: { width: '55%', marginTop: 'auto', marginBottom: PaddingFromBottom },

  // SuccessPage
  sent: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: '50@s', padding: '30@s' },
  sentText: { textAlign: 'center', color: Colors.white },
  continue: { ...pill, paddingHorizontal: '40@s', backgroundColor: Colors.white },
  continueText: { color: Colors.blue },
})
