import { device } from '@/platform/device'
import { screen } from '@/platform/screen'
import { scale, verticalScale, WindowHeight, WindowWidth } from '@/theme/scale'

export const WindowHeightScreen = screen.screenHeight

export const iphoneDimensionsForSafeArea = [812, 844, 896, 926]

const PLAIN_STATUS_BAR = 20

// The list has only older phones; newer ones are recognised by their higher status bar.
/** Whether this is an iPhone with rounded screen corners. The app keeps the top and bottom of its screen free. */
export const isIphoneX = () =>
  device.os === 'ios' &&
  !device.isPad &&
  !device.isTv &&
  (screen.statusBarHeight > PLAIN_STATUS_BAR ||
    [WindowWidth, WindowHeight].some((side) => iphoneDimensionsForSafeArea.includes(side)))

const iosPaddingFromTop = isIphoneX() ? Math.max(33, screen.statusBarHeight) : PLAIN_STATUS_BAR

export const PaddingFromTop = device.os === 'ios' ? iosPaddingFromTop : screen.statusBarHeight

/** Space for the iPhone's home indicator. Android's navigation bar is outside the app's window. */
export const PaddingFromBottom = isIphoneX() ? 20 : 0

export const baseNavbarHeight = PaddingFromTop + scale(45)

/** The top offset for an element outside a header: the scaled distance, but at least the height of the status bar. */
export const clearOfTop = (distance: number) => Math.max(scale(distance), PaddingFromTop)

export const PhotoEntrySize = WindowWidth / 3

export const maxHtmlImageWidth = WindowWidth - scale(30)

export const maxWidthWithPadding = WindowWidth - scale(32)

/** A little less than a third, so that three always fit. */
export const StatSize = (WindowWidth - scale(60)) * 0.33333

export const FilterHeight = scale(43)

export const STAR_SIZE = scale(60)

export const VOTE_SIZE = scale(75)

export const SCALE_20 = scale(20)

// Feeds must know the height of every photo card before they render it.
const toTenths = (size: number) => Math.round(size * 10) / 10

export const PHOTOCARD_PH_HEADER = toTenths(scale(105))

export const PHOTOCARD_PH_HEADER_ANONYMOUS = toTenths(scale(55))

export const PHOTOCARD_PH_FOOTER = toTenths(scale(50))

export const PHOTOCARD_PH_FOOTER_COMMENT_BUTTON = toTenths(scale(50))

export const PHOTOCARD_PH_SEPARATOR = toTenths(verticalScale(20))

export const PHOTOCARD_PH_REPORTED_BANNER = scale(50)

export const PHOTOCARD_MIN_HEIGHT = verticalScale(200)

/** Width divided by height of the widest picture on a card. */
export const minRatio = 1.91

/** Width divided by height of the tallest picture on a card. */
export const maxRatio = 0.8

/** Height divided by width. */
export const VIDEO_RATIO = 1.2

export const WIZARD_IMAGE_RATIO = 125 / 188

export const starStyleTransformParams = { inputRange: [1, 2], outputRange: [0.5, 1] }

export const starStyleOpacityParams = { inputRange: [1, 2], outputRange: [0, 1] }
