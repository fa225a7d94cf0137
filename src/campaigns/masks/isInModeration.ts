import type { LastPhotoInfo } from '../records'

/** Whether an entry was sent, and no moderator has approved it yet. */
export const isInModeration = (entry?: Partial<LastPhotoInfo> | null) =>
  !!entry?.photo_id && entry.approved === 0 && !entry.approvedByModerator
