import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

const row = { flexDirection: 'row', alignItems: 'center' } as const

export const WalletStyle = ScaledSheet.create({
  lastUpdateText: { textAlign: 'center', color: Colors.gray2 },
  containerQvtHeader: { ...row, justifyContent: 'center' },
  numQvtText: { marginRight: '5@vs' },
  symbol: { width: '28@vs', height: '28@vs' },
  containerButtonHeaderQVT: { ...row, justifyContent: 'center' },
  buttonHeaderWallet: {
    marginHorizontal: '3@s',
    paddingVertical: '8@vs',
    paddingHorizontal: '15@s',
    borderRadius: '20@vs',
    backgroundColor: Colors.gray7,
  },
  earnMoreText: { textAlign: 'center', color: Colors.blue },

  body: { flex: 1 },
  headerList: { ...row, paddingHorizontal: '15@vs' },
  headerListText: { textAlign: 'left', color: Colors.gray2 },
  // The header's labels and the rows below share these widths.
  typeColumn: { flex: 0.12 },
  descColumn: { flex: 0.63 },
  creditsColumn: { flex: 0.25 },

  mainContainerItem: {
    ...row,
    minHeight: '90@vs',
    marginVertical: '5@vs',
    paddingHorizontal: '15@vs',
    backgroundColor: Colors.white,
  },
  containerTitle: { justifyContent: 'center', paddingRight: '10@s' },
  date: { color: Colors.gray3 },
  containerValue: { ...row },
  price: { marginRight: '3@s' },
  credits: { marginRight: '3@s', color: Colors.gray2 },
  placeholderTransaction: { height: '90@vs', marginVertical: '5@vs', backgroundColor: Colors.gray6 },
})
