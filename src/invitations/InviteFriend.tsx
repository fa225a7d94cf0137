import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { View } from 'react-native'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { useTimeouts } from '@/core/useTimeouts'
import { reloadOrLeave, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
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
  const isInSight = useRef(false)
  /** The first load has failed, and the user must still be asked whether to reload. */
  const mustAsk = useRef(false)

  const load = async () => {
    await store.dispatch(getInviteCodeData())
    const { data, error } = store.getState().inviteCode
    if (error && !data) after(offerReload, 100)
  }

  function offerReload() {
    // Something may cover the scene: another one, or the popup of a problem of the whole app.
    mustAsk.current = !isInSight.current
    if (mustAsk.current) return
    showMessage({
      ...reloadOrLeave(scene, load),
      title: Strings.message_error_title,
      message: Strings.message_error_reload,
    })
  }
  useSceneEvent(scene, 'onVisibleChange', (isNowInSight) => {
    isInSight.current = isNowInSight
    if (isNowInSight && mustAsk.current) offerReload()
  })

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
