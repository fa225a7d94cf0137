import { Strings } from '@/core/Strings'
import { showWait } from '@/core/showWait'
import { showError } from '@/navigation/message'
import { mediaPicker } from '@/platform/mediaPicker'
import type { PickedMedia } from '@/platform/mediaPicker.types'

/**
 * Lets the user pick a photo or a video. Null if they pick nothing, or a file of another type, which shows an error.
 */
export async function pickFile(kind: 'photo' | 'video', from: 'camera' | 'library'): Promise<PickedMedia | null> {
  const picked = await mediaPicker.pick(kind, from, showWait)
  if (picked !== 'unusable') return picked
  showError(kind === 'video' ? Strings.message_error_not_video : Strings.message_error_not_photo)
  return null
}

/**
 * Lets the user pick several photos and videos, in their order. Empty if one file has another type, which shows an
 * error.
 */
export async function pickFiles(): Promise<PickedMedia[]> {
  const picked = await mediaPicker.pickSeveral(showWait)
  if (picked !== 'unusable') return picked
  showError(Strings.message_error_not_media)
  return []
}
