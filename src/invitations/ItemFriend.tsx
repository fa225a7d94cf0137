import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { ImageRounded } from '@/components/ImageRounded'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { goToOtherProfile } from '@/navigation/openers'
import { FontStyle } from '@/theme/FontStyle'
import { scale, verticalScale } from '@/theme/scale'
import { Coin } from './Coin'
import { InviteFriendStyle as looks } from './InviteFriendStyle'
import type { ItemFriendRecord } from './records'

interface Props {
  item: ItemFriendRecord
  /** In the list, from 0. */
  index: number
}

/** One user of a ranking of inviters or of those invited. */
export class ItemFriend extends PureComponent<Props> {
  private handleOnPress = () => {
    const { user_id } = this.props.item
    if (user_id) goToOtherProfile(user_id)
  }

  render() {
    const { item, index } = this.props
    return (
      <TouchableOpacityDebounced style={looks.friend} onPress={this.handleOnPress}>
        <View style={looks.friendPlace}>
          <Text style={[FontStyle.text_medium_17, looks.gray]}>{`${index + 1}°`}</Text>
          <ImageRounded uri={item.picture} size={scale(60)} />
        </View>
        <Text numberOfLines={2} style={[FontStyle.text_medium_16, looks.friendName]}>
          {item.name}
        </Text>
        <View style={looks.friendCredits}>
          <Text style={FontStyle.text_medium_16}>{item.credits}</Text>
          <Coin size={verticalScale(15)} />
        </View>
      </TouchableOpacityDebounced>
    )
  }
}

export const renderFriend = (row: Props) => <ItemFriend item={row.item} index={row.index} />
