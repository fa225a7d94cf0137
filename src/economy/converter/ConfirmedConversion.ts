import { analyticsLogEvent } from '@/core/analytics'
import { sameUserCheck } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showError, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { getWalletInfo, resetCreditsAndToken } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { wholePart } from '../amounts'
import { type Conversion, convertCredits, isConverting } from './convertCredits'

/** The conversion that the user has confirmed. Before it is sent, the balance is loaded again and checked. */
export class ConfirmedConversion {
  /** Set from the confirmation until the end; no other conversion can begin in between. */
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

  /** Loads the rate and the user's credits, then continues a waiting conversion, also if an earlier load has failed. */
  load = async () => {
    const isSameUser = sameUserCheck()
    await store.dispatch(getWalletInfo())
    if (!isSameUser()) return
    const { walletInfo, error } = store.getState().creditConverter
    // A screen that is closing converts nothing.
    if (error || !this.conversion || this.isChecked || !this.scene.isOpen()) return
    this.isChecked = true
    await this.convert(this.conversion, walletInfo?.user_credits)
    this.conversion = null
  }

  private async convert(conversion: Conversion, balance: number | undefined) {
    if (balance === undefined) {
      analyticsLogEvent('converter_converting_failed', { ...conversion })
      showError()
    } else if (wholePart(balance) >= Number(conversion.credits)) {
      await store.dispatch(convertCredits(conversion))
    } else {
      store.dispatch(resetCreditsAndToken())
      store.dispatch(getWalletInfo())
      showMessage({ title: Strings.label_warning, message: Strings.message_not_enough_credits })
    }
  }
}
