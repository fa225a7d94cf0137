/*
 * Renders a loaded profile as one scrolling list, with the profile's header and tab strip above
 * the entries of the selected tab. The selected tab and filter live in `shown`: the tab strip
 * calls back into it and useStateOf renders the new state, while the entries come in through the
 * props. Two local states follow the scrolling: the measured height of the header, and whether it
 * has disappeared, which puts the name in the bar and enables the jump on a tab change.
 */
import { useEffect, useRef, useState } from 'react'
import { type FlatList, View } from 'react-native'
import { GlyphButton } from '@/components/GlyphButton'
import type { PagedListProps } from '@/components/PagedList'
import { RetractableHeaderScrollable } from '@/components/RetractableHeaderScrollable'
import { useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { useChange } from '@/core/useChange'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { ScaledSheet, scale } from '@/theme/scale'
import { FollowButton } from '../FollowButton'
import type { UserProfileRecord } from '../records'
import { MenuButton } from './MenuButton'
import { NothingToShow } from './NothingToShow'
import { ProfileHeader } from './ProfileHeader'
import { ProfileTabs } from './ProfileTabs'
import type { ShownProfile } from './ShownProfile'

/**
 * The picked props stay together in `...list` and are spread into the list's props, so a prop
 * added here reaches the list too unless the component destructures it.
 */
interface Props<Item> extends SceneProps, Pick<PagedListProps<Item>, 'items' | 'rows' | 'numColumns' | 'renderItem'> {
  shown: ShownProfile
  /** The profile in `shown`, which is loaded by now. */
  profile: UserProfileRecord
}

/** The list of a profile's selected tab, below the profile's header. */
export function ProfileList<Item>({ shown, profile, scene, ...list }: Props<Item>) {
  const { id, isOwn } = shown
  const { isPrivate, tab, campaignsFilter } = useStateOf(shown)
  /** The bar shows the user's name, because most of the header is scrolled away. */
  const [hasTitle, setHasTitle] = useState(false)
  // Infinite until onLayout has measured the header, without the tabs below it.
  const [headerHeight, setHeaderHeight] = useState(Number.POSITIVE_INFINITY)
  const flatList = useRef<FlatList<Item>>(null)

  useEffect(() => {
    // The ref is read when the function is called, so a call while no list is mounted does
    // nothing.
    if (isOwn) scene.setParams({ scrollToTop: () => flatList.current?.scrollToOffset({ offset: 0 }) })
  }, [isOwn, scene])

  // With a header 300 high and the list scrolled to 2000, the new tab starts at 300, just past the
  // header. While the header is still in view, the position is kept.
  useChange(tab, () => {
    // Show the new tab from its top, not from the old tab's position.
    if (hasTitle) flatList.current?.scrollToOffset({ offset: headerHeight, animated: false })
  })

  // Used twice, inside the header and as the sticky strip. Both copies take their selection from
  // `shown`, so they agree.
  const tabs = () => (
    <ProfileTabs
      profile={profile}
      tab={tab}
      campaignsFilter={campaignsFilter}
      onSelect={shown.selectTab}
      onFilter={shown.filterCampaigns}
    />
  )
  // The key of NothingToShow, such as "campaigns drafts", changes with the tab and the filter, so
  // React mounts a new one instead of carrying its state over. Privacy is not passed on for the
  // campaigns tab, because it concerns only the other entries.
  return (
    <RetractableHeaderScrollable
      scrollableType={RetractableHeaderScrollable.TYPE_PAGEDLIST}
      listRef={flatList}
      headerHeight={headerHeight}
      headerComponent={
        <>
          <View style={styles.header} onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
            <ProfileHeader profile={profile} userId={id} isPrivate={isPrivate} loadProfile={shown.load} />
          </View>
          {tabs()}
        </>
      }
      stickyHeaderComponent={tabs}
      addShadow
      headerLeftComponent={
        isOwn ? (
          <GlyphButton
            name="portafoglio"
            label={Strings.label_wallet}
            size={scale(22)}
            style={styles.wallet}
            onPress={() => Router.push('wallet', { index: 0 })}
          />
        ) : (
          'back'
        )
      }
      onBack={scene.leave}
      headerCenterComponent={() => hasTitle && profile.name}
      headerRightComponent={
        id === undefined ? (
          <MenuButton sectionNotifications={profile.sectionNotifications} />
        ) : (
          <View>
            <FollowButton id={id} template="profile" />
          </View>
        )
      }
      onHeaderDisappear={() => setHasTitle(true)}
      onHeaderAppear={() => setHasTitle(false)}
      scrollableProps={{
        ...list,
        testID: 'profile',
        initialNumToRender: 4,
        maxToRenderPerBatch: 10,
        scrollEventThrottle: 16,
        onRefresh: shown.reload,
        empty: (
          <NothingToShow
            key={`${tab} ${campaignsFilter}`}
            tab={tab}
            campaignsFilter={campaignsFilter}
            items={list.items}
            name={isOwn ? undefined : profile.name}
            isPrivate={isPrivate && tab !== 'campaigns'}
          />
        ),
      }}
    />
  )
}

const styles = ScaledSheet.create({
  wallet: { marginLeft: '15@s' },
  header: { zIndex: 1 }, // its shadow falls on the tabs
})
