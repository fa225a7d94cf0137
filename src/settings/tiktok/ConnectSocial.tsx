import { PureComponent } from 'react'
import { type ListRenderItem, Text, View } from 'react-native'
import { refusalOf } from '@/api/Api'
import { CustomButton } from '@/components/CustomButton'
import { ImageRounded } from '@/components/ImageRounded'
import { SearchInput } from '@/components/SearchInput'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Strings } from '@/core/Strings'
import { TypedSearch } from '@/core/TypedSearch'
import { renderBoldMatchText } from '@/core/textLooks'
import { goToVerifyAccount } from '@/entries/verifyAccount'
import { tellChange } from '@/navigation/changes'
import { showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale } from '@/theme/scale'
import type { SettingsScenes } from '../scenes'
import type { SocialProfile, UsernameSuggestion } from './TiktokAccountService'

type Props = SettingsScenes['connectSocial'] & SceneProps

interface State {
  text: string
  /** Null until a search has answered. */
  list: UsernameSuggestion[] | null
  loading: boolean
  error: string | null
}

const TYPING_PAUSE = 500

/** Links the account at a social network that the user names. */
export class ConnectSocial extends PureComponent<Props, State> {
  state: State = { text: '', list: null, loading: false, error: null }
  private typed = new TypedSearch()

  componentWillUnmount() {
    this.typed.stop()
  }

  private changeText = (text: string) => {
    this.setState({ text, error: null })
    this.typed.beginAfter(TYPING_PAUSE, () => this.search(text))
  }

  private async search(text: string) {
    const isNewest = this.typed.begin()
    const list = await this.props.searchingCallback?.(text).catch(() => null) // the old names stay
    if (list && isNewest()) this.setState({ list })
  }

  private choose = (text: string) => {
    this.typed.stop()
    this.setState({ text, error: null })
    keyboard.dismiss()
  }

  private fail = (failure?: unknown) =>
    this.setState({ loading: false, error: refusalOf(failure)?.message ?? Strings.message_general_error })

  private connect = async () => {
    const { connectionCallback, scene } = this.props
    keyboard.dismiss()
    if (!connectionCallback) return
    this.setState({ loading: true })
    try {
      const profile = await connectionCallback(this.state.text)
      if (!scene.isOpen()) return
      if (!profile) return this.fail()
      this.setState({ loading: false })
      this.ask(profile)
    } catch (failure) {
      this.fail(failure)
    }
  }

  private ask({ username, picture }: SocialProfile) {
    const { text_regular_13_lh18_ls08: plain, text_medium_13_lh18_ls08: bold } = FontStyle
    showMessage({
      title: Strings.label_are_you_sure,
      message: renderBoldMatchText(
        Strings.formatString(Strings.label_are_you_sure_your_account, username),
        username,
        [plain, styles.question],
        bold,
      ),
      imageComponent: <ImageRounded uri={picture} size={scale(50)} style={styles.picture} />,
      showCancelButton: true,
      showConfirmButton: true,
      onConfirm: () => this.confirm(username),
    })
  }

  private async confirm(username: string) {
    const { confirmationCallback, scene } = this.props
    try {
      const account = await confirmationCallback(username)
      if (scene.isOpen()) {
        scene.leave()
        if (account?.isLinked === false) goToVerifyAccount(account)
      }
      tellChange('settings', 'now')
    } catch (failure) {
      this.fail(failure)
    }
  }

  private renderName: ListRenderItem<UsernameSuggestion> = ({ item: { title, picture } }) => (
    <TouchableOpacityDebounced style={styles.name} onPress={() => this.choose(title)}>
      <ImageRounded uri={picture} size={scale(35)} />
      <Text numberOfLines={1} style={[FontStyle.text_normal_16, styles.nameText]}>
        {title}
      </Text>
    </TouchableOpacityDebounced>
  )

  render() {
    const { subtitle, placeholder } = this.props
    const { text, list, loading, error } = this.state
    return (
      <KeyboardAvoiding style={styles.page}>
        <Text style={[FontStyle.text_book_16, styles.subtitle]}>{subtitle}</Text>
        <SearchInput
          text={text}
          onChangeText={this.changeText}
          placeholder={placeholder}
          autoCapitalize="none"
          error={error}
          data={list}
          renderItem={this.renderName}
          textInputStyle={[styles.field, error !== null && styles.wrong]}
          listStyle={styles.names}
        />
        <View style={styles.footer}>
          {loading ? (
            <Spinner />
          ) : (
            <CustomButton text={Strings.label_confirm} disabled={!text} onPress={this.connect} />
          )}
        </View>
      </KeyboardAvoiding>
    )
  }
}

const styles = ScaledSheet.create({
  page: { flex: 1, paddingHorizontal: '24@s', paddingTop: '20@s', backgroundColor: Colors.white },
  subtitle: { marginBottom: '20@s', textAlign: 'center' },
  field: {
    alignItems: 'center',
    height: '50@s',
    paddingHorizontal: '20@s',
    borderRadius: '25@s',
    borderWidth: '1@s',
    borderColor: Colors.gray6,
  },
  wrong: { borderColor: Colors.red },
  names: { marginTop: '10@s' },
  name: { flexDirection: 'row', alignItems: 'center', gap: '10@s', paddingVertical: '10@s' },
  nameText: { flex: 1 },
  footer: { height: '46@s', alignItems: 'center', marginVertical: '20@s' },
  question: { textAlign: 'center' },
  picture: { marginBottom: '10@s' },
})
