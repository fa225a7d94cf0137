import { DebouncedTouchable, type TouchableProps } from './DebouncedTouchable'

interface Props extends TouchableProps {
  underlayColor: string
}

/** Shows a colour behind its content while pressed. */
export const TouchableHighlightDebounced = ({ underlayColor, ...props }: Props) => (
  <DebouncedTouchable {...props} pressedStyle={{ backgroundColor: underlayColor }} />
)
