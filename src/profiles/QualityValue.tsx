import { Text } from 'react-native'
import { FontStyle } from '@/theme/FontStyle'

/** A user's quality, such as "4.52". The last two digits are smaller. */
export function QualityValue({ value }: { value: number | string }) {
  const text = String(value)
  return (
    <Text style={FontStyle.text_medium_17}>
      {text.slice(0, -2)}
      <Text style={FontStyle.text_medium_12}>{text.slice(-2)}</Text>
    </Text>
  )
}
