import { Image, Text, View } from 'react-native'
import coin from '@/assets/credits-color.webp'
import quality from '@/assets/quality.webp'
import quality5 from '@/assets/quality5.webp'
import { Strings } from '@/core/Strings'
import type { PhotoResultRecord } from '@/entries/records'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { CampaignApprovedStyle as looks } from '@/theme/sheets/CampaignApprovedStyle'

const big = [FontStyle.text_medium_27, looks.textWhite]
const medium = [FontStyle.text_medium_19_l24, looks.textWhite]
const label = [FontStyle.text_regular_13_lh18_ls08, looks.textSecondary]

/** The change of the user's quality, and the new quality: "4.1" followed by a smaller "23". */
export function QualityRow({ photo }: { photo: PhotoResultRecord }) {
  const { quality: value, variateQuality, vote } = photo
  if (value === null) return null
  const isPerfect = Number(value.slice(0, 3)) === 5 && vote === 5
  return (
    <View style={[looks.containerBlockResult, looks.containerFirstBlockResult]}>
      <View style={looks.containerVariation}>
        <Text style={big}>{variateQuality > 0 ? `+${variateQuality}` : variateQuality}</Text>
        <Image source={quality} style={styles.picture} />
      </View>
      <View style={looks.containerNewValue}>
        <View style={styles.row}>
          <Image source={isPerfect ? quality5 : quality} style={styles.medal} />
          <Text style={medium}>
            {value.slice(0, 3)}
            <Text style={[FontStyle.text_bold_13, looks.textWhite]}>{value.slice(3, 5)}</Text>
          </Text>
        </View>
        <Text style={label}>{Strings.label_quality}</Text>
      </View>
    </View>
  )
}

export const CreditsRow = ({ photo: { credits, variateCredits } }: { photo: PhotoResultRecord }) =>
  variateCredits === 0 ? null : (
    <View style={looks.containerBlockResult}>
      <View style={looks.containerVariation}>
        <Text style={big}>{`+${variateCredits}`}</Text>
        <Image source={coin} style={styles.picture} />
      </View>
      <View style={looks.containerNewValue}>
        <View style={styles.row}>
          <Text style={medium}>{credits}</Text>
          <Image source={coin} style={styles.coin} />
        </View>
        <Text style={label}>{Strings.label_credits}</Text>
      </View>
    </View>
  )

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: '2@s' },
  picture: { width: '22@s', height: '22@s' },
  medal: { width: '18@s', height: '18@s' },
  coin: { width: '12@s', height: '12@s' },
})
