import { Text } from 'react-native'
import { Strings } from '@/core/Strings'
import { capitalize } from '@/core/textLooks'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'

/** "Email - Not compulsory" */
export const FieldLabel = ({ text, isOptional }: { text: string; isOptional?: boolean }) => (
  <Text style={[FontStyle.text_book_14_l18, { color: Colors.gray11 }]}>
    {text}
    {isOptional && <Text style={{ color: Colors.gray2 }}>{` - ${capitalize(Strings.label_optional_female)}`}</Text>}
  </Text>
)
