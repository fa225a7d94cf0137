import { PureComponent } from 'react'
import { ScrollView, Text } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { getAccountDeleteDate } from '@/core/dateTexts'
import { Strings } from '@/core/Strings'
import { isToldAlready, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { AccountService } from '@/session/AccountService'
import { logout } from '@/session/session'
import { dropUploads } from '@/store/ActionCreators'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { SettingsStyle as looks } from '@/theme/sheets/SettingsStyle'
import type { SettingsScenes } from '../scenes'

const Bold = ({ children }: { children: string }) => (
  <Text style={[FontStyle.text_book_13_lh18_ls08_weight800, { color: Colors.gray1 }]}>{children}</Text>
)

interface State {
  /** False while the request runs: there is no way back then. */
  isShowingButton: boolean
}

/** Says what becomes of an account to be deleted, and asks the service for it. */
export class DeleteUser extends PureComponent<SettingsScenes['deleteUser'] & SceneProps, State> {
  state: State = { isShowingButton: true }

  componentDidMount() {
    this.props.scene.onBack(() => !this.state.isShowingButton)
  }

  private show(isShowingButton: boolean) {
    this.setState({ isShowingButton })
    this.props.scene.setParams({ leftAction: isShowingButton ? standardBar.leftAction : {} })
  }

  private popUpDeleteUser = () =>
    showMessage({
      title: Strings.message_title_delete_account,
      titleColor: Colors.black,
      message: undefined,
      closable: false,
      showCancelButton: true,
      cancelText: Strings.label_cancel_button_searchbar,
      showConfirmButton: true,
      confirmText: Strings.label_delete,
      confirmColor: Colors.red,
      onConfirm: this.onConfirmDeleteUser,
    })

  private onConfirmDeleteUser = async () => {
    this.show(false)
    try {
      await AccountService.requestDeleteUser()
    } catch (failure) {
      this.show(true)
      if (!isToldAlready(failure))
        showMessage({
          title: Strings.message_error_title,
          titleColor: Colors.black,
          message: Strings.message_error_try_again,
        })
      return
    }
    dropUploads()
    logout()
  }

  render() {
    if (!this.state.isShowingButton) return <Spinner />
    const name = <Bold>{this.props.account_name}</Bold>
    return (
      <ScrollView style={looks.mainContainer} contentContainerStyle={[looks.containerDeleteUser, styles.content]}>
        <Text style={[FontStyle.text_medium_17_lh23, looks.titleBody]}>{Strings.message_title_delete_account}</Text>
        <Text style={[FontStyle.text_regular_13_lh18_ls08_weight400, looks.descBody]}>
          {Strings.formatString(Strings.message_desc_delete_account_text_1, name)}
          <Bold>{Strings.message_desc_delete_account_text_2}</Bold>
          {Strings.message_desc_delete_account_text_3}
          <Bold>{Strings.formatString(Strings.message_desc_delete_account_text_4, getAccountDeleteDate())}</Bold>
        </Text>
        <CustomButton
          type="secondary"
          text={Strings.label_delete_account}
          buttonStyle={styles.button}
          textStyle={[FontStyle.text_book_14, styles.buttonText]}
          onPress={this.popUpDeleteUser}
        />
      </ScrollView>
    )
  }
}

const styles = ScaledSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  button: { backgroundColor: Colors.red, marginBottom: '30@s' },
  buttonText: { color: Colors.white },
})
