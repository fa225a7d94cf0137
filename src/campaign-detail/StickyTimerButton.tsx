import { useSyncExternalStore } from 'react'
import { Text, View } from 'react-native'
import { countdownTo } from '@/campaigns/masks/countdownTo'
import type { DateTimeText } from '@/campaigns/records'
import { CustomButton } from '@/components/CustomButton'
import { ShadowOnTopView } from '@/components/ShadowOnTopView'
import { everySecond } from '@/core/everySecond'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { isIphoneX } from '@/theme/sizes'

interface Props {
  /** When the official ranking starts. */
  timer: DateTimeText | null | undefined
  text: string
  onPress: () => void
}

/** Counts down to the end of the votes, next to a button that opens them. Disappears when the time is over. */
export function StickyTimerButton({ timer, text, onPress }: Props) {
  const time = useSyncExternalStore(everySecond, () => countdownTo(timer, false))
  if (!time) return null
  return (
    <View>
      <ShadowOnTopView />
      <View style={styles.row}>
        <Icon name="time-left" size={scale(30)} color={Colors.gray2} style={styles.glyph} />
        <View>
          <Text style={[FontStyle.text_medium_17, styles.time]}>{time}</Text>
          <Text style={[FontStyle.text_regular_13, styles.caption]}>{Strings.label_time_for_voting}</Text>
        </View>
        <View style={styles.button}>
          <CustomButton
            type="primary"
            text={text}
            textStyle={[FontStyle.text_book_13, styles.label]}
            buttonStyle={styles.width}
            onPress={onPress}
          />
        </View>
      </View>
    </View>
  )
}

const styles = ScaledSheet.create({
  row: {
    height: '80@s',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: '16@s',
    marginBottom: isIphoneX() ? '30@s' : 0,
    backgroundColor: Colors.white,
    boxShadow: [{ offsetX: 0, offsetY: 5, blurRadius: 5, color: 'rgba(0,0,0,0.03)' }],
  },
  glyph: { marginRight: '5@s' },
  time: { color: Colors.black, fontVariant: ['tabular-nums'] },
  caption: { color: Colors.gray2 },
  button: { flex: 1, alignItems: 'flex-end' },
  width: { width: '130@s' }, // leaves room for "10 giorni 04:59:58"
  label: { color: Colors.white },
})
