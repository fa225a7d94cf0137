import { useEffect, useState } from 'react'
import { ProgressUploadContents } from '@/entries/ProgressUploadContents'
import { container, hidesUploads } from './sceneNavigator'

/** The uploads under way, except over scenes that need the space. */
export function UploadBanner() {
  const [isHidden, setIsHidden] = useState(false)
  useEffect(() => container.addListener('state', () => setIsHidden(hidesUploads())), [])
  return <ProgressUploadContents isHidden={isHidden} />
}
