import { GLOBAL_USER_INFO_PICTURE, GlobalState } from '@/core/GlobalState'
import { files } from '@/platform/files'
import { updateUserDataKey } from '@/session/session'
import { ProfileService } from '../ProfileService'

/** The saved picture's own file stands in the tab bar until the service has told its address. */
export async function showNewPicture(uri: string) {
  GlobalState.setUserInfoPicture(uri)
  const info = await ProfileService.requestProfileInfo().catch(() => null)
  const isShown = GlobalState.get(GLOBAL_USER_INFO_PICTURE) === uri // else the user has gone, or has saved another
  if (isShown && !info?.picture_profile) return // it stays until the app ends
  if (isShown) {
    updateUserDataKey('user_picture', info?.picture_profile)
    GlobalState.setUserInfoPicture(null)
  }
  files.remove(uri).catch(() => {}) // the system clears it some day
}
