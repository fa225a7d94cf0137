import { DebouncedTouchable, type TouchableProps } from './DebouncedTouchable'

interface Props extends TouchableProps {
  activeOpacity?: number
}

/** Dims while pressed. */
export const TouchableOpacityDebounced = ({ activeOpacity = 0.5, ...props }: Props) => (
  <DebouncedTouchable {...props} pressedStyle={{ opacity: activeOpacity }} />
)
