import { Api } from '@/api/Api'
import { flagOf, numberOf, recordOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import type { SettingsRecord } from './records'

export const SettingsService = {
  /** The user's settings. They are saved by the store's `updateSettings`. */
  async requestSettings() {
    const { data } = await Api.get('/api/v5/getSettings')
    return recordOf<SettingsRecord>(data, {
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
}
