import type { ComponentType } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import type { Colors } from '@/theme/Colors'
import type { GlyphName } from '@/theme/Icon'

export type ColorName = keyof typeof Colors

/** A button of the navigation bar: a glyph or a text. A glyph button without `icon` draws nothing but takes presses. */
export interface NavbarAction {
  icon?: GlyphName
  iconText?: string
  /** Text buttons: grey, and presses are ignored. */
  disabledButton?: boolean
  /** Gets the scene whose bar it stands in: another one may lie above by now. */
  action?: (scene: SceneProps['scene']) => void
}

/** What a scene's bar looks like; the scene's parameters of the same names lie over it. */
export interface NavbarLook {
  title?: string
  titleCustomStyle?: StyleProp<TextStyle>
  leftAction?: NavbarAction
  /** Null takes the table's buttons away. */
  rightAction?: NavbarAction[] | null
  colorNavbar?: [ColorName, ColorName]
  iconColor?: ColorName
  hasShadowHeader?: boolean
  borderBottom?: boolean
}

/** What every screen gets beside its parameters. Its `on…` keep a handler until the returned function is called. */
export interface SceneProps {
  scene: {
    /** Changes this scene's parameters, and with `title`, `leftAction` or `rightAction` its bar. */
    setParams(params: object): void
    /** Closes this scene and no other, also when others lie above it or it has gone already. Not for tabs. */
    leave(): void
    isOpen(): boolean
    /** Runs whenever the scene comes into view, the first time once its screen has mounted. Overlays don't cover it. */
    onEnter(handler: () => void): () => void
    /** Runs whenever the scene goes out of view, also for good. */
    onExit(handler: () => void): () => void
    /** Runs with true whenever the scene, or overlay, is in view with nothing over it, and with false when that ends. */
    onSight(handler: (isInSight: boolean) => void): () => void
    /** Asks the screen when the user goes back by the phone's key or the browser's: true keeps it open. Ends the swipe back. */
    onBack(handler: () => boolean): () => void
  }
}

// biome-ignore lint/suspicious/noExplicitAny: the table holds screens with all kinds of parameters
export type Screen = ComponentType<any>

export interface SceneRoute extends NavbarLook {
  key: string
  /** The screen, loaded when the scene is first opened. */
  load?: () => Promise<Screen>
  /** In place of `load`, for what the first screen needs. */
  component?: Screen
  isTab?: boolean
  /** The tab shown first. */
  initial?: boolean
  iconName?: 'home' | 'notification' | 'campaign' | 'shop' | 'profile'
  showHeader?: boolean
  /** Every opening stacks a new instance, also above another one with the same parameters. */
  clone?: boolean
  /** The upload banner stays away from it, which would cover the buttons at its top. */
  hidesUploads?: boolean
  /** false: no swipe back. */
  swipeBack?: boolean
  /** The page is black, and on Android also what the system's lower bar lies on. */
  isBlack?: boolean
}

/** An overlay drawn over the current screen, without a bar. */
export interface ModalRoute {
  key: string
  load?: () => Promise<Screen>
  component?: Screen
  /** The page is black, and on Android also what the system's lower bar lies on. A parameter of this name does the same. */
  isBlack?: boolean
}
