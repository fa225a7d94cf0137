import { useEffect } from 'react'
import { View } from 'react-native'
import { Placeholder } from '@/components/Placeholder'
import { RetractableHeaderScrollable } from '@/components/RetractableHeaderScrollable'
import { SceneHeader } from '@/components/SceneHeader'
import { GLOBAL_USER_PROFILE_SELECTED_TAB, GlobalState, useGlobals } from '@/core/GlobalState'
import { useInstance, useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { useOnMount } from '@/core/useOnMount'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { CreatedCampaign } from './CreatedCampaign'
import { PhotoEntry } from './PhotoEntry'
import { ProfileList } from './ProfileList'
import { ProfilePlaceholder } from './ProfilePlaceholder'
import { ShownProfile } from './ShownProfile'

interface Props extends SceneProps {
  /** Absent for the user's own profile. */
  id?: number
}

/** A user's profile with their entries and campaigns: the tab of the signed-in user, or another user's scene. */
export function UserProfile({ id, scene }: Props) {
  const shown = useInstance(() => new ShownProfile(id))
  const { lists, isOwn } = shown
  const { profile, isPrivate, hasFailed, tab, campaignsFilter } = useStateOf(shown)
  const { items: campaigns } = useStateOf(lists.campaigns)
  useOnMount(shown.begin)
  useEffect(() => shown.listen(), [shown])
  useSceneEvent(scene, 'onEnter', shown.reloadChanges)

  const selectedCampaigns = useGlobals((get) => isOwn && get(GLOBAL_USER_PROFILE_SELECTED_TAB))
  useEffect(() => {
    if (!selectedCampaigns) return
    shown.filterCampaigns(selectedCampaigns)
    GlobalState.setUserProfileSelectedTab(null)
  }, [shown, selectedCampaigns])

  if (!profile) {
    return (
      <View style={styles.scene}>
        <SceneHeader left={isOwn ? null : undefined} onBack={scene.leave} style={styles.bar} />
        <ProfilePlaceholder ownProfile={isOwn} onRefresh={shown.retry}>
          {hasFailed && (
            <Placeholder
              iconName="warning"
              text={Strings.message_error_try_again}
              hasButton
              buttonText={Strings.message_reload}
              buttonCallback={shown.retry}
              contentStyle={styles.failure}
            />
          )}
        </ProfilePlaceholder>
      </View>
    )
  }
  return (
    <View style={styles.scene}>
      {tab === 'campaigns' ? (
        <ProfileList
          shown={shown}
          profile={profile}
          items={lists.campaigns}
          rows={campaigns?.filter(({ isDraft = false }) => isDraft === (campaignsFilter === 'drafts'))}
          renderItem={({ item }) => <CreatedCampaign campaign={item} onPressDraft={shown.openDraft} />}
          scene={scene}
        />
      ) : (
        <ProfileList
          shown={shown}
          profile={profile}
          items={lists[tab]}
          rows={isPrivate ? null : undefined}
          numColumns={3}
          renderItem={({ item, index }) => <PhotoEntry item={item} index={index} onPress={shown.openEntry} />}
          scene={scene}
        />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  scene: { flex: 1, backgroundColor: Colors.white },
  bar: { height: RetractableHeaderScrollable.NAV_HEADER_HEIGHT },
  failure: { backgroundColor: Colors.transparent },
})
