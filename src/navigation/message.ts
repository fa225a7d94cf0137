import type { ReactNode } from 'react'
import { ApiError, isMaintenance, newPriceOf, refusalOf } from '@/api/Api'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import type { SceneProps } from './SceneRoute'

export type MessageChoice = { text: string; value: unknown }

/** The options of all popups: their buttons, and how they close. */
export interface PopupOptions {
  /** A tap anywhere except on the buttons closes the popup. */
  closable?: boolean
  showConfirmButton?: boolean
  showCancelButton?: boolean
  confirmText?: string
  cancelText?: string
  confirmColor?: string
  /** Called after the popup has closed. */
  onCancel?: () => void
  /** Called first, as soon as the popup begins to close. */
  onClose?: () => void
}

/** The content and the callbacks of the message popup. Most fields have the defaults below. */
export interface MessageOptions extends PopupOptions {
  title?: ReactNode
  titleColor?: string
  message?: ReactNode
  /** Called after the popup has closed. `value` belongs to the chosen item; false if none was chosen. */
  onConfirm?: (answer: { value: unknown; notShowMore: boolean }) => void
  /** Called by the back button; true keeps the popup open. */
  onBackButtonPress?: () => boolean
  /** Closes the popup when this promise settles, even below other popups, without any callback. */
  until?: Promise<unknown>
  /** If there are choices, the user must select one before confirming. */
  checkboxItems?: MessageChoice[] | false
  /** The choices for which the popup also offers "don't show again". */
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

export function showMessage(options: MessageOptions, scene: 'message' | 'appMessage' = 'message') {
  Router.push(scene, { ...defaults, ...options })
}

/** For a popup over a scene that has nothing to show: cancelling it or going back also closes the scene. */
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

/** `confirmOrLeave` with the buttons "Reload" and "Back". */
export const reloadOrLeave = (scene: SceneProps['scene'], reload: () => void): MessageOptions => ({
  ...confirmOrLeave(scene),
  cancelText: Strings.label_back,
  confirmText: Strings.message_reload,
  onConfirm: reload,
})

/** Shows an app-wide problem once, though every pending call fails with it. */
export function showAppMessage(options: MessageOptions) {
  Router.whenReady(() => {
    if (!Router.isOpen('appMessage')) showMessage(options, 'appMessage')
  })
}

/** Shows "Oops!" and the message; by default "please try again". */
export function showError(message: string = Strings.message_error_try_again) {
  showMessage({ title: Strings.message_error_title, message })
}

/** Says that the content on the screen couldn't be reloaded. */
export function showReloadError() {
  const opening = Router.currentOpening
  // Wait a moment: an app-wide problem opens its own popup, and a sign-out opens another scene.
  setTimeout(() => {
    if (!messageIsOpen() && Router.currentOpening === opening) showError(Strings.message_error_reload)
  }, 100)
}

/** Whether the failure is handled for the whole app: by a popup, by another scene or by a sign-out. */
export const isAccountAnswer = (failure: unknown) =>
  failure instanceof ApiError &&
  (failure.status === 401 ||
    (failure.status === 409 && newPriceOf(failure.error) === undefined) ||
    isMaintenance(failure.error))

/** Whether the failure needs no message: it is handled for the whole app, or its user has signed out. */
export const isAlreadyHandled = (failure: unknown) =>
  isAccountAnswer(failure) || (failure instanceof ApiError && !failure.isSameUser())

/**
 * For content that is loading: call it before the request. The returned function shows the request's failure with
 * `show`, unless it needs no message or another scene has opened since. It returns whether it was shown.
 */
export function whileHere(show: (failure: unknown) => void) {
  const opening = Router.currentOpening
  return (failure: unknown) => {
    const isAwaited = Router.currentOpening === opening && !isAlreadyHandled(failure)
    if (isAwaited) show(failure)
    return isAwaited
  }
}

/**
 * Shows that a call failed: with the service's own message, or else with `fallback`. `options` can add buttons and
 * callbacks.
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

/** For a page that keeps its content: shows that more of it, or a newer version, couldn't be loaded. */
export const showLoadFailure = (failure: unknown) =>
  showFailure(failure, Strings.label_request_error, { title: Strings.label_error })

/** For a page that itself says that it couldn't be loaded: shows only the service's own message, if there is one. */
export function showRefusal(failure: unknown) {
  if (refusalOf(failure)?.message) showFailure(failure)
}
