import { useState } from 'react'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import type { HtmlPicture } from './parseHtml'

interface Props {
  picture: HtmlPicture
  maxWidth: number
}

/** As large as the text says, or else the file, but no wider than there is room. */
export function HtmlImage({ picture: { uri, alt, width, height }, maxWidth }: Props) {
  const [file, setFile] = useState<{ width: number; height: number } | null>(null)
  // The usual shape of a photo, until it has told its own.
  const shape = width && height ? { width, height } : (file ?? { width: 3, height: 2 })
  const size = { width: Math.min(width ?? file?.width ?? maxWidth, maxWidth), aspectRatio: shape.width / shape.height }
  return (
    <RemoteImage
      source={{ uri }}
      onLoad={setFile}
      priority="low"
      accessibilityLabel={alt}
      style={[styles.picture, size, !file && styles.coming]}
    />
  )
}

const styles = ScaledSheet.create({
  picture: { maxWidth: '100%', marginVertical: '4@s' },
  coming: { backgroundColor: Colors.gray6 },
})
