import type { LikersPage, PhotoButtonsRecord, PhotoItemRecord, ReportReply } from '../../src/photos/records.ts'
import { pageOf } from '../lists.ts'
import { type Done, isTrue, refuse, requireFound, route, type ServiceRequest } from '../routes.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { photoItemFor, userRowFor } from '../world/views.ts'

export const TURN_ON = localized('Turn on notifications', 'Attiva le notifiche', 'Activar notificaciones')
export const TURN_OFF = localized('Turn off notifications', 'Disattiva le notifiche', 'Desactivar notificaciones')

const wanted = ({ world, params }: ServiceRequest) => requireFound(world.photo(params.id), 'photo')

/** Adds the id to the list, or removes it if it is there. Returns whether it is there now. */
export function toggle(ids: number[], id: number) {
  const index = ids.indexOf(id)
  if (index < 0) ids.push(id)
  else ids.splice(index, 1)
  return index < 0
}

route<PhotoItemRecord>('GET', '/api/photos/:id', (request) =>
  requireFound(photoItemFor(request.world, request.account, wanted(request))[0], 'photo'),
)

route<{ has_liked: boolean }>('POST', '/api/photos/:id/like', (request) => {
  const account = signedIn(request)
  const photo = wanted(request)
  const has_liked = toggle(account.likedPhotos, photo.id)
  photo.likesCount = Number(photo.likesCount) + (has_liked ? 1 : -1)
  if (photo.creatorCampaignId === account.id) {
    photo.creatorCampaignLike = has_liked
    photo.creatorCampaignUserPicture = account.picture
  }
  return { has_liked }
})

/** Returns the photo if the viewer may change it, as its author or an administrator. */
function changeablePhoto(request: ServiceRequest) {
  const account = signedIn(request)
  const photo = wanted(request)
  if (photo.userId !== account.id && account.type !== 2) throw refuse(403, { message: 'not your photo' })
  return photo
}

route<Done>('POST', '/api/photos/:id/hide', (request) => {
  const photo = changeablePhoto(request)
  photo.isHide = !photo.isHide
  return {}
})

route<Done>('POST', '/api/photos/:id/delete', (request) => {
  changeablePhoto(request).isDelete = true
  return {}
})

route<PhotoButtonsRecord>('GET', '/api/photos/:id/buttons', (request) => {
  const account = signedIn(request)
  const { id, userId, isHide } = wanted(request)
  const isOwn = userId === account.id
  const button = (show: boolean, buttonText: string, iconName: string, iconColor = '#2F80ED') => ({
    show,
    buttonText,
    iconName,
    iconColor,
    isDisabled: false,
  })
  const isNotified = account.notifiedPhotos.includes(id)
  return {
    notificationsButton: button(true, isNotified ? TURN_OFF : TURN_ON, 'notifica'),
    reportButton: {
      ...button(
        !isOwn && isTrue(request.query.mustEnableReport),
        localized('Report', 'Segnala', 'Denunciar'),
        'warning',
        '#EB5757',
      ),
      isBannedForReport: false,
    },
    hideButton: button(
      isOwn || account.type === 2,
      isHide
        ? localized('Show photo', 'Mostra foto', 'Mostrar foto')
        : localized('Hide photo', 'Nascondi foto', 'Ocultar foto'),
      isHide ? 'visible' : 'not-visible',
    ),
    deleteButton: button(isOwn || account.type === 2, localized('Delete', 'Elimina', 'Eliminar'), 'delete', '#EB5757'),
  }
})

route<boolean>('POST', '/api/photos/:id/toggleNotifications', (request) =>
  toggle(signedIn(request).notifiedPhotos, wanted(request).id),
)

route<Done>('GET', '/api/users/can-report', (request) => {
  signedIn(request)
  return {}
})

route<ReportReply>('POST', '/api/photos/:id/reported', (request) => {
  const account = signedIn(request)
  const { id, isDelete } = wanted(request)
  if (isDelete) return { isReportable: false, isDelete }
  if (account.reportedPhotos.includes(id)) throw refuse(400, { message: 'reported before' })
  account.reportedPhotos.push(id)
  return {}
})

/** The id is that of the report notice, not of the photo. */
route<Done>('POST', '/api/photos/:id/responseToReport', ({ world, params }) => {
  const photo = world.photos.find(({ usersReportedPhotoId }) => usersReportedPhotoId === Number(params.id))
  requireFound(photo, 'notice').hasResponsed = true
  return {}
})

/** People who have really liked or voted come first. Others fill the list up to the photo's count. */
route<LikersPage>('GET', '/api/v5/getPhotoUsersLike', (request) => {
  const { world, account, query } = request
  const photo = requireFound(world.photo(query.photo_id), 'photo')
  const list = isTrue(query.votes) ? 'votedPhotos' : 'likedPhotos'
  const count = Number(isTrue(query.votes) ? photo.votesCount : photo.likesCount)
  const did = world.accounts.filter((person) => person[list].includes(photo.id))
  const people = world.accounts.filter((person) => person.id > 10 && !did.includes(person))
  const rows = [...did, ...people.slice(photo.id % 7)].slice(0, count)
  return {
    photo_like_users: pageOf(
      rows.map((person) => ({
        ...userRowFor(account, person),
        creator_campaign_like: person.id === photo.creatorCampaignId,
      })),
      request,
      15,
    ),
  }
})

/** Marks a photo as seen: second-generation challenges show each photo to a voter only once. */
route<Done>('POST', '/api/photos/userPhotoView/:campaign/:id', (request) => {
  const { seenPhotos } = signedIn(request)
  const { id } = wanted(request)
  if (!seenPhotos.includes(id)) seenPhotos.push(id)
  return {}
})

route<Done>('DELETE', '/api/photos/userPhotoView/:campaign', (request) => {
  const { world, params } = request
  const account = signedIn(request)
  account.seenPhotos = account.seenPhotos.filter((id) => world.photo(id)?.campaignId !== Number(params.campaign))
  return {}
})
