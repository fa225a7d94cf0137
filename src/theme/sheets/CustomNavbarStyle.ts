import { isIphoneX } from '@/theme/sizes'
import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const CustomNavbarStyle = ScaledSheet.create({
  flexDirRow: { flexDirection: 'row' },
  backgroundImage: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  mainContainerCustomNavbar: { flexDirection: 'row', alignItems: 'center' },
  mainContainerLeftAction: { flex: 0.25, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  mainContainerRightAction: { flex: 0.25, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  containerTitle: {
    flex: 0.5,
    height: '45@s',
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: isIphoneX() ? '5@s' : 0,
    paddingBottom: isIphoneX() ? 0 : '3@s',
  },
  containerImageChat: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  borderBottom: { borderBottomWidth: '2@s', borderBottomColor: Colors.gray7 },
})
