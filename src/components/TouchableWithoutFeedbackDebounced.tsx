/** Shows a press only by its optional shrinking. */
export { DebouncedTouchable as TouchableWithoutFeedbackDebounced } from './DebouncedTouchable'
