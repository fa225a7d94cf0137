import { Text, View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { baseNavbarHeight, clearOfTop } from '@/theme/sizes'
import { InfoButton } from '../InfoButton'
import { overPicture } from '../overPicture'

interface ShuffleButtonProps {
  /** How many pairs may still be skipped; null until it is loaded. */
  numberOfShuffles: number | null
  disableShuffle?: boolean
  handlePressShuffle: () => void
}

function ShuffleButton({ numberOfShuffles, disableShuffle, handlePressShuffle }: ShuffleButtonProps) {
  const disabled = disableShuffle || numberOfShuffles === 0
  return (
    <TouchableOpacityDebounced
      disabled={disabled}
      style={[styles.shuffle, disabled && styles.disabled]}
      onPress={handlePressShuffle}
    >
      <View style={[CommonStyle.boxShadow, styles.pill]}>
        <Text style={[FontStyle.text_book_17, styles.count]}>{numberOfShuffles}</Text>
        <Icon name="skip" size={scale(15)} color={Colors.black} />
      </View>
      <Text style={[FontStyle.text_book_16, overPicture]}>{Strings.label_skip}</Text>
    </TouchableOpacityDebounced>
  )
}

interface Props extends ShuffleButtonProps {
  onClose?: () => void
  /** Only on a page of the challenges feed. */
  onInfo?: () => void
  /** False until the tutorial explains it. */
  showShuffleButton?: boolean
}

/** The buttons on top of the pairs, and on top of the explanations. */
export const MatchButtons = ({ onClose, onInfo, showShuffleButton = true, ...shuffle }: Props) => (
  <>
    {onClose && (
      <GlyphButton
        name="exit"
        size={scale(17)}
        color={Colors.white}
        style={[CommonStyle.floatingCloseButton, styles.close]}
        onPress={onClose}
      />
    )}
    <View style={styles.column}>
      {onInfo && <InfoButton onPress={onInfo} />}
      {showShuffleButton && <ShuffleButton {...shuffle} />}
    </View>
  </>
)

const styles = ScaledSheet.create({
  close: { top: clearOfTop(30), right: '13@s' },
  column: {
    position: 'absolute',
    top: Math.max(baseNavbarHeight, scale(60)) + scale(10), // below the close button
    right: '10@s',
    zIndex: 10,
    alignItems: 'center',
    gap: '15@s',
    pointerEvents: 'box-none',
  },
  shuffle: { alignItems: 'center', gap: '3@s' },
  disabled: { opacity: 0.8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '6@s',
    minWidth: '52@s',
    height: '30@s',
    paddingHorizontal: '10@s',
    borderRadius: '15@s',
    backgroundColor: Colors.white,
  },
  count: { color: Colors.black },
})
