import type { ComponentType } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import type { Colors } from '@/theme/Colors'
import type { GlyphName } from '@/theme/Icon'

export type ColorName = keyof typeof Colors

/** A button of the navigation bar: an icon or a text. Without both it is invisible, but can be pressed. */
export interface NavbarAction {
  icon?: GlyphName
  iconText?: string
  /** For text buttons: grey, and presses are ignored. */
  disabledButton?: boolean
  /** Called with the scene of this bar: another scene may be on top by then. */
  action?: (scene: SceneProps['scene']) => void
}

/** The look of a scene's navigation bar. The scene's parameters with the same names override it. */
export interface NavbarLook {
  title?: string
  titleCustomStyle?: StyleProp<TextStyle>
  leftAction?: NavbarAction
  /** As a scene's parameter, null removes the buttons. */
  rightAction?: NavbarAction[] | null
  colorNavbar?: [ColorName, ColorName]
  iconColor?: ColorName
  hasShadowHeader?: boolean
  borderBottom?: boolean
}

/**
 * The props that every screen gets in addition to its parameters. Each `on…` subscribes a handler and returns a
 * function that unsubscribes it.
 */
export interface SceneProps {
  scene: {
    /** Changes this scene's parameters, and with `title`, `leftAction` or `rightAction` its bar. */
    setParams(params: object): void
    /** Closes only this scene, even if others lie above it. Does nothing if it is already closed. Not for tabs. */
    leave(): void
    isOpen(): boolean
    /** Called whenever the scene comes into view, first when its screen has mounted. Overlays make no difference. */
    onEnter(handler: () => void): () => void
    /** Called whenever the scene goes out of view, also when it closes. */
    onExit(handler: () => void): () => void
    /** Called with true when the scene (or overlay) is in view and nothing covers it, with false when that ends. */
    onVisibleChange(handler: (isInSight: boolean) => void): () => void
    /**
     * Called when the user goes back with the back button of the phone or the browser: true keeps the scene open.
     * Disables the swipe back.
     */
    onBack(handler: () => boolean): () => void
  }
}

// biome-ignore lint/suspicious/noExplicitAny: the table holds screens with all kinds of parameters
export type Screen = ComponentType<any>

export interface SceneRoute extends NavbarLook {
  key: string
  /** The screen, loaded when the scene is first opened. */
  load?: () => Promise<Screen>
  /** Instead of `load`, for screens that are needed at the start. */
  component?: Screen
  isTab?: boolean
  /** The tab shown first. */
  initial?: boolean
  iconName?: 'home' | 'notification' | 'campaign' | 'shop' | 'profile'
  showHeader?: boolean
  /** Every opening adds a new instance, even above one with the same parameters. */
  clone?: boolean
  /** Hides the upload banner, which would cover the buttons at the top. */
  hidesUploads?: boolean
  /** false: no swipe back. */
  swipeBack?: boolean
  /** The page is black, and so is the area behind Android's navigation bar. */
  isBlack?: boolean
}

/** An overlay over the current screen, without a navigation bar. */
export interface ModalRoute {
  key: string
  load?: () => Promise<Screen>
  component?: Screen
  /**
   * The page is black, and so is the area behind Android's navigation bar. A parameter with this name does the same.
   */
  isBlack?: boolean
}
