import { Colors } from './Colors'
import { FontStyle } from './FontStyle'
import { SpinnerStyle } from './sheets/SpinnerStyle'

/** The palette, the type scale and every feature's style sheet, by name. */
export const Theme = { ...Colors, FontStyle, SpinnerStyle }
