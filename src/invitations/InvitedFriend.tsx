import { useState } from 'react'
import { View } from 'react-native'
import { PagedList } from '@/components/PagedList'
import { Placeholder } from '@/components/Placeholder'
import { TabView } from '@/components/TabView'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { useOnMount } from '@/core/useOnMount'
import { showReloadError } from '@/navigation/message'
import { useAppState } from '@/store/useAppState'
import { FontStyle } from '@/theme/FontStyle'
import { scale } from '@/theme/scale'
import { FriendsPlaceholder } from './FriendsPlaceholder'
import { InvitedUsers, states } from './InvitedUsers'
import { InviteFriendStyle as looks } from './InviteFriendStyle'
import { renderFriend } from './ItemFriend'

const placeholder = <FriendsPlaceholder />

const nobody = (
  <Placeholder
    iconName="add-friends-wallet"
    iconSize={scale(30)}
    text={Strings.placeholder_no_friends}
    textStyle={[FontStyle.text_book_16, looks.nobodyText]}
    contentStyle={looks.nobody}
  />
)

/** The friends that the user has invited, in a tab for each state. */
export function InvitedFriend() {
  const invited = useInstance(() => new InvitedUsers())
  const inviteCode = useAppState((state) => state.inviteCode)
  const [filter, setFilter] = useState(0)

  useOnMount(invited.reload)

  const list = invited.lists[filter]
  const isLoaded = !!states[filter] && !!inviteCode[states[filter].storeKey]
  const tabs = states.map(({ title, lineColor, count }) => ({
    title,
    lineColor,
    number: isLoaded ? inviteCode[count] : 0,
  }))
  return (
    <View style={looks.page}>
      <View style={looks.friendsHead}>
        <TabView
          tabs={tabs}
          index={filter}
          callback={(tab) => setFilter(Number(tab))}
          headerCustom={looks.friendsHead}
        />
      </View>
      {list && (
        <PagedList
          key={filter}
          testID="invited"
          items={list}
          renderItem={renderFriend}
          placeholder={placeholder}
          empty={nobody}
          onRefresh={invited.reload}
          onFailure={showReloadError}
          initialNumToRender={7}
        />
      )}
    </View>
  )
}
