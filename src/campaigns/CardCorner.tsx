import { View } from 'react-native'
import { ScaledSheet } from '@/theme/scale'
import { ReservedPlaceBadge } from './ReservedPlaceBadge'
import type { UserUpgrade } from './records'
import { UpgradesButton } from './UpgradesButton'

interface Props {
  reservedPlace: UserUpgrade | null
  onUpgradePress?: () => void
}

/** A cover's upper right corner. The upgrades on sale cover the place reserved for the user. */
export const CardCorner = ({ reservedPlace, onUpgradePress }: Props) => (
  <>
    {reservedPlace && (
      <View style={styles.corner}>
        <ReservedPlaceBadge upgrade={reservedPlace} />
      </View>
    )}
    {onUpgradePress && (
      <View style={styles.corner}>
        <UpgradesButton onPress={onUpgradePress} />
      </View>
    )}
  </>
)

const styles = ScaledSheet.create({ corner: { position: 'absolute', top: 10, right: 10, zIndex: 20 } })
