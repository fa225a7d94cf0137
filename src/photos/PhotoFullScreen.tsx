import type { ComponentProps } from 'react'
import { ImageFullScreen } from '@/components/overlays/ImageFullScreen'
import { ReportButton } from './ReportButton'

/** One photo alone on black, with what the viewer may do with it. */
export const PhotoFullScreen = (props: ComponentProps<typeof ImageFullScreen>) => (
  <ImageFullScreen {...props} ReportButton={ReportButton} />
)
