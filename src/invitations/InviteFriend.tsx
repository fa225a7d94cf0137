import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { useTimeouts } from '@/core/useTimeouts'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useReloadOffer } from '@/navigation/useReloadOffer'
import { getInviteCodeData } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { useAppState } from '@/store/useAppState'
import { Spinner } from '@/theme/Spinner'
import { ConfirmInvitation } from './ConfirmInvitation'
import { InviteFriendStyle } from './InviteFriendStyle'
import { LateFriendCode } from './LateFriendCode'
import { MyInvitations } from './MyInvitations'

const CONFIRM = 0

const tabs = [{ title: Strings.label_invite_confirm }, { title: Strings.label_my_invitations }]

/** The invitation that the user has received, and the user's own invitations. */
export function InviteFriend({ scene }: SceneProps) {
  const { data, loading, error } = useAppState((state) => state.inviteCode)
  const [filter, setFilter] = useState<TabValue>(CONFIRM)
  const after = useTimeouts()

  const load = async () => {
    await store.dispatch(getInviteCodeData())
    const { data, error } = store.getState().inviteCode
    if (error && !data) offerReload()
  }
  const offerReload = useReloadOffer(scene, load)

  const begin = useEffectEvent(load)
  useEffect(() => {
    after(() => begin(), 300) // the scene slides in first
  }, [after])

  if (!data) return <Spinner />
  const mayConfirm = data.haveFriendCode || !data.registerForMoreThan24Hours
  if (!mayConfirm) return <MyInvitations data={data} loading={loading} error={error} />
  return (
    <View style={InviteFriendStyle.page}>
      <View style={InviteFriendStyle.filter}>
        <TabView tabs={tabs} index={filter} callback={setFilter} />
      </View>
      {filter !== CONFIRM ? (
        <MyInvitations data={data} loading={loading} error={error} />
      ) : data.haveFriendCode ? (
        <ConfirmInvitation data={data} />
      ) : (
        <LateFriendCode refreshInviteCodeData={load} />
      )}
    </View>
  )
}
