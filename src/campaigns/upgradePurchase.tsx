import { Image, Text } from 'react-native'
import { errorKey, newPriceOf, refusalOf } from '@/api/Api'
import token from '@/assets/qvt-color.webp'
import type { ActionSheetEntry } from '@/components/overlays/ActionSheetMenu'
import { SharedCalls } from '@/core/SharedCalls'
import { Strings } from '@/core/Strings'
import { isAlreadyHandled, showMessage } from '@/navigation/message'
import { paymentFailure } from '@/navigation/paymentFailure'
import { Router } from '@/navigation/Router'
import { requireSignIn } from '@/session/requireSignIn'
import { getUserCredits } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { CampaignDetailsStyle } from '@/theme/sheets/CampaignDetailsStyle'
import { type Bought, CampaignService } from './CampaignService'
import { showIfCreditsFrozen } from './frozenCredits'
import type { CampaignRecord, CampaignUpgrade } from './records'

type OnBought = ((campaign: CampaignRecord) => void) | undefined

/** The action sheet calls back before it has closed: wait this many milliseconds before opening the popup. */
const SHEET_DELAY = 100

/** Shows the campaign's upgrades, and handles a purchase. */
export function openUpgrades(campaign: CampaignRecord, onBought?: OnBought) {
  const upgrades = (campaign.upgrades ?? []).map(
    (upgrade): ActionSheetEntry => ({
      type: 0,
      upgrade_id: upgrade.id,
      name: upgrade.name,
      value: upgrade.price,
      label_description: upgrade.description,
      percentage: 1 - upgrade.percentage,
      picture: upgrade.picture,
      callback: () => setTimeout(() => requireSignIn(() => confirmUpgrade(campaign, upgrade, onBought)), SHEET_DELAY),
    }),
  )
  Router.push('actionsheetmenu', { blocks: [upgrades, [{ type: 1, name: Strings.label_cancel }]] })
}

function confirmUpgrade(campaign: CampaignRecord, upgrade: CampaignUpgrade, onBought: OnBought) {
  showMessage({
    title: (
      <Text style={FontStyle.text_medium_19}>
        {Strings.formatString(Strings.label_confirm_upgrade_purchase, upgrade.price)}{' '}
        <Image source={token} style={CampaignDetailsStyle.tokenIcon} />?
      </Text>
    ),
    titleColor: Colors.black,
    message: upgrade.description,
    showCancelButton: true,
    cancelText: Strings.label_cancel_button_searchbar,
    showConfirmButton: true,
    confirmText: Strings.label_confirm,
    confirmColor: Colors.blue,
    onConfirm: () => purchaseUpgrade(campaign, upgrade, onBought),
  })
}

const purchases = new SharedCalls()

const loadBalance = () => store.dispatch(getUserCredits())

function purchaseUpgrade(campaign: CampaignRecord, upgrade: CampaignUpgrade, onBought: OnBought) {
  const purchase = purchases.run(`${campaign.id} ${upgrade.id}`, () => buy(campaign, upgrade, onBought))
  showMessage({
    title: upgrade.name,
    titleColor: Colors.black,
    message: Strings.message_upgrade_purchase_under_way,
    until: purchase,
  })
}

async function buy(campaign: CampaignRecord, upgrade: CampaignUpgrade, onBought: OnBought) {
  try {
    const reply = await CampaignService.buyUpgrade(campaign.id, upgrade)
    showBought({ message: upgrade.name, ...reply?.data }, onBought)
    loadBalance()
  } catch (failure) {
    if (!isAlreadyHandled(failure)) showRefusal(failure, campaign, upgrade, onBought)
  }
}

function showBought({ message, campaign }: Pick<Bought, 'message'> & Partial<Bought>, onBought: OnBought) {
  showMessage({
    title: Strings.label_very_great,
    titleColor: Colors.black,
    message,
    closable: false,
    showConfirmButton: true,
    confirmText: Strings.label_excellent,
    confirmColor: Colors.blue,
  })
  // Not in the popup's button: the back key closes the popup without it.
  if (campaign?.userUpgrades && campaign.upgrades) onBought?.(campaign)
}

function showRefusal(failure: unknown, campaign: CampaignRecord, upgrade: CampaignUpgrade, onBought: OnBought) {
  if (showIfCreditsFrozen(failure)) return

  const question = {
    showCancelButton: true,
    cancelText: Strings.label_cancel_button_searchbar,
    showConfirmButton: true,
  }
  const newPrice = newPriceOf(refusalOf(failure) ?? {})
  if (newPrice !== undefined) {
    // Changes the campaign's own record, so that the next sheet shows the new price, too.
    upgrade.price = newPrice
    showMessage({
      ...question,
      title: Strings.label_warning,
      titleColor: Colors.black,
      message: Strings.formatString(Strings.label_confirm_changed_upgrade_purchase, newPrice),
      confirmText: Strings.label_confirm,
      confirmColor: Colors.blue,
      onConfirm: () => purchaseUpgrade(campaign, upgrade, onBought),
    })
  } else if (errorKey(failure) === 'low_user_credits_or_no_available_upgrade') {
    showMessage({
      ...question,
      title: Strings.label_low_credits,
      titleColor: Colors.red,
      message: Strings.message_low_credits,
      confirmText: Strings.label_convert,
      confirmColor: Colors.blue,
      onConfirm: () => Router.push('creditConverter'),
    })
  } else {
    showMessage({ title: Strings.label_error, titleColor: Colors.red, ...paymentFailure(failure, loadBalance) })
  }
}
