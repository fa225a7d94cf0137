import { Strings } from '@/core/Strings'
import { ScaledSheet } from '@/theme/scale'
import { Placeholder } from './Placeholder'

interface Props {
  onRetry: () => void
  /** The colour of the icon and the text, for a dark background. */
  color?: string
}

/** Shown instead of a screen's or a list's content that could not be loaded: offers to try again. */
export const LoadFailed = ({ onRetry, color }: Props) => (
  <Placeholder
    iconName="warning"
    iconColor={color}
    text={Strings.message_error_try_again}
    textStyle={color && { color }}
    hasButton
    buttonText={Strings.message_retry}
    buttonCallback={onRetry}
    contentStyle={styles.content}
  />
)

const styles = ScaledSheet.create({ content: { paddingVertical: '20@s', backgroundColor: 'transparent' } })
