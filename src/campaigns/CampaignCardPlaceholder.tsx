import { type StyleProp, View, type ViewStyle } from 'react-native'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import { OwnerBoxHeight, OwnerImageHeight } from './CampaignOwner'

interface Props {
  widthScale?: number
  style?: StyleProp<ViewStyle>
}
interface OwnedProps extends Props {
  hideOwner?: boolean
}

function Box({ width, widthScale, style, hideOwner }: OwnedProps & { width: number }) {
  const scaled = width * (widthScale || 1)
  return (
    <View style={style}>
      {!hideOwner && (
        <View style={styles.above}>
          <CampaignOwnerPlaceholder />
        </View>
      )}
      <PlaceholderAnimated style={[styles.box, { width: scaled, height: (scaled * 2) / 3 }]} />
    </View>
  )
}

export const CampaignCardSmallPlaceholder = (props: Props) => <Box {...props} width={scale(150)} hideOwner />
export const CampaignCardMediumPlaceholder = (props: OwnedProps) => <Box {...props} width={scale(200)} />
export const CampaignCardLargePlaceholder = (props: OwnedProps) => <Box {...props} width={WindowWidth * 0.95} />

export const CampaignOwnerPlaceholder = () => (
  <View style={styles.owner}>
    <PlaceholderAnimated style={styles.circle} />
  </View>
)

const styles = ScaledSheet.create({
  above: { marginBottom: 5 },
  box: { borderRadius: '10@s', backgroundColor: Colors.gray6 },
  owner: { height: OwnerBoxHeight, justifyContent: 'center' },
  circle: {
    width: OwnerImageHeight,
    height: OwnerImageHeight,
    borderRadius: OwnerImageHeight / 2,
    backgroundColor: Colors.gray6,
  },
})
