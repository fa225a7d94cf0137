import { type ReactNode, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { isLoggedIn, sameUserCheck } from '@/core/GlobalState'
import { useInstance } from '@/core/Model'
import { useChange } from '@/core/useChange'
import { useStableCallback } from '@/core/useStableCallback'
import { updateQuelvorPhotoPermission } from '@/session/session'
import { useAppState } from '@/store/useAppState'
import { Spinner } from '@/theme/Spinner'
import { MenuStyle } from '@/theme/sheets/MenuStyle'
import type { SettingsRecord } from './records'
import { SettingsService } from './SettingsService'
import { useSettings } from './useSettings'

interface Props {
  /** Renders the settings, including unsaved changes. */
  children: (settings: SettingsRecord, change: (changes: SettingsRecord) => void) => ReactNode
}

/** Updates the session's copy, which the photo screen reads. Not for guests: their session must hold no user's data. */
function keepPermission({ quelvor_photo_permission }: SettingsRecord) {
  if (quelvor_photo_permission !== undefined && isLoggedIn()) updateQuelvorPhotoPermission(quelvor_photo_permission)
}

function save(loaded: SettingsRecord, changes: SettingsRecord) {
  if (!isLoggedIn()) return // signed out since
  // These fields never change here, and their pictures and links would make the URL too long for some servers.
  const { socialAccounts, enabled_testing_branches, ...settings } = { ...loaded, ...changes }
  keepPermission(settings)
  const isSameUser = sameUserCheck()
  SettingsService.saveSettings(settings).catch(() => isSameUser() && keepPermission(loaded))
}

/** A settings screen without a save button: changes are saved when the screen closes. */
export function SettingsForm({ children }: Props) {
  const { settings, isLoading, load } = useSettings(keepPermission)
  const loaded = settings ?? {}
  const [changes, setChanges] = useState<SettingsRecord>({})
  const stop = useStableCallback(() => save(loaded, changes))
  useInstance(() => ({ stop }))

  // A save sends all settings. Old ones would undo a link to a network that was made since, so load them again.
  const reload = (before?: boolean, now?: boolean) => {
    if (before !== undefined && now !== undefined) load()
  }
  const isOnInstagram = useAppState(({ userData }) => userData.instagramInfo?.logged)
  const isOnFacebook = useAppState(({ userData }) => userData.facebookInfo?.logged)
  useChange(isOnInstagram, (before) => reload(before, isOnInstagram))
  useChange(isOnFacebook, (before) => reload(before, isOnFacebook))

  const change = (fields: SettingsRecord) => {
    keepPermission(fields)
    setChanges((now) => ({ ...now, ...fields }))
  }

  if (isLoading) return <Spinner />
  return (
    <View style={MenuStyle.container}>
      <ScrollView showsVerticalScrollIndicator={false}>{children({ ...loaded, ...changes }, change)}</ScrollView>
    </View>
  )
}
