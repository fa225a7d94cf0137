import type { MultipleChoiceButton } from '@/components/overlays/MultipleChoiceModal'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { Router } from '@/navigation/Router'

/** Shows the service's reasons, and a button that calls `onPress` with the chosen one. */
export const askReason = (template: string, text: string, onPress: MultipleChoiceButton['onPress']) =>
  Router.push('multipleChoiceModal', { template, buttons: [{ type: 'red-button', text, onPress }] })

/** Waits for a request that changes a forum, then refreshes the forum or shows the error. */
export async function refreshForumAfter(request: Promise<unknown>, refresh: () => void) {
  try {
    await request
  } catch (failure) {
    return showFailure(failure, Strings.message_general_error)
  }
  refresh()
}
