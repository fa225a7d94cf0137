import { PureComponent } from 'react'
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  View,
} from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { TextBook15 } from '@/components/typography'
import { onBoardingVersion, WindowWidth } from '@/core/AppConstants'
import { isIphoneX } from '@/core/display'
import { isLoggedIn } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { updateUserDataKey } from '@/session/session'
import { modalauthentication } from '@/session/signIn'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { BoardingPage } from './BoardingPage'
import { Indicators } from './Indicators'

const pages = [
  {
    title: Strings.on_boarding_images_title_1,
    text: Strings.on_boarding_images_text_1,
    uri: Strings.on_boarding_images_uri_1,
  },
  {
    title: Strings.on_boarding_images_title_2,
    text: Strings.on_boarding_images_text_2,
    uri: Strings.on_boarding_images_uri_2,
  },
  {
    title: Strings.on_boarding_images_title_3,
    text: Strings.on_boarding_images_text_3,
    uri: Strings.on_boarding_images_uri_3,
  },
  {
    title: Strings.on_boarding_images_title_4,
    text: Strings.on_boarding_images_text_4,
    uri: Strings.on_boarding_images_uri_4,
  },
]
const LAST = pages.length - 1

/** Shows newcomers what the app is for. Whoever has seen the last page isn't shown them again. */
export class Boarding extends PureComponent<object, { index: number }> {
  state = { index: 0 }
  private offsetX = new Animated.Value(0)
  private pager: ScrollViewInstance | null = null
  /** The page that a button scrolls to; those on the way don't count. */
  private target: number | null = null

  componentDidUpdate(_: object, before: { index: number }) {
    if (this.state.index === LAST && before.index !== LAST) updateUserDataKey('onBoardingVersion', onBoardingVersion)
  }

  private keepPager = (pager: ScrollViewInstance | null) => {
    this.pager = pager
  }

  // Browsers don't tell when a swipe comes to rest, but they always report where; a fast iPhone may leave that report out.
  private scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = nativeEvent.contentOffset.x / WindowWidth
    const index = Math.round(page)
    if (Math.abs(page - index) * WindowWidth >= 1) return
    if (this.target !== null && this.target !== index) return
    this.target = null
    this.setState({ index })
  }

  private onScroll = Animated.event([{ nativeEvent: { contentOffset: { x: this.offsetX } } }], {
    useNativeDriver: false, // the bar's width follows it
    listener: this.scrolled,
  })

  private takeOver = () => {
    this.target = null
  }

  private goTo = (index: number) => {
    this.target = index
    this.setState({ index })
    this.pager?.scrollTo({ x: index * WindowWidth, animated: true })
  }

  private next = () => this.goTo(Math.min(this.state.index + 1, LAST))
  private skip = () => this.goTo(LAST)
  private explore = () => Router.jump('campaignsList')

  private renderLastFooter() {
    const isGuest = !isLoggedIn()
    return (
      <View style={[styles.footer, styles.lastFooter, isGuest && styles.apart]}>
        {isGuest && (
          <CustomButton
            type="primary-outline"
            text={Strings.label_login}
            textStyle={[FontStyle.text_book_13, { color: Colors.blue }]}
            buttonStyle={styles.button}
            onPress={modalauthentication}
          />
        )}
        <CustomButton
          text={Strings.title_explore_app}
          textStyle={[FontStyle.text_book_13, { color: Colors.white }]}
          buttonStyle={styles.button}
          onPress={this.explore}
        />
      </View>
    )
  }

  private renderFooter() {
    return (
      <View style={styles.footer}>
        <View style={styles.side} />
        <View style={styles.middle}>
          <Indicators length={pages.length} scrollingValue={this.offsetX} maxWidth={WindowWidth} />
        </View>
        <View style={[styles.side, styles.atEnd]}>
          <TouchableOpacityDebounced hitSlop={15} onPress={this.next}>
            <TextBook15 colorText={Colors.blue}>Next</TextBook15>
          </TouchableOpacityDebounced>
        </View>
      </View>
    )
  }

  render() {
    const isLast = this.state.index === LAST
    return (
      <View style={styles.screen}>
        <View style={styles.header}>
          {!isLast && (
            <TouchableOpacityDebounced hitSlop={15} onPress={this.skip}>
              <TextBook15 colorText={Colors.gray11}>Skip</TextBook15>
            </TouchableOpacityDebounced>
          )}
        </View>
        <Animated.ScrollView
          ref={this.keepPager}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEnabled={!isLast}
          scrollEventThrottle={16}
          onScrollBeginDrag={this.takeOver}
          onScroll={this.onScroll}
          onMomentumScrollEnd={this.scrolled}
        >
          {pages.map((page) => (
            <BoardingPage key={page.uri} {...page} />
          ))}
        </Animated.ScrollView>
        {isLast ? this.renderLastFooter() : this.renderFooter()}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  header: {
    height: isIphoneX() ? '60@s' : '50@s',
    paddingHorizontal: '16@s',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
  },
  footer: {
    position: 'absolute',
    bottom: isIphoneX() ? '20@s' : '10@s',
    width: '100%',
    height: '60@s',
    paddingVertical: '20@s',
    paddingHorizontal: '16@s',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  lastFooter: { paddingVertical: '10@s' },
  apart: { justifyContent: 'space-between' },
  side: { width: '20%' },
  middle: { width: '60%', alignItems: 'center' },
  atEnd: { alignItems: 'flex-end' },
  button: { width: '150@s', paddingHorizontal: '10@s' },
})
