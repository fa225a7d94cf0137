import type { LastPhotoInfo } from '../records'

/** Whether an entry has been sent and no moderator has seen it. */
export const isInModeration = (entry?: Partial<LastPhotoInfo> | null) =>
  !!entry?.photo_id && entry.approved === 0 && !entry.approvedByModerator
