import { GLOBAL_USER_INFO_PICTURE, GlobalState } from '@/core/GlobalState'
import { files } from '@/platform/files'
import { updateUserDataKey } from '@/session/session'
import { ProfileService } from '../ProfileService'

/** Shows the local file of a saved picture in the tab bar until the service returns the picture's address. */
export async function showNewPicture(uri: string) {
  GlobalState.setUserInfoPicture(uri)
  const info = await ProfileService.requestProfileInfo().catch(() => null)
  const isShown = GlobalState.get(GLOBAL_USER_INFO_PICTURE) === uri // if not, the user has signed out or saved another
  if (isShown && !info?.picture_profile) return // keep the local file until the app ends
  if (isShown) {
    updateUserDataKey('user_picture', info?.picture_profile)
    GlobalState.setUserInfoPicture(null)
  }
  files.remove(uri).catch(() => {}) // the system deletes it some day
}
