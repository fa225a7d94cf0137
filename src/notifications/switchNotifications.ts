import { ApiError, type ApiResponse } from '@/api/Api'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { openTopBanner } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'

/**
 * Turns the notifications about one thing on or off, and shows the result. If the user has turned off all notifications
 * of this kind, a popup with the text `allAreOff` asks whether to turn them on again, and `send` then gets a 2.
 */
export async function switchNotifications(
  send: (value: 1 | 2) => Promise<ApiResponse<boolean>>,
  allAreOff: string,
  value: 1 | 2 = 1,
) {
  try {
    const { data: isOn } = await send(value)
    const text = isOn
      ? Strings.label_result_activated_post_notification
      : Strings.label_result_deactivated_post_notification
    store.dispatch(openTopBanner(text, 'generic', 'unmute', Colors.black))
  } catch (failure) {
    const isAsked = failure instanceof ApiError && !!failure.error.data
    showFailure(failure, undefined, {
      title: isAsked ? Strings.label_result_deactivated_post_notification : Strings.label_request_error,
      message: isAsked ? allAreOff : Strings.message_error_reload,
      closable: false,
      showCancelButton: true,
      showConfirmButton: true,
      onConfirm: () => switchNotifications(send, allAreOff, isAsked ? 2 : 1),
    })
  }
}
