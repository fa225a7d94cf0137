import { ScrollView, Text, View } from 'react-native'
import { LoadFailed } from '@/components/LoadFailed'
import { GLOBAL_OPEN_IG_BUSINESS_MODAL, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { notifyChange, useReload } from '@/navigation/changes'
import type { SceneProps } from '@/navigation/SceneRoute'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { MenuStyle } from '@/theme/sheets/MenuStyle'
import type { SettingsRecord, SocialAccountRecord } from '../records'
import { SettingsService } from '../SettingsService'
import type { SettingsScenes } from '../scenes'
import { useLinkError } from '../useLinkError'
import { useSettings } from '../useSettings'
import { linkNetwork } from './linkNetwork'
import { NetworkRow } from './NetworkRow'
import { showModalAccount } from './NetworkStatus'
import { savedNetworks, unlinked, withAccountButton } from './networks'

/** Shows the choice of business accounts, if a link back into the app has found several and requested it. */
function openChoice({ socialAccounts = {} }: SettingsRecord) {
  if (!GlobalState.get(GLOBAL_OPEN_IG_BUSINESS_MODAL)) return
  GlobalState.set({ [GLOBAL_OPEN_IG_BUSINESS_MODAL]: false })
  showModalAccount(withAccountButton(socialAccounts).at(-1) ?? {})
}

/** Lets the user link, change, verify and unlink social networks. */
export function SocialSection({ igBasicErrorMessage, scene }: SettingsScenes['socialSection'] & SceneProps) {
  const { settings, isLoading, load, reload, refresh, change } = useSettings(openChoice)
  // Runs after a network was linked or changed.
  useReload(scene, 'settings', () => {
    reload()
    notifyChange('userProfile')
  })
  useLinkError(isLoading && !settings ? undefined : igBasicErrorMessage)
  if (isLoading) return <Spinner />
  if (!settings) return <LoadFailed onRetry={load} />

  const { socialAccounts = {} } = settings
  const show = (name: string, network: SocialAccountRecord) =>
    change((now) => ({ socialAccounts: { ...now.socialAccounts, [name]: network } }))

  const unlink = async (name: string, network: SocialAccountRecord) => {
    show(name, unlinked(network))
    try {
      await SettingsService.saveSettings({
        public_profile: settings.public_profile,
        public_information: settings.public_information,
        all_notifications: settings.all_notifications,
        followers_notifications: settings.followers_notifications,
        discussions_notifications: settings.discussions_notifications,
        likes_notifications: settings.likes_notifications,
        photo_comments_notifications: settings.photo_comments_notifications,
        instagram_logged: settings.instagram_logged,
        facebook_logged: settings.facebook_logged,
        quelvor_photo_permission: settings.quelvor_photo_permission,
        socialAccounts: savedNetworks({ ...socialAccounts, [name]: unlinked(network) }),
      })
      refresh()
    } catch {
      show(name, network)
    }
  }

  return (
    <View style={MenuStyle.container}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Text accessibilityRole="header" style={FontStyle.text_medium_19}>
          {Strings.label_social_linking}
        </Text>
        {Object.entries(socialAccounts).map(([name, network]) => (
          <NetworkRow
            key={name}
            network={network}
            onSwitch={(isOn) => {
              if (!isOn) unlink(name, network)
              else if (!network.isLinked) linkNetwork(network)
            }}
          />
        ))}
      </ScrollView>
    </View>
  )
}

const styles = ScaledSheet.create({
  content: { paddingHorizontal: '16@s', paddingTop: '20@s', paddingBottom: '30@s' },
})
