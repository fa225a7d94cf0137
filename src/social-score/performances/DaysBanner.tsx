import { Text, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

/** Shows on how many days in a row the user has opened the app; "-" if unknown. */
export const DaysBanner = ({ numberOfDays }: { numberOfDays: number | '-' }) => (
  <View style={styles.banner}>
    <View style={styles.row}>
      <Icon name="light-bulb" size={scale(26)} color={Colors.white} />
      <Text style={[FontStyle.text_medium_27, styles.white]}>{numberOfDays}</Text>
      <Text style={[FontStyle.text_medium_16, styles.white]}>
        {numberOfDays === 1 ? Strings.label_day_inspiration : Strings.label_days_inspiration}
      </Text>
    </View>
    <Text style={[FontStyle.text_regular_13, styles.message]}>
      {numberOfDays === 1
        ? Strings.message_day_inspiration
        : Strings.formatString(Strings.message_days_inspiration, numberOfDays)}
    </Text>
  </View>
)

const styles = ScaledSheet.create({
  banner: {
    paddingHorizontal: '16@s',
    paddingVertical: '20@s',
    gap: '8@s',
    backgroundColor: Colors.profilePercentageGradientEnd,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: '8@s' },
  white: { color: Colors.white },
  message: { color: Colors.gray7 },
})
