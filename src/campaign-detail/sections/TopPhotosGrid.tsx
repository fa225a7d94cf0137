import { type StyleProp, Text, type TextStyle, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import type { PhotoItemRecord } from '@/photos/records'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, WindowWidth } from '@/theme/scale'
import { CampaignDetailsPhoto } from '../CampaignDetailsPhoto'

export interface PhotoSectionProps {
  title: string
  titleStyle?: StyleProp<TextStyle>
  campaign: CampaignRecord
  photos: PhotoItemRecord[]
}

export const SectionTitle = ({ title, titleStyle }: Pick<PhotoSectionProps, 'title' | 'titleStyle'>) => (
  <Text accessibilityRole="header" style={[FontStyle.text_medium_16_ls02, styles.title, titleStyle]}>
    {title}
  </Text>
)

/** The campaign's best photos, two in a row. */
export function TopPhotosGrid(props: PhotoSectionProps & { onPressTopPhoto: (index: number) => void }) {
  const { title, titleStyle, campaign, photos, onPressTopPhoto } = props
  if (!photos.length) return null
  return (
    <View>
      <SectionTitle title={title} titleStyle={titleStyle} />
      <View style={styles.grid}>
        {photos.map((item, index) => (
          <CampaignDetailsPhoto
            key={item.photo.id}
            item={item}
            campaign={campaign}
            size={WindowWidth / 2}
            isLastItem={index % 2 === 1}
            index={index}
            onPress={onPressTopPhoto}
          />
        ))}
      </View>
    </View>
  )
}

const styles = ScaledSheet.create({
  title: { textAlign: 'center', paddingHorizontal: '15@s', marginBottom: '10@s' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
})
