import { View } from 'react-native'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { InviteFriendStyle as looks } from './InviteFriendStyle'

/** In place of a list that is on its way. */
export const FriendsToCome = () => (
  <View style={looks.toCome}>
    {Array.from({ length: 10 }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
      <PlaceholderAnimated key={index} style={looks.friendToCome} />
    ))}
  </View>
)
