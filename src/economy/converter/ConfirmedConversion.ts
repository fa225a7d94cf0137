import { analyticsLogEvent } from '@/core/analytics'
import { sameUserCheck } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showError, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { getWalletInfo, resetCreditsAndToken } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { wholePart } from '../amounts'
import { type Conversion, convertCredits, isConverting } from './convertCredits'

/** What the user has confirmed to convert. It is converted if the service says that the credits are still there. */
export class ConfirmedConversion {
  /** From its confirmation until its end; meanwhile no other begins. */
  private conversion: Conversion | null = null
  private isChecked = false

  constructor(private readonly scene: SceneProps['scene']) {}

  isRunning = () => !!this.conversion || isConverting()

  begin(conversion: Conversion) {
    if (this.conversion) return
    this.conversion = conversion
    this.isChecked = false
    this.load()
  }

  /** Asks for the rate and the user's credits. A conversion that waits for them goes on, also after one that has failed. */
  load = async () => {
    const isSameUser = sameUserCheck()
    await store.dispatch(getWalletInfo())
    if (!isSameUser()) return
    const { walletInfo, error } = store.getState().creditConverter
    // On its way out the screen converts nothing.
    if (error || !this.conversion || this.isChecked || !this.scene.isOpen()) return
    this.isChecked = true
    await this.convert(this.conversion, walletInfo?.user_credits)
    this.conversion = null
  }

  private async convert(conversion: Conversion, present: number | undefined) {
    if (present === undefined) {
      analyticsLogEvent('converter_converting_failed', { ...conversion })
      showError()
    } else if (wholePart(present) >= Number(conversion.credits)) {
      await store.dispatch(convertCredits(conversion))
    } else {
      store.dispatch(resetCreditsAndToken())
      store.dispatch(getWalletInfo())
      showMessage({ title: Strings.label_warning, message: Strings.message_not_enough_credits })
    }
  }
}
