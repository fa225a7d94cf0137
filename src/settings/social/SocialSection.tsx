import { PureComponent } from 'react'
import { ScrollView, Text, View } from 'react-native'
import {
  GLOBAL_OPEN_IG_BUSINESS_MODAL,
  GLOBAL_REFRESH_ACCOUNT_SECTION,
  GLOBAL_REFRESH_MENU,
  GlobalState,
  withGlobal,
} from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showError } from '@/navigation/message'
import { setRefreshOnEnterScene } from '@/navigation/refreshWishes'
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
  /** Something was linked or changed. */
  shouldRefresh: boolean
}

interface State {
  loading: boolean
  settings: SettingsRecord
}

/** The user's social networks: linked, changed, proved and unlinked. */
class Section extends PureComponent<Props, State> {
  state: State = { loading: true, settings: {} }
  private turn = 0
  private isGone = false
  private toldError?: string

  componentDidMount() {
    this.load()
    // This load answers the link that has opened the section; the next link is to be noticed again.
    GlobalState.setRefreshKey(false, GLOBAL_REFRESH_ACCOUNT_SECTION)
  }

  componentDidUpdate(previous: Props) {
    const { shouldRefresh, igBasicErrorMessage } = this.props
    if (shouldRefresh && !previous.shouldRefresh) {
      this.setState({ loading: true })
      this.load()
      GlobalState.set({ [GLOBAL_REFRESH_MENU]: true, [GLOBAL_REFRESH_ACCOUNT_SECTION]: false })
      setRefreshOnEnterScene('userProfile', true)
    }
    if (igBasicErrorMessage && igBasicErrorMessage !== this.toldError) {
      this.toldError = igBasicErrorMessage
      showError(igBasicErrorMessage)
    }
  }

  componentWillUnmount() {
    this.isGone = true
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
    GlobalState.setRefreshKey(false, GLOBAL_OPEN_IG_BUSINESS_MODAL)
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

export const SocialSection = withGlobal((get) => ({ shouldRefresh: get(GLOBAL_REFRESH_ACCOUNT_SECTION) }))(Section)

const styles = ScaledSheet.create({
  content: { paddingHorizontal: '16@s', paddingTop: '20@s', paddingBottom: '30@s' },
})
