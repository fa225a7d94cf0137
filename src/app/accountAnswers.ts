import { type AccountAnswer, Api, type ApiResponse, isMaintenance, newPriceOf } from '@/api/Api'
import { dateFormatLocale } from '@/core/dateTexts'
import { isLoggedIn, sameUserCheck } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { type MessageOptions, showAppMessage, showMessage } from '@/navigation/message'
import { downloadNewQuelvorApp, openUrl } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { AccountService } from '@/session/AccountService'
import { checkLoggedUser, logout } from '@/session/session'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'

type Body = Partial<ApiResponse>

const toMain = () => Router.reset('main')
const toMainByBackKey = () => {
  toMain()
  return true
}

/** A popup for an account that can't be used as it is. Only its buttons and the back button close it. */
const accountMessage = ({ title }: Body, options: MessageOptions) =>
  showAppMessage({
    title,
    titleColor: Colors.black,
    closable: false,
    showConfirmButton: true,
    onBackButtonPress: toMainByBackKey,
    ...options,
  })

async function restoreAccount() {
  const isSameUser = sameUserCheck()
  const answer = AccountService.restorePendingDeletedUser().then(
    () => true,
    () => false,
  )
  const waiting: MessageOptions = {
    title: Strings.message_title_restore_pending_deleted_account,
    titleColor: Colors.black,
    message: Strings.message_desc_restore_pending_deleted_account,
    closable: false,
    onBackButtonPress: () => true,
    until: answer,
  }
  showMessage(waiting, 'appMessage')
  const restored = await answer
  if (!isSameUser()) return
  const result: MessageOptions = {
    title: restored ? Strings.message_title_restore_deleted_account : Strings.message_error_title,
    titleColor: Colors.black,
    message: restored ? Strings.message_desc_restore_deleted_account : Strings.message_error_try_again,
    onClose: restored ? toMain : () => logout(),
    onBackButtonPress: toMainByBackKey,
  }
  // Calls sent before the account was restored may still fail: this popup hides theirs.
  showMessage(result, 'appMessage')
}

/** Also true before the tabs have mounted. */
const isOnTab = () => !Router.currentScene || Router.currentScene.startsWith('_')

const isSigningIn = () => Router.isOpen('modalauthentication') || Router.isOpen('registration')

function unauthorized(body: Body) {
  const { type, message = '' } = body
  if (isLoggedIn() && (type === 'Banned' || type === 'Delete'))
    accountMessage(body, {
      message,
      confirmText: Strings.label_assist_group,
      onConfirm: () => openUrl(Strings.url_support, Strings.title_support),
    })
  else if (isLoggedIn() && type === 'Pending Delete')
    accountMessage(body, {
      message: Strings.formatString(message, dateFormatLocale(body.request_deleted_at ?? '')),
      confirmText: Strings.label_restore,
      confirmColor: Colors.green2,
      onConfirm: restoreAccount,
      showCancelButton: true,
      cancelText: Strings.label_cancel_button_searchbar,
      onCancel: () => logout(),
    })
  else if (checkLoggedUser()) logout()
  // A guest has no session to end, and a stored one may be readable at the next start. Stay on a tab: if it opened
  // again, its request would be refused again, and so on. Stay also while the user is signing in or registering, to
  // keep their input.
  else if (!isOnTab() && !isSigningIn()) toMain()
}

function conflict({ message, title, data }: Body) {
  switch (message) {
    case 'registration_required': {
      const session = UserDataStorage.getData()
      const isAlreadyOpen = Router.isOpen('registrationPrompt') || Router.isOpen('registration')
      if (isLoggedIn() && session && !isAlreadyOpen) Router.replace('registrationPrompt', { data: session })
      break
    }
    case 'new_app_required':
      downloadNewQuelvorApp()
      break
    case 'tec_check_required':
      Router.whenReady(() => {
        if (!Router.isOpen('tec')) Router.push('tec', { tec: data })
      })
      break
    default:
      showMessage({
        title: title || Strings.message_error_title,
        message: message || Strings.message_error_try_again,
      })
  }
}

/** Handles answers that concern the account or the whole app, whichever call they belong to. */
export function handleAccountAnswer({ status, body }: AccountAnswer) {
  if (status === 401) unauthorized(body)
  else if (status === 409 && newPriceOf(body) === undefined)
    conflict(body) // a purchase offers a new price itself
  else if (status === 503 && isMaintenance(body))
    showAppMessage({
      title: Strings.message_title_service_unavailable,
      titleColor: Colors.black,
      message: Strings.message_desc_service_unavailable,
      closable: false,
      until: Api.nextSuccess(), // at the latest when the user returns to the app, which then calls the service
    })
}
