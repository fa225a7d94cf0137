import { Api } from '@/api/Api'
import { numberOrZero, recordOf, textOf } from '@/api/read'
import { requireSuccess } from '@/api/requireSuccess'

export type PhoneReply = { phone_prefix: string; phone_prefix_list: Record<string, string> }

type PhoneParams = { phone: string; phone_prefix?: string }

/** What a user signs in with and is reached by. */
export const CredentialsService = {
  /** Refused with "email already exists" when the address is taken. */
  checkEmailExistence: (params: { email: string; isRequired: boolean }) =>
    Api.get('api/v5/checkEmailExistence', params),
  /** Refused with "username already exists" when the name is taken. */
  checkUsernameExistence: (params: { username: string }) => Api.get('api/v5/checkUsernameExistence', params),

  /** Answers whether the service agrees. Without a new password it is only asked whether the old one is right. */
  async changePassword(params: {
    oldPassword: string
    password: string
    password_confirmation: string
    /** Both from a reset link. */
    resetToken?: string
    email?: string
  }) {
    const { data } = await Api.post('api/v5/changePassword', params)
    return !!data
  },

  /** The prefix that the user is likely to have, and all others. */
  async requestPhonePrefixes() {
    const { data } = await Api.get('/api/users/phone')
    const { phone_prefix, phone_prefix_list } = recordOf<Partial<PhoneReply>>(data, { phone_prefix: textOf })
    return { phone_prefix, phone_prefix_list: recordOf<PhoneReply['phone_prefix_list']>(phone_prefix_list) }
  },
  /** Answers how many seconds the code in the SMS is good for. */
  async sendPhoneVerificationCode(params: PhoneParams) {
    const { data } = await requireSuccess(Api.post('/api/users/sendPhoneVerificationCode', params))
    return numberOrZero(recordOf<{ countdownInsertCodePhone?: unknown }>(data).countdownInsertCodePhone)
  },
  /** Answers what the user is to read, if anything. */
  async confirmPhoneVerificationCode(params: PhoneParams & { code: string }) {
    const { data } = await requireSuccess(Api.post('/api/users/confirmPhoneVerificationCode', params))
    return recordOf<{ title?: string; message?: string }>(data, { title: textOf, message: textOf })
  },
}
