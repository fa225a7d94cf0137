import { Api } from '@/api/Api'
import { flagOf, flagsOf, numberOf, recordOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import { requireData } from '@/api/requireData'
import { sameUserCheck } from '@/core/GlobalState'
import { updateSettings } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { SettingsRecord } from './records'
import { networksOf } from './social/networks'

/** The saves under way. What came before their end would be the old settings, and be sent back with the next save. */
let saving: Promise<unknown> = Promise.resolve()

/** Milliseconds. Who waits for a save that got no answer by then would wait in vain. */
const PATIENCE = 5000

/** Resolves once the save has ended in either way, or is as good as lost. */
const endOf = (save: Promise<void>) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, PATIENCE)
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
    // A guest's request would be refused, and the refusal end whatever the guest is looking at.
    if (!isSameUser()) throw new Error('Signed out meanwhile')
    const { data } = await Api.get('/api/v5/getSettings')
    return recordOf<SettingsRecord>(data, {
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
  },

  /** Of the record the given fields. */
  saveSettings(settings: SettingsRecord) {
    const save = store.dispatch(updateSettings({ ...settings }))
    saving = saving.then(() => endOf(save)) // it is sent only after the one before
    return save
  },

  /** Another address for the account, which holds once it has been confirmed. Refused when it is taken. */
  requestChangeEmail: (email: string) => Api.get('api/v5/requestChangeEmailAndCheckExistence', { email }),
  /** The mail that asks for the confirmation. */
  resendChangeEmail: () => Api.post('api/v5/reSendEmailChange'),
  /** Keeps the old address. */
  restoreChangeEmail: () => Api.post('api/v5/restoreChangeEmail'),

  /** Which of the user's Instagram business accounts is to be used. */
  changeInstagramBusinessAccount: (socialId: number | string) =>
    Api.post('/api/users/changeInstagramBusinessAccount', { socialId }),

  /** Which sections ask for attention, by their titles in lower case and in the user's language. */
  async requestMenuNews() {
    const { data } = await requireData(Api.get<{ sectionNotifications?: unknown }>('api/v5/getMenuSettings'))
    return flagsOf(data.sectionNotifications)
  },
}
