import type { MultipleChoiceButton } from '@/components/overlays/MultipleChoiceModal'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { Router } from '@/navigation/Router'

/** Opens the service's reasons and, below them, the button that goes on with the chosen one. */
export const askReason = (template: string, text: string, onPress: MultipleChoiceButton['onPress']) =>
  Router.push('multipleChoiceModal', { template, buttons: [{ type: 'red-button', text, onPress }] })

/** Waits for what changes a forum, and has the forum load it. */
export async function refreshForumAfter(request: Promise<unknown>, refresh: () => void) {
  try {
    await request
  } catch (failure) {
    return showFailure(failure, Strings.message_general_error)
  }
  refresh()
}
