import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { LoadFailed } from '@/components/LoadFailed'
import { GLOBAL_SESSION, isLoggedIn, useGlobals } from '@/core/GlobalState'
import { useInstance } from '@/core/Model'
import { useChange } from '@/core/useChange'
import { useStableCallback } from '@/core/useStableCallback'
import { changeSettings, keepPhotoPermission, withChanges } from '@/session/unsavedSettings'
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

function save(loaded: SettingsRecord | null) {
  if (!loaded || !isLoggedIn()) return // never loaded, or signed out since
  // These fields never change here, and their pictures and links would make the URL too long for some servers.
  const { socialAccounts, enabled_testing_branches, ...settings } = loaded
  SettingsService.saveSettings(settings).catch(() => {}) // a refusal is shown, and a lost change is sent again
}

/** A settings screen without a save button: changes are saved when the screen closes. */
export function SettingsForm({ children }: Props) {
  const { settings, isLoading, load, change } = useSettings(keepPhotoPermission)
  const changes = useGlobals((get) => get(GLOBAL_SESSION)?.unsavedSettings)
  const stop = useStableCallback(() => save(settings))
  useInstance(() => ({ stop }))

  // A save sends all settings. Old ones would undo a link to a network that was made since, so load them again.
  const reload = (before?: boolean, now?: boolean) => {
    if (before === undefined || now === undefined) return
    change(() => ({ instagram_logged: undefined, facebook_logged: undefined })) // not sent, if the load fails
    load()
  }
  const isOnInstagram = useAppState(({ userData }) => userData.instagramInfo?.logged)
  const isOnFacebook = useAppState(({ userData }) => userData.facebookInfo?.logged)
  useChange(isOnInstagram, (before) => reload(before, isOnInstagram))
  useChange(isOnFacebook, (before) => reload(before, isOnFacebook))

  if (isLoading) return <Spinner />
  if (!settings) return <LoadFailed onRetry={load} />
  return (
    <View style={MenuStyle.container}>
      <ScrollView showsVerticalScrollIndicator={false}>
        {children(withChanges(settings, changes), changeSettings)}
      </ScrollView>
    </View>
  )
}
