import { Colors } from '../Colors'
import { ScaledSheet, WindowWidth } from '../scale'

export const PushNotificationStyle = ScaledSheet.create({
  mainContainer: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    alignItems: 'center',
  },
  templateGeneral: {
    flexDirection: 'row',
    alignItems: 'center',
    width: WindowWidth * 0.95,
    minHeight: '70@s',
    paddingVertical: '3@s',
    paddingHorizontal: '10@s',
    borderRadius: '10@s',
    backgroundColor: Colors.white,
  },
  infoGeneral: { flex: 1, maxHeight: '80@s', marginLeft: '10@s', marginRight: '2@s', overflow: 'hidden' },
  campaignImage: { width: '45@s', height: '45@s', borderRadius: '5@s' },
  container: {
    maxWidth: WindowWidth * 0.95,
    paddingVertical: '10@s',
    paddingHorizontal: '15@s',
    borderRadius: '15@s',
    backgroundColor: Colors.black_o1,
  },
  message: { color: Colors.white, textAlign: 'center' },
})
