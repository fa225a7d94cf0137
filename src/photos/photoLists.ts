import { Strings } from '@/core/Strings'
import { capitalize } from '@/core/textLooks'
import { Router } from '@/navigation/Router'
import { requireSignIn } from '@/session/requireSignIn'
import { PhotoService } from './PhotoService'
import type { PhotoRecord } from './records'

/** Opens the list of users who gave the photo a star. */
export const openLikes = ({ id }: PhotoRecord) =>
  requireSignIn(() => Router.push('photoLikes', { paginator: PhotoService.buildLikesPaginator(id, false) }))

/** Opens the list of users who voted for the photo. */
export const openVotes = ({ id }: PhotoRecord) =>
  requireSignIn(() =>
    Router.push('photoLikes', {
      paginator: PhotoService.buildLikesPaginator(id, true),
      title: capitalize(Strings.label_votes),
    }),
  )

/** With `focusInput` the keyboard opens at once. */
export const openComments = ({ id: photoId, campaignId }: PhotoRecord, focusInput = false) =>
  requireSignIn(() => Router.push('photoCommentsDetail', { focusInput, photoId, campaignId }))
