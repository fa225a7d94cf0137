import { View } from 'react-native'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { InviteFriendStyle as looks } from './InviteFriendStyle'

export const FriendsPlaceholder = () => (
  <View style={looks.placeholders}>
    {Array.from({ length: 10 }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
      <PlaceholderAnimated key={index} style={looks.friendPlaceholder} />
    ))}
  </View>
)
