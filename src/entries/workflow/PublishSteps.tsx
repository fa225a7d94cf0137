import { type StyleProp, Text, type TextStyle, View } from 'react-native'
import { Strings } from '@/core/Strings'
import { FontStyle } from '@/theme/FontStyle'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'

const instructions = [
  Strings.message_copy_description,
  Strings.message_open_social,
  Strings.message_paste_description,
  Strings.message_publish_photo,
]

/** Explains how to publish an entry on its network. */
export const PublishSteps = ({ textStyle }: { textStyle: StyleProp<TextStyle> }) => (
  <View style={looks.listContainer}>
    {instructions.map((text, index) => (
      <View key={text} style={looks.listItemStyle}>
        <View style={looks.listIndexStyle}>
          <Text style={[FontStyle.text_book_11_lh13, looks.listTextStyle]}>{index + 1}</Text>
        </View>
        <Text style={[textStyle, looks.listTextStyle]}>{text}</Text>
      </View>
    ))}
  </View>
)
