import { useState } from 'react'
import { View } from 'react-native'
import type { ApiResponse } from '@/api/Api'
import { PagedItems } from '@/api/PagedItems'
import { GlyphButton } from '@/components/GlyphButton'
import { PagedList } from '@/components/PagedList'
import { SceneHeader } from '@/components/SceneHeader'
import { type TabValue, TabView } from '@/components/TabView'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { goToOtherProfile } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { AccountService } from '@/session/AccountService'
import { requireSignIn } from '@/session/requireSignIn'
import { addToLastSearches } from '@/session/storedLists'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { UserProfileStyle as looks } from '@/theme/sheets/UserProfileStyle'
import { type FollowsPath, ProfileService } from '../ProfileService'
import type { FollowerRowRecord, UserEntryRecord } from '../records'
import type { ProfileScenes } from '../scenes'
import { UserInfoBlock } from '../UserInfoBlock'

type Kind = 'followers' | 'followed'

const paths: Record<Kind, FollowsPath> = {
  followers: '/api/v5/getProfileFollowersV3',
  followed: '/api/v5/getProfileFollowedV3',
}

const entryOf = ({ fullname, picture_profile, ...row }: FollowerRowRecord): UserEntryRecord => ({
  ...row,
  full_name: fullname,
  picture: picture_profile,
})

const listOf = (kind: Kind, userId?: number) => ({
  kind,
  people: new PagedItems(
    async (page) => (await ProfileService.requestFollows(paths[kind], userId, page)).map(entryOf),
    { keyOf: () => null },
  ),
})

const renderPerson = ({ item }: { item: UserEntryRecord }) => (
  <UserInfoBlock id={item.id} item={item} template="friend-entry" />
)

function openSearchResult(person: FollowerRowRecord) {
  addToLastSearches('followers', person).catch(() => {}) // the last searches stay as they were
  goToOtherProfile(person.id)
}

type Props = ProfileScenes['profileFollowDetail'] & SceneProps

/** A user's followers, and the users that they follow. */
export function ProfileFollowDetail({ title, userId, followersCount = 0, followedCount = 0, scene }: Props) {
  const [{ kind, people }, setShown] = useState(() => listOf('followers', userId))

  const titles = {
    followers: Strings.formatString(Strings.label_friends_detail_followers, followersCount),
    followed: Strings.formatString(Strings.label_friends_detail_followed, followedCount),
  }

  const changeTab = (value: TabValue) => {
    if (value !== kind) setShown(listOf(value as Kind, userId))
  }

  const openSearch = () =>
    requireSignIn(() => {
      const id = userId ?? GlobalState.get(GLOBAL_USER_ID) ?? 0
      Router.push('simpleSearchView', {
        searchCallback: (text) =>
          AccountService.searchFollowers(id, text, paths[kind]) as Promise<ApiResponse<{ data: FollowerRowRecord[] }>>,
        onPressItem: openSearchResult,
        inputPlaceholder: titles[kind],
        hintsKey: 'followers',
        headerText: Strings.title_users,
      })
    })

  const tabs = (['followers', 'followed'] as const).map((value) => ({
    title: titles[value],
    customValueCallback: value,
  }))
  return (
    <View style={looks.detailsViewContainer}>
      <SceneHeader title={title} onBack={scene.leave} hasShadow>
        <GlyphButton name="magnify" size={scale(24)} color={Colors.black} onPress={openSearch} />
      </SceneHeader>
      <PagedList
        style={styles.list}
        items={people}
        renderItem={renderPerson}
        empty={Strings.placeholder_wall_no_data}
        initialNumToRender={15}
        maxToRenderPerBatch={15}
        onEndReachedThreshold={0.8}
        ListHeaderComponent={<TabView tabs={tabs} index={kind} callback={changeTab} />}
        stickyHeaderIndices={[0]}
      />
    </View>
  )
}

const styles = ScaledSheet.create({ list: { flex: 1, backgroundColor: Colors.white } })
