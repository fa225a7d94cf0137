import { View } from 'react-native'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { ChatStyle } from '@/theme/sheets/ChatStyle'

export const TabsPlaceholder = () => (
  <View style={ChatStyle.containerPlaceholderCategory}>
    {[1, 2, 3, 4].map((tab) => (
      <PlaceholderAnimated key={tab} style={ChatStyle.placeholderCategory} />
    ))}
  </View>
)

export const MessagesPlaceholder = () => (
  <View style={ChatStyle.containerPlaceholderMessage}>
    {[1, 2, 3, 4, 5].map((row) => (
      <View key={row} style={ChatStyle.innerPlaceholderMessage}>
        <PlaceholderAnimated style={ChatStyle.placeholderMessageImage} />
        <PlaceholderAnimated style={ChatStyle.placeholderMessageContent} />
      </View>
    ))}
  </View>
)
