import { useState } from 'react'
import { RemoteImage } from '@/platform/RemoteImage'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import type { HtmlPicture } from './parseHtml'

interface Props {
  picture: HtmlPicture
  maxWidth: number
}

/** Has the size that the HTML gives, or else the file's own size, but is at most `maxWidth` wide. */
export function HtmlImage({ picture: { uri, alt, width, height }, maxWidth }: Props) {
  const [file, setFile] = useState<{ width: number; height: number } | null>(null)
  // The usual shape of a photo, until the file has loaded.
  const shape = width && height ? { width, height } : (file ?? { width: 3, height: 2 })
  const size = { width: Math.min(width ?? file?.width ?? maxWidth, maxWidth), aspectRatio: shape.width / shape.height }
  return (
    <RemoteImage
      source={{ uri }}
      onLoad={setFile}
      priority="low"
      accessibilityLabel={alt}
      style={[styles.picture, size, !file && styles.loading]}
    />
  )
}

const styles = ScaledSheet.create({
  picture: { maxWidth: '100%', marginVertical: '4@s' },
  loading: { backgroundColor: Colors.gray6 },
})
