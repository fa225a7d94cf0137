import { GlyphButton } from '@/components/GlyphButton'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { scale } from '@/theme/scale'

interface Props {
  /** Why it hasn't come. */
  failure?: unknown
  onRetry: () => void
}

/** Behind the last page that is there, while others are on their way. */
export const NextPage = ({ failure, onRetry }: Props) =>
  failure ? <GlyphButton name="update" size={scale(35)} color={Colors.white} onPress={onRetry} /> : <Spinner />
