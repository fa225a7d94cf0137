import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import credits from '@/assets/credits-color.webp'
import ice from '@/assets/ghiaccio.webp'
import tokens from '@/assets/qvt-color.webp'
import { showFrozenCredits } from '@/campaigns/frozenCredits'
import { type TabValue, TabView } from '@/components/TabView'
import { Strings } from '@/core/Strings'
import { showReloadError } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import {
  getTransactionsWallet,
  getUserCredits,
  nextCreditsTransactions,
  nextQVTTransactions,
} from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { FontStyle } from '@/theme/FontStyle'
import { WalletStyle } from '@/theme/sheets/WalletStyle'
import { wholePart } from '../amounts'
import { Balance, BalanceButton } from './Balance'
import { MovementList } from './MovementList'
import { movementsFrom } from './movements'

const bound = connect(({ wallet, userData }) => ({ wallet, userData }), {
  getUserCredits,
  getTransactionsWallet,
  nextCreditsTransactions,
  nextQVTTransactions,
})

interface Props extends ConnectedProps<typeof bound>, SceneProps {
  /** The tab shown. */
  index?: 0 | 1
}

const CREDITS = 0

const tabs = [
  { title: Strings.title_credits, image: credits },
  { title: Strings.title_quelvor_coins, image: tokens },
]

const listHead = (
  <View style={WalletStyle.headerList}>
    <Text style={[FontStyle.text_book_12, WalletStyle.headerListText, WalletStyle.typeColumn]}>
      {Strings.label_type}
    </Text>
    <Text style={[FontStyle.text_book_12, WalletStyle.headerListText, WalletStyle.descColumn]}>
      {Strings.label_description}
    </Text>
    <Text style={[FontStyle.text_book_12, WalletStyle.headerListText, WalletStyle.creditsColumn]}>
      {Strings.label_credits}
    </Text>
  </View>
)

/** What the user has, in credits and in tokens, and how it came about. */
class WalletScreen extends PureComponent<Props> {
  private isShown = false
  private timer?: ReturnType<typeof setTimeout>

  componentDidMount() {
    const { scene } = this.props
    this.timer = setTimeout(this.load, 300) // the scene slides in first
    scene.onEnter(this.enter)
    scene.onExit(() => {
      this.isShown = false
    })
  }

  componentDidUpdate({ wallet: before }: Props) {
    // Who converts or sends has the wallet reloaded from above it, and more important things to be told.
    if (this.props.wallet.error && !before.error && this.isShown) showReloadError()
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private enter = () => {
    this.isShown = true
    if (this.props.wallet.error && !this.timer) this.load()
  }

  private load = () => {
    this.timer = undefined
    this.props.getUserCredits()
    this.props.getTransactionsWallet()
  }

  private changeTab = (index: TabValue) => this.props.scene.setParams({ index })

  /** Nothing can be done with frozen credits but to release them. */
  private unlessFrozen = (action: () => void) => () => {
    const { unfreezeCreditsData } = this.props.userData
    if (unfreezeCreditsData) showFrozenCredits(unfreezeCreditsData)
    else action()
  }

  private convert = this.unlessFrozen(() => Router.push('creditConverter'))
  private send = this.unlessFrozen(() => Router.push('tokenSender'))
  private earn = this.unlessFrozen(() => Router.push('campaignsList'))

  private renderCredits() {
    const { userMoney, unfreezeCreditsData: frozen } = this.props.userData
    return (
      <Balance
        amount={userMoney ?? 0}
        picture={frozen ? ice : credits}
        warning={frozen && Strings.message_unlocks_credits}
      >
        <BalanceButton
          text={frozen ? Strings.label_unlocks_credits : Strings.label_earn_more}
          isUrgent={!!frozen}
          onPress={this.earn}
        />
      </Balance>
    )
  }

  private renderTokens = () => (
    <Balance amount={wholePart(this.props.userData.userQvt)} picture={tokens}>
      <BalanceButton text={Strings.label_convert_credits} onPress={this.convert} />
      <BalanceButton text={Strings.label_send_qvt} onPress={this.send} />
    </Balance>
  )

  private get movements() {
    const { wallet, index = CREDITS, nextCreditsTransactions, nextQVTTransactions } = this.props
    const { transactions, ethTransactions } = wallet
    if (wallet.loading || wallet.error) return null
    if (index === CREDITS) return transactions ? movementsFrom(transactions, nextCreditsTransactions) : null
    const requestPage = async (path: string) => (await nextQVTTransactions(path))?.movements
    return ethTransactions ? movementsFrom(ethTransactions.movements, requestPage) : null
  }

  render() {
    const { index = CREDITS } = this.props
    return (
      <MovementList
        name={String(index)}
        movements={this.movements}
        onRefresh={this.load}
        head={
          <>
            <TabView tabs={tabs} index={index} callback={this.changeTab} elevation={5} />
            {index === CREDITS ? this.renderCredits() : this.renderTokens()}
            {listHead}
          </>
        }
      />
    )
  }
}

export const Wallet = bound(WalletScreen)
