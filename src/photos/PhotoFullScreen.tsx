import type { ComponentProps } from 'react'
import { ImageFullScreen } from '@/components/overlays/ImageFullScreen'
import { ReportButton } from './ReportButton'

/** A photo on a black screen, with its menu. */
export const PhotoFullScreen = (props: ComponentProps<typeof ImageFullScreen>) => (
  <ImageFullScreen {...props} ReportButton={ReportButton} />
)
