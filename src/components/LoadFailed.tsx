import { Strings } from '@/core/Strings'
import { ScaledSheet } from '@/theme/scale'
import { Placeholder } from './Placeholder'

/** Shown instead of a screen's or a list's content that could not be loaded: offers to try again. */
export const LoadFailed = ({ onRetry }: { onRetry: () => void }) => (
  <Placeholder
    iconName="warning"
    text={Strings.message_error_try_again}
    hasButton
    buttonText={Strings.message_retry}
    buttonCallback={onRetry}
    contentStyle={styles.content}
  />
)

const styles = ScaledSheet.create({ content: { paddingVertical: '20@s', backgroundColor: 'transparent' } })
