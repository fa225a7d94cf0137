import { useState } from 'react'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { GalleryPanel } from './GalleryPanel'

/** After the last photo that is to be voted: `onPressCallback` begins anew and resolves when it has, or couldn't. */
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
