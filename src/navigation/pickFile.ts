import { Strings } from '@/core/Strings'
import { showWait } from '@/core/showWait'
import { showError } from '@/navigation/message'
import { mediaPicker } from '@/platform/mediaPicker'
import type { PickedMedia } from '@/platform/mediaPicker.types'

/** The photo or video that the user picks; null when they pick none, or another file, of which they are told. */
export async function pickFile(kind: 'photo' | 'video', from: 'camera' | 'library'): Promise<PickedMedia | null> {
  const picked = await mediaPicker.pick(kind, from, showWait)
  if (picked !== 'unusable') return picked
  showError(kind === 'video' ? Strings.message_error_not_video : Strings.message_error_not_photo)
  return null
}

/** Photos and videos alike, in the order in which they are picked; none when another file is among them. */
export async function pickFiles(): Promise<PickedMedia[]> {
  const picked = await mediaPicker.pickSeveral(showWait)
  if (picked !== 'unusable') return picked
  showError(Strings.message_error_not_media)
  return []
}
