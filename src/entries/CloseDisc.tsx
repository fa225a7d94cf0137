import { GlyphButton } from '@/components/GlyphButton'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { clearOfTop } from '@/theme/sizes'

/** The close button of a screen without a bar, in the corner above everything else. */
export const CloseDisc = ({ onPress }: { onPress: () => void }) => (
  <GlyphButton name="exit" size={scale(12)} color={Colors.white} style={styles.disc} onPress={onPress} />
)

const styles = ScaledSheet.create({
  disc: {
    position: 'absolute',
    top: clearOfTop(40),
    right: '20@s',
    zIndex: 9999,
    width: '26@s',
    height: '26@s',
    borderRadius: '13@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.black,
  },
})
