import { device } from '@/platform/device'
import { screen } from '@/platform/screen'
import { scale, verticalScale, WindowHeight, WindowWidth } from '@/theme/scale'

export const WindowHeightScreen = screen.screenHeight

export const iphoneDimensionsForSafeArea = [812, 844, 896, 926]

const PLAIN_STATUS_BAR = 20

// The list ends with the phones of its day; newer ones tell by themselves.
/** A phone with rounded screen corners, whose edges stay free. */
export const isIphoneX = () =>
  device.os === 'ios' &&
  !device.isPad &&
  !device.isTv &&
  (screen.statusBarHeight > PLAIN_STATUS_BAR ||
    [WindowWidth, WindowHeight].some((side) => iphoneDimensionsForSafeArea.includes(side)))

const iosPaddingFromTop = isIphoneX() ? Math.max(33, screen.statusBarHeight) : PLAIN_STATUS_BAR

export const PaddingFromTop = device.os === 'ios' ? iosPaddingFromTop : screen.statusBarHeight

/** What the iPhone's own line at the lower edge needs. Android's lower bar lies outside the app. */
export const PaddingFromBottom = isIphoneX() ? 20 : 0

export const baseNavbarHeight = PaddingFromTop + scale(45)

/** Where something without a bar around it begins: so far down, or just below the system's signs. */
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

// Feeds know the height of every photo card before it is drawn.
const toTenths = (size: number) => Math.round(size * 10) / 10

export const PHOTOCARD_PH_HEADER = toTenths(scale(105))

export const PHOTOCARD_PH_HEADER_ANONYMOUS = toTenths(scale(55))

export const PHOTOCARD_PH_FOOTER = toTenths(scale(50))

export const PHOTOCARD_PH_FOOTER_COMMENT_BUTTON = toTenths(scale(50))

export const PHOTOCARD_PH_SEPARATOR = toTenths(verticalScale(20))

export const PHOTOCARD_PH_REPORTED_BANNER = scale(50)

export const PHOTOCARD_MIN_HEIGHT = verticalScale(200)

/** Width to height of the widest and of the tallest picture on a card. */
export const minRatio = 1.91

export const maxRatio = 0.8

/** Height to width. */
export const VIDEO_RATIO = 1.2

export const WIZARD_IMAGE_RATIO = 125 / 188

export const starStyleTransformParams = { inputRange: [1, 2], outputRange: [0.5, 1] }

export const starStyleOpacityParams = { inputRange: [1, 2], outputRange: [0, 1] }
