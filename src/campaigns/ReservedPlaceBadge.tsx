import { Text } from 'react-native'
import place from '@/assets/prenota_posto.webp'
import { Gradient } from '@/platform/Gradient'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import type { UserUpgrade } from './records'

const colors = [Colors.upgradeVioletGradientStart, Colors.upgradeVioletGradientEnd]

/** How much longer a place in a campaign is reserved for the user. */
export const ReservedPlaceBadge = ({ upgrade }: { upgrade: UserUpgrade }) => (
  <Gradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.pill}>
    <RemoteImage source={place} style={styles.picture} />
    <Text style={[FontStyle.text_medium_13, styles.number]}>{upgrade.remainingHours}</Text>
    <Text style={[FontStyle.text_regular_14, styles.unit]}>h</Text>
    <Text style={[FontStyle.text_medium_13, styles.number]}>{upgrade.remainingMinutes}</Text>
    <Text style={[FontStyle.text_regular_14, styles.unit]}>min</Text>
  </Gradient>
)

const styles = ScaledSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: '15@s',
    paddingHorizontal: '6@s',
    paddingVertical: '1.3@s',
    overflow: 'hidden',
    zIndex: 20,
  },
  picture: { width: '18@s', height: '18@s' },
  number: { marginLeft: '5@s', color: Colors.white },
  unit: { color: Colors.white },
})
