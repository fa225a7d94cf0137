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
  /** The photo is shown inside its campaign's details. */
  isDetailCampaign?: boolean
  style?: StyleProp<ViewStyle>
  iconColor?: string
  iconStyle?: StyleProp<TextStyle>
  /** Replaces the three dots. */
  source?: ImageSourcePropType
}

/** The button that opens a photo's menu. */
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
