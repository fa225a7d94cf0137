import { PureComponent } from 'react'
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  View,
} from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { showFrozenCredits } from '@/campaigns/frozenCredits'
import { analyticsLogEvent } from '@/core/analytics'
import { Strings } from '@/core/Strings'
import { setDarkStatusBar, setLightStatusBar } from '@/core/statusBar'
import { showError, showMessage } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { forMembers } from '@/session/forMembers'
import { getUserCredits } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { StoreStyle } from '@/theme/sheets/StoreStyle'
import { isCovered } from '../amounts'
import { JsonView } from '../document/JsonView'
import type { StorePriceRecord } from '../records'
import type { EconomyScenes } from '../scenes'
import { PriceChoice } from './PriceChoice'
import { PrizeHeader } from './PrizeHeader'
import { RedeemBar } from './RedeemBar'
import { redeem, redeemCallOf } from './redeem'

const bound = connect(({ userData: { userMoney, unfreezeCreditsData } }) => ({ userMoney, unfreezeCreditsData }), {
  getUserCredits,
})

type Props = EconomyScenes['storeDetails'] & ConnectedProps<typeof bound> & SceneProps

interface State {
  /** From 0 to the last price's place; the whole part is the place of the price chosen. */
  sliderValue: number
  purchasing: boolean
}

/** The part of the window, in percent, after which the colours have scrolled away from under the status bar. */
const COLOURS = 24

/** A prize, to be redeemed for credits. */
class PrizeDetails extends PureComponent<Props, State> {
  state: State = { sliderValue: 0, purchasing: false }
  private windowHeight = 1000
  private offset = 0

  componentDidMount() {
    const { scene, entryId } = this.props
    scene.onEnter(this.showStatusBar)
    this.props.getUserCredits()
    this.track('visited')
    this.waitFor(redeemCallOf(entryId))
  }

  componentDidUpdate(_: Props, { purchasing }: State) {
    if (purchasing === this.state.purchasing) return
    this.offset = 0 // the page is drawn anew
    this.showStatusBar()
  }

  private track = (event: string) =>
    analyticsLogEvent(`store_entry_${event}`, { name: this.props.nameText, id: this.props.entryId })

  private showStatusBar = () => {
    const isColourful = !this.state.purchasing && (this.offset * 100) / this.windowHeight < COLOURS
    if (isColourful) setLightStatusBar()
    else setDarkStatusBar()
  }

  private handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.offset = nativeEvent.contentOffset.y
    this.showStatusBar()
  }

  private measure = ({ nativeEvent }: LayoutChangeEvent) => {
    this.windowHeight = nativeEvent.layout.height
  }

  private slide = (sliderValue: number) => this.setState({ sliderValue })

  private get price() {
    return this.props.prices[Math.floor(this.state.sliderValue)]
  }

  private handlePurchaseButton = () => forMembers(() => this.price && this.ask(this.price))

  private ask(price: StorePriceRecord) {
    const { userMoney, unfreezeCreditsData } = this.props
    if (unfreezeCreditsData) return showFrozenCredits(unfreezeCreditsData)
    if (!isCovered(price.price, userMoney)) return showError(Strings.message_no_credit)
    this.track('purchasing')
    showMessage({
      title: Strings.message_sure,
      message: Strings.message_buy_gift,
      showCancelButton: true,
      onCancel: () => this.track('cancelled'),
      showConfirmButton: true,
      confirmText: Strings.label_proceed,
      confirmColor: Colors.qualityGradientStart,
      onConfirm: () => this.waitFor(redeem({ ...this.props, price })),
    })
  }

  private async waitFor(call?: Promise<void>) {
    if (!call) return
    this.setState({ purchasing: true })
    await call
    this.setState({ purchasing: false })
  }

  render() {
    const { prices, colors, badgeImage, userMoney = 0, description, nameText, scene, ...prize } = this.props
    const { sliderValue, purchasing } = this.state
    const { price } = this
    if (purchasing) return <Spinner style={StoreStyle.detailsContent} />
    return (
      <View style={StoreStyle.detailsContent}>
        <ScrollView
          style={StoreStyle.detailsScroll}
          onScroll={this.handleScroll}
          scrollEventThrottle={8}
          onLayout={this.measure}
        >
          <PrizeHeader {...prize} colors={colors} nameText={nameText} priceName={price?.name} onClose={scene.leave} />
          {price && (
            <PriceChoice
              price={price}
              last={prices.length - 1}
              sliderValue={sliderValue}
              onSlide={this.slide}
              balance={userMoney}
            />
          )}
          <View style={StoreStyle.detailsBody}>
            <JsonView json={description} title={nameText} />
          </View>
        </ScrollView>
        {price && (
          <RedeemBar price={price} colors={colors} badgeImage={badgeImage} onRedeem={this.handlePurchaseButton} />
        )}
      </View>
    )
  }
}

export const StoreDetails = bound(PrizeDetails)
