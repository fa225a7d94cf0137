import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const DatePickerStyle = ScaledSheet.create({
  modalContainer: {
    flex: 1,
    justifyContent: 'flex-end',
    paddingHorizontal: '20@s',
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  dialogContainer: {
    marginBottom: '15@vs',
    paddingHorizontal: '10@s',
    paddingVertical: '20@vs',
    borderRadius: '20@vs',
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  confirmContainer: { alignItems: 'center', paddingTop: '10@vs' },
  confirmText: { color: Colors.blue },
  cancelContainer: {
    alignItems: 'center',
    marginBottom: '40@vs',
    paddingVertical: '20@vs',
    borderRadius: '20@vs',
    backgroundColor: Colors.white,
  },
  cancelText: { color: Colors.black },
})
