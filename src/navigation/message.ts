import type { ReactNode } from 'react'
import { ApiError, isMaintenance, refusalOf } from '@/api/Api'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import type { SceneProps } from './SceneRoute'

export type MessageChoice = { text: string; value: unknown }

/** What all popups have: their buttons, and ways to close them. */
export interface PopupOptions {
  /** A tap beside the buttons closes the popup. */
  closable?: boolean
  showConfirmButton?: boolean
  showCancelButton?: boolean
  confirmText?: string
  cancelText?: string
  confirmColor?: string
  /** After the popup has closed. */
  onCancel?: () => void
  /** First of all, whenever the popup is asked to close. */
  onClose?: () => void
}

/** What the message popup shows and calls back. Most absent fields take the defaults below. */
export interface MessageOptions extends PopupOptions {
  title?: ReactNode
  titleColor?: string
  message?: ReactNode
  /** After the popup has closed. `value` is the chosen choice's, false when none was chosen. */
  onConfirm?: (answer: { value: unknown; notShowMore: boolean }) => void
  /** True swallows the press. */
  onBackButtonPress?: () => boolean
  /** The popup goes at once when this settles, also from under others, and calls nothing back. */
  until?: Promise<unknown>
  /** While there are choices, confirming needs one. */
  checkboxItems?: MessageChoice[] | false
  /** The chosen values for which "don't show again" is offered. */
  valuesNotShowMore?: unknown[] | false
  type?: 'success'
  image?: string
  imageOpacity?: number
  imageComponent?: ReactNode
  customContent?: () => ReactNode
  /** Hides everything but the buttons and the custom content. */
  noRenderContent?: boolean
}

const defaults: MessageOptions = {
  closable: true,
  showConfirmButton: false,
  showCancelButton: false,
  confirmText: Strings.label_confirm,
  cancelText: Strings.label_cancel,
  confirmColor: Colors.blue,
  checkboxItems: false,
  valuesNotShowMore: false,
  imageOpacity: 1,
}

let shownPopups = 0

/** Whether the user has a message popup to answer. */
export const messageIsOpen = () => shownPopups > 0

/** Counts a popup as open until the returned function is called. */
export function registerPopup() {
  shownPopups++
  let open = true
  return () => {
    if (open) shownPopups--
    open = false
  }
}

/** Opens the message popup. */
export function showMessage(options: MessageOptions, scene: 'message' | 'appMessage' = 'message') {
  Router.push(scene, { ...defaults, ...options })
}

/** For a popup over a scene that has nothing to show: whoever doesn't confirm leaves the scene, also by the back key. */
export const confirmOrLeave = (scene: SceneProps['scene']): MessageOptions => ({
  closable: false,
  showConfirmButton: true,
  showCancelButton: true,
  onCancel: scene.leave,
  onBackButtonPress: () => {
    scene.leave()
    return false
  },
})

/** Tells what concerns the account or the whole app, once: each of a screen's calls is refused for it. */
export function showAppMessage(options: MessageOptions) {
  Router.whenReady(() => {
    if (!Router.isOpen('appMessage')) showMessage(options, 'appMessage')
  })
}

/** "Oops!" over the given text, or over "please try again". */
export function showError(message: string = Strings.message_error_try_again) {
  showMessage({ title: Strings.message_error_title, message })
}

/** Tells that what is shown couldn't be loaded anew. */
export function showReloadError() {
  const opening = Router.currentOpening
  // By then a problem of the whole app has its own popup, and a sign-out another scene.
  setTimeout(() => {
    if (!messageIsOpen() && Router.currentOpening === opening) showError(Strings.message_error_reload)
  }, 100)
}

/** Every refusal of these kinds has been answered for the whole app: by a popup, another scene or a sign-out. */
export const isAccountAnswer = (failure: unknown) =>
  failure instanceof ApiError && (failure.status === 401 || failure.status === 409 || isMaintenance(failure.error))

/** Whether there is nothing to tell of a failure any more, or nobody: its user has signed out. */
export const isAlreadyHandled = (failure: unknown) =>
  isAccountAnswer(failure) || (failure instanceof ApiError && !failure.isSameUser())

/**
 * Tells the user of a failed call: in the service's own words where it has some, else in the given ones. `options` add
 * what there is to answer.
 */
export function showFailure(
  failure: unknown,
  fallback: string = Strings.message_error_try_again,
  options?: MessageOptions,
) {
  if (isAlreadyHandled(failure)) return
  const refusal = refusalOf(failure)
  showMessage({
    title: refusal?.title ?? Strings.message_error_title,
    message: refusal?.message ?? fallback,
    ...options,
  })
}
