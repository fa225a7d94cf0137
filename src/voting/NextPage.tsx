import { GlyphButton } from '@/components/GlyphButton'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { scale } from '@/theme/scale'

interface Props {
  /** Set if loading has failed. */
  failure?: unknown
  onRetry: () => void
}

/** The page after the last loaded one: a spinner, or a button to retry. */
export const NextPage = ({ failure, onRetry }: Props) =>
  failure ? <GlyphButton name="update" size={scale(35)} color={Colors.white} onPress={onRetry} /> : <Spinner />
