import { View } from 'react-native'
import { ScaledSheet } from '@/theme/scale'
import { type CampaignCardProps, reservedPlaceOf } from './cardProps'
import { ReservedPlaceBadge } from './ReservedPlaceBadge'
import { UpgradesButton } from './UpgradesButton'
import { openUpgrades } from './upgradePurchase'

/** The upper right corner of a cover. The upgrades button covers the badge of a reserved place. */
export function CardCorner({ card: { campaign, updateCampaingUpgrade } }: { card: CampaignCardProps }) {
  const reservedPlace = reservedPlaceOf(campaign)
  return (
    <>
      {reservedPlace && (
        <View style={styles.corner}>
          <ReservedPlaceBadge upgrade={reservedPlace} />
        </View>
      )}
      {!!campaign?.upgrades?.length && (
        <View style={styles.corner}>
          <UpgradesButton onPress={() => openUpgrades(campaign, updateCampaingUpgrade)} />
        </View>
      )}
    </>
  )
}

const styles = ScaledSheet.create({ corner: { position: 'absolute', top: 10, right: 10, zIndex: 20 } })
