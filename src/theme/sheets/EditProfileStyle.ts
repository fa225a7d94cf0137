import { Colors } from '../Colors'
import { ScaledSheet } from '../scale'

export const EditProfileStyle = ScaledSheet.create({
  /** At the lower right of the picture. */
  containerIconEdit: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: '26@s',
    height: '26@s',
    borderRadius: '13@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.blue,
  },
})
