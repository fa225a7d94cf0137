import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { MultiFunctionButton } from '@/components/MultiFunctionButton'
import { ScaledSheet, scale } from '@/theme/scale'
import { ReportButtonStyle } from '@/theme/sheets/ReportButtonStyle'
import { openPhotoMenu } from './photoMenu'
import type { PhotoRecord } from './records'

interface Props {
  photo: PhotoRecord
  campaign: CampaignRecord
  /** The photo is shown inside its campaign's detail. */
  isDetailCampaign?: boolean
  style?: StyleProp<ViewStyle>
  iconColor?: string
  iconStyle?: StyleProp<TextStyle>
  /** Shown in place of the three dots. */
  source?: ImageSourcePropType
}

/** Opens what the viewer may do with a photo. */
export const ReportButton = ({ photo, campaign, isDetailCampaign, iconStyle, ...looks }: Props) => (
  <MultiFunctionButton
    {...looks}
    size={scale(20)}
    iconStyle={[ReportButtonStyle.buttonStyle, iconStyle]}
    imageStyle={styles.picture}
    onPress={() => openPhotoMenu(photo, campaign, isDetailCampaign)}
  />
)

const styles = ScaledSheet.create({ picture: { left: '-5@s', width: '40@s', height: '40@s' } })
