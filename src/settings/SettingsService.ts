import { Api } from '@/api/Api'
import { flagOf, flagsOf, numberOf, partOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import { requireData } from '@/api/requireData'
import { sameUserCheck } from '@/core/GlobalState'
import { updateSettings } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { SettingsRecord } from './records'
import { networksOf } from './social/networks'

/** Undefined if the value isn't an object. Any field may be missing. */
const settingsOf = partOf<SettingsRecord>({
  quelvor_photo_permission: flagOf,
  label_followers_notifications: textOf,
  label_likes_notifications: textOf,
  label_discussions_notifications: textOf,
  label_photo_comments_notifications: textOf,
  socialAccounts: networksOf,
  email: textOf,
  new_email: textOf,
  has_password: flagOf,
  phone: textOf,
  isPossibleUpdatePhone: flagOf,
  dayToUpdatePhone: numberOf,
  account_name: textOf,
  is_beta: flagOf,
  enabled_testing_branches: (branches) =>
    recordsOf<{ label: string; url: string }>(branches, { label: textOrEmpty, url: textOrEmpty }),
})

/** The running saves. Loading waits for them: otherwise a network that was just unlinked would come back. */
let saving: Promise<unknown> = Promise.resolve()

/** In milliseconds. After that, loading no longer waits for the save's answer. */
const LONGEST_WAIT = 5000

/** Resolves when the save has ended, or takes too long. */
const endOf = (save: Promise<void>) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, LONGEST_WAIT)
    const end = () => {
      clearTimeout(timer)
      resolve()
    }
    save.then(end, end)
  })

export const SettingsService = {
  async requestSettings() {
    const isSameUser = sameUserCheck()
    await saving
    // The service would refuse a guest, and that refusal may close the guest's current screen.
    if (!isSameUser()) throw new Error('Signed out meanwhile')
    const settings = settingsOf((await Api.get('/api/v5/getSettings')).data)
    if (!settings) throw new Error('The reply has no settings')
    return settings
  },

  /** Saves only the given fields, and the user's unsaved changes. */
  saveSettings(settings: SettingsRecord) {
    const save = store.dispatch(updateSettings(settings))
    saving = saving.then(() => endOf(save)) // saves are sent one after another
    return save
  },

  /** Requests a new email address, which applies after its confirmation. Refused if the address is already in use. */
  requestChangeEmail: (email: string) => Api.get('api/v5/requestChangeEmailAndCheckExistence', { email }),
  /** Sends the confirmation email again. */
  resendChangeEmail: () => Api.post('api/v5/reSendEmailChange'),
  /** Cancels the change and keeps the old address. */
  restoreChangeEmail: () => Api.post('api/v5/restoreChangeEmail'),

  /** Chooses which of the user's Instagram business accounts is used. */
  changeInstagramBusinessAccount: (socialId: number | string) =>
    Api.post('/api/users/changeInstagramBusinessAccount', { socialId }),

  /** Returns which menu sections have news. The keys are their titles in lower case, in the user's language. */
  async requestMenuNews() {
    const { data } = await requireData(Api.get<{ sectionNotifications?: unknown }>('api/v5/getMenuSettings'))
    return flagsOf(data.sectionNotifications)
  },
}
