/** Doesn't change while pressed, unless `animated` makes it shrink. */
export { DebouncedTouchable as TouchableWithoutFeedbackDebounced } from './DebouncedTouchable'
