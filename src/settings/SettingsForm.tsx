import { PureComponent, type ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { isLoggedIn, noteUser } from '@/core/GlobalState'
import { updateQuelvorPhotoPermission } from '@/session/session'
import { setSocialInfo } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Spinner } from '@/theme/Spinner'
import { MenuStyle } from '@/theme/sheets/MenuStyle'
import type { SettingsRecord } from './records'
import { SettingsService } from './SettingsService'

const bound = connect(
  ({ userData }) => ({
    isOnInstagram: userData.instagramInfo?.logged,
    isOnFacebook: userData.facebookInfo?.logged,
  }),
  { setSocialInfo },
)

interface Props extends ConnectedProps<typeof bound> {
  /** Draws the settings as they are now. */
  children: (settings: SettingsRecord, change: (changes: SettingsRecord) => void) => ReactNode
}

interface State {
  loading: boolean
  loaded: SettingsRecord
  changes: SettingsRecord
}

const differ = (before?: boolean, now?: boolean) => before !== undefined && now !== undefined && before !== now

/** The photo screen offers what the session holds. A guest's session holds nothing of a user. */
function keepPermission({ quelvor_photo_permission }: SettingsRecord) {
  if (quelvor_photo_permission !== undefined && isLoggedIn()) updateQuelvorPhotoPermission(quelvor_photo_permission)
}

/** A settings screen without a button to save: what was changed is sent when the screen closes. */
class Form extends PureComponent<Props, State> {
  state: State = { loading: true, loaded: {}, changes: {} }

  componentDidMount() {
    this.load()
  }

  componentDidUpdate({ isOnInstagram, isOnFacebook }: Props) {
    // The whole record is sent back: an old one would undo what was linked meanwhile.
    if (differ(isOnInstagram, this.props.isOnInstagram) || differ(isOnFacebook, this.props.isOnFacebook)) {
      this.setState({ loading: true })
      this.load()
    }
  }

  componentWillUnmount() {
    if (!isLoggedIn()) return // signed out meanwhile
    const { loaded, changes } = this.state
    // Their pictures and links would make the address too long for some servers, and no form changes them.
    const { socialAccounts, enabled_testing_branches, ...settings } = { ...loaded, ...changes }
    keepPermission(settings)
    const isStillThere = noteUser()
    SettingsService.saveSettings(settings).catch(() => isStillThere() && keepPermission(loaded))
  }

  private load = async () => {
    const loaded = await SettingsService.requestSettings().catch(() => null) // what is changed is sent all the same
    this.setState((state) => ({ loading: false, loaded: loaded ?? state.loaded }))
    if (!loaded) return
    this.props.setSocialInfo(loaded)
    keepPermission(loaded)
  }

  private change = (changes: SettingsRecord) => {
    keepPermission(changes)
    this.setState((state) => ({ changes: { ...state.changes, ...changes } }))
  }

  render() {
    const { loading, loaded, changes } = this.state
    if (loading) return <Spinner />
    return (
      <View style={MenuStyle.container}>
        <ScrollView showsVerticalScrollIndicator={false}>
          {this.props.children({ ...loaded, ...changes }, this.change)}
        </ScrollView>
      </View>
    )
  }
}

export const SettingsForm = bound(Form)
