import { PureComponent } from 'react'
import { View } from 'react-native'
import type { ApiResponse } from '@/api/Api'
import { PagedItems } from '@/api/PagedItems'
import { GlyphButton } from '@/components/GlyphButton'
import { PagedList } from '@/components/PagedList'
import { SceneHeader } from '@/components/SceneHeader'
import { TabView } from '@/components/TabView'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { goToOtherProfile } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { AccountService } from '@/session/AccountService'
import { forMembers } from '@/session/forMembers'
import { addToLastSearches } from '@/session/storedLists'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { UserProfileStyle as looks } from '@/theme/sheets/UserProfileStyle'
import { type FollowsPath, ProfileService } from '../ProfileService'
import type { FollowerRowRecord, UserEntryRecord } from '../records'
import type { ProfileScenes } from '../scenes'
import { UserInfoBlock } from '../UserInfoBlock'

type Kind = 'followers' | 'followed'

interface State {
  detailType: Kind
  people: PagedItems<UserEntryRecord>
}

const paths: Record<Kind, FollowsPath> = {
  followers: '/api/v5/getProfileFollowersV3',
  followed: '/api/v5/getProfileFollowedV3',
}

const entryOf = ({ fullname, picture_profile, ...row }: FollowerRowRecord): UserEntryRecord => ({
  ...row,
  full_name: fullname,
  picture: picture_profile,
})

const renderPerson = ({ item }: { item: UserEntryRecord }) => (
  <UserInfoBlock id={item.id} item={item} template="friend-entry" />
)

function openFound(person: FollowerRowRecord) {
  addToLastSearches('followers', person).catch(() => {}) // the list stays as it was
  goToOtherProfile(person.id)
}

/** Who follows a user, and whom the user follows. */
export class ProfileFollowDetail extends PureComponent<ProfileScenes['profileFollowDetail'] & SceneProps, State> {
  state: State = { detailType: 'followers', people: this.peopleOf('followers') }

  componentWillUnmount() {
    this.state.people.stop()
  }

  private peopleOf(kind: Kind) {
    return new PagedItems(
      async (page) => (await ProfileService.requestFollows(paths[kind], this.props.userId, page)).map(entryOf),
      { keyOf: () => null },
    )
  }

  private titleOf(kind: Kind) {
    const { followersCount = 0, followedCount = 0 } = this.props
    return kind === 'followers'
      ? Strings.formatString(Strings.label_friends_detail_followers, followersCount)
      : Strings.formatString(Strings.label_friends_detail_followed, followedCount)
  }

  private changeTab = (value: string | number) => {
    const detailType = value as Kind
    if (detailType === this.state.detailType) return
    this.state.people.stop()
    this.setState({ detailType, people: this.peopleOf(detailType) })
  }

  private openSearch = () =>
    forMembers(() => {
      const { detailType } = this.state
      const id = this.props.userId ?? GlobalState.get(GLOBAL_USER_ID) ?? 0
      Router.push('simpleSearchView', {
        searchCallback: (text) =>
          AccountService.searchFollowers(id, text, paths[detailType]) as Promise<
            ApiResponse<{ data: FollowerRowRecord[] }>
          >,
        onPressItem: openFound,
        inputPlaceholder: this.titleOf(detailType),
        hintsKey: 'followers',
        headerText: Strings.title_users,
      })
    })

  render() {
    const { title, scene } = this.props
    const { detailType, people } = this.state
    const tabs = (['followers', 'followed'] as const).map((kind) => ({
      title: this.titleOf(kind),
      customValueCallback: kind,
    }))
    return (
      <View style={looks.detailsViewContainer}>
        <SceneHeader title={title} onBack={scene.leave} hasShadow>
          <GlyphButton name="magnify" size={scale(24)} color={Colors.black} onPress={this.openSearch} />
        </SceneHeader>
        <PagedList
          style={styles.list}
          items={people}
          renderItem={renderPerson}
          empty={Strings.placeholder_wall_no_data}
          initialNumToRender={15}
          maxToRenderPerBatch={15}
          onEndReachedThreshold={0.8}
          ListHeaderComponent={<TabView tabs={tabs} index={detailType} callback={this.changeTab} />}
          stickyHeaderIndices={[0]}
        />
      </View>
    )
  }
}

const styles = ScaledSheet.create({ list: { flex: 1, backgroundColor: Colors.white } })
