import { PureComponent } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { GLOBAL_OPEN_IG_BUSINESS_MODAL, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { tellChange, whenChanged } from '@/navigation/changes'
import { showError } from '@/navigation/message'
import { setSocialInfo } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { MenuStyle } from '@/theme/sheets/MenuStyle'
import type { SettingsRecord, SocialAccountRecord } from '../records'
import { SettingsService } from '../SettingsService'
import { linkNetwork } from './linkNetwork'
import { NetworkRow } from './NetworkRow'
import { showModalAccount } from './NetworkStatus'
import { savedNetworks, unlinked, withAccountButton } from './networks'

interface Props {
  /** Why Instagram's link back didn't link an account. */
  igBasicErrorMessage?: string
}

interface State {
  loading: boolean
  settings: SettingsRecord
}

/** The user's social networks: linked, changed, proved and unlinked. */
export class SocialSection extends PureComponent<Props, State> {
  state: State = { loading: true, settings: {} }
  private turn = 0
  private isGone = false
  private unfollow?: () => void
  private toldError?: string

  componentDidMount() {
    this.load()
    // Something was linked or changed.
    this.unfollow = whenChanged('settings', () => {
      this.setState({ loading: true })
      this.load()
      tellChange('userProfile')
    })
  }

  componentDidUpdate() {
    const { igBasicErrorMessage } = this.props
    if (igBasicErrorMessage && igBasicErrorMessage !== this.toldError) {
      this.toldError = igBasicErrorMessage
      showError(igBasicErrorMessage)
    }
  }

  componentWillUnmount() {
    this.isGone = true
    this.unfollow?.()
  }

  private load = async () => {
    if (this.isGone) return
    const turn = ++this.turn
    const settings = await SettingsService.requestSettings().catch(() => null) // the rows stay as they are
    if (this.isGone || turn !== this.turn) return
    this.setState((state) => ({ loading: false, settings: settings ?? state.settings }))
    if (!settings) return
    store.dispatch(setSocialInfo(settings))
    if (!GlobalState.get(GLOBAL_OPEN_IG_BUSINESS_MODAL)) return
    GlobalState.set({ [GLOBAL_OPEN_IG_BUSINESS_MODAL]: false })
    showModalAccount(withAccountButton(settings.socialAccounts ?? {}).at(-1) ?? {})
  }

  private show(name: string, network: SocialAccountRecord) {
    this.setState(({ settings }) => ({
      settings: { ...settings, socialAccounts: { ...settings.socialAccounts, [name]: network } },
    }))
  }

  private async unlink(name: string, network: SocialAccountRecord) {
    const { settings } = this.state
    this.show(name, unlinked(network))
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
        socialAccounts: savedNetworks({ ...settings.socialAccounts, [name]: unlinked(network) }),
      })
      this.load()
    } catch {
      this.show(name, network)
    }
  }

  private socialLogin = (value: boolean, name: string | null) => {
    const network = this.state.settings.socialAccounts?.[name ?? '']
    if (!name || !network) return
    if (!value) this.unlink(name, network)
    else if (!network.isLinked) linkNetwork(network)
  }

  render() {
    const { loading, settings } = this.state
    if (loading) return <Spinner />
    return (
      <View style={MenuStyle.container}>
        <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
          <Text accessibilityRole="header" style={FontStyle.text_medium_19}>
            {Strings.label_social_linking}
          </Text>
          {Object.entries(settings.socialAccounts ?? {}).map(([name, network]) => (
            <NetworkRow key={name} name={name} network={network} onSwitch={this.socialLogin} />
          ))}
        </ScrollView>
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  content: { paddingHorizontal: '16@s', paddingTop: '20@s', paddingBottom: '30@s' },
})
