import { useState } from 'react'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { GalleryPanel } from './GalleryPanel'

/** The page after the last photo to vote for. `onPressCallback` starts the gallery again; it never rejects. */
export function NoMorePhotosItem({ onPressCallback }: { onPressCallback: () => Promise<void> }) {
  const [isLoading, setLoading] = useState(false)
  const restart = async () => {
    setLoading(true)
    await onPressCallback()
    setLoading(false)
  }
  return (
    <GalleryPanel glyph="update" text={Strings.label_no_more_photos_reload}>
      <CustomButton
        type="primary-white"
        animated
        loading={isLoading}
        text={Strings.label_no_more_photos_reload_button}
        onPress={restart}
      />
    </GalleryPanel>
  )
}
