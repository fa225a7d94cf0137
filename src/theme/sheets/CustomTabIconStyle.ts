import { device } from '@/platform/device'
import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const CustomTabIconStyle = ScaledSheet.create({
  mainContainerTabIcon: {
    alignItems: 'center',
    justifyContent: 'center',
    ...(device.isPad && { width: '32@s', height: '32@s' }),
  },
  entryInfoTabBar: { position: 'absolute', top: '-5@s', right: '-8@s' },
  entryInfoUnreadSmall: {
    minWidth: '20@s',
    height: '20@s',
    paddingHorizontal: '4@s',
    borderRadius: '20@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.red,
  },
  entryInfoUnreadSmallText: { textAlign: 'center', color: Colors.white },
})
