import { randomUUID } from 'node:crypto'
import type { PhoneReply } from '../../src/account/CredentialsService.ts'
import type { RegisterResponse } from '../../src/store/login.ts'
import { type Done, isTrue, refuse, route, type ServiceRequest } from '../routes.ts'
import { type Account, isPasswordOf } from '../world/accounts.ts'
import { CREDITS_PER_FRIEND } from '../world/invitations.ts'
import { addNewcomer } from '../world/newcomers.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { inHours } from '../world/times.ts'
import { startSession } from './session.ts'
import { sendConfirmation } from './settings.ts'

const isAddress = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(text)
const isUsername = (text: string) => /^(?!.*\.\.)(?!.*\.$)\w[\w.]{1,29}$/.test(text)
const isPassword = (text: string) =>
  text.length >= 8 && [/[a-z]/, /[A-Z]/, /\d/, /[#$^+=!*()@%&?[\]\\|']/].every((kind) => kind.test(text))

export const nameIsTaken = ({ world, account }: ServiceRequest, name: string) =>
  world.accounts.some((other) => other !== account && other.name.toLowerCase() === name.toLowerCase())
const addressIsTaken = ({ world, account }: ServiceRequest, email: string) => {
  const owner = world.accountOfEmail(email)
  return !!owner && owner !== account
}

route<Done>('GET', '/api/v5/checkEmailExistence', (request) => {
  const email = request.query.email ?? ''
  if (!email && !isTrue(request.query.isRequired)) return {}
  if (!isAddress(email)) throw refuse(400, { message: 'email not valid' })
  if (addressIsTaken(request, email)) throw refuse(400, { message: 'email already exists' })
  return {}
})

route<Done>('GET', '/api/v5/checkUsernameExistence', (request) => {
  const name = request.query.username ?? ''
  if (!isUsername(name)) throw refuse(400, { message: 'username not valid' })
  if (nameIsTaken(request, name)) throw refuse(400, { message: 'username already exists' })
  return {}
})

/** Creates a user, or completes the unfinished registration of a signed-in one. */
route<RegisterResponse>('POST', '/api/v5/register', (request) => {
  const { body, world } = request
  const text = (key: string) => (typeof body[key] === 'string' ? body[key] : '')
  const [name, email] = [text('username'), text('email')]
  if (!isUsername(name)) throw refuse(400, { message: 'username not valid' })
  if (nameIsTaken(request, name)) throw refuse(400, { message: 'username already exists' })
  if (email ? !isAddress(email) : body.method !== 'apple') throw refuse(400, { message: 'email not valid' })
  if (email && addressIsTaken(request, email)) throw refuse(400, { message: 'email already exists' })
  if (body.method === 'email' && !request.account && !isPassword(text('password')))
    throw refuse(400, { message: 'password validation failed' })

  const fields: Partial<Account> = {
    name,
    email,
    birthday: text('birthday') || undefined,
    gender: text('gender') || undefined,
    // The app seldom asks for the city, and the profile's editor can't add it: the service derives it from the
    // connection.
    city: text('city') || request.account?.city || 'Bologna',
    registrationCompleted: true,
  }
  const account = request.account
    ? Object.assign(request.account, fields)
    : addNewcomer(world, {
        ...fields,
        password: text('password') || randomUUID(),
        method: (text('method') || 'email') as Account['method'],
        socialId: text('socialId') || null,
        registeredAt: inHours(0),
      })
  if (email && !account.emailConfirmed) sendConfirmation(request, account)
  return {
    ...startSession(request, account, !request.account),
    email_confirmed: account.emailConfirmed,
    show_set_friend_code: email.startsWith('invited'),
    credits_earn_set_friend_code: CREDITS_PER_FRIEND,
  }
})

route<Done>('POST', '/api/v5/sendResetPasswordEmail', ({ query, world, log }) => {
  const account = world.accountOfEmail(query.email ?? '')
  // The answer must not reveal which addresses have an account.
  if (!account) return {}
  const token = randomUUID()
  world.codes.set(account.email, token)
  log(`Account ${account.id} would get a mail with a reset link; its token stands in /__control/codes`)
  return {}
})

route<Done>('POST', '/api/v5/changePassword', (request) => {
  const { query, world } = request
  const { oldPassword = '', password = '', password_confirmation = '', resetToken, email = '' } = query
  let account: Account
  if (resetToken) {
    const owner = world.accountOfEmail(email)
    if (!owner || world.codes.get(owner.email) !== resetToken) throw refuse(400, { message: 'token not valid' })
    account = owner
  } else {
    account = signedIn(request)
    const isFirst = account.method !== 'email'
    if (oldPassword ? !isPasswordOf(account, oldPassword) : !isFirst) throw refuse(400, { message: 'wrong password' })
    // The app's first step only checks the current password.
    if (oldPassword && !password && !password_confirmation) return {}
  }
  if (!isPassword(password) || password !== password_confirmation)
    throw refuse(400, { message: 'password validation failed' })
  account.password = password
  world.codes.delete(account.email)
  return {}
})

const prefixes = { '+39': 'Italia', '+34': 'España', '+44': 'UK', '+49': 'Deutschland', '+33': 'France', '+1': 'USA' }

route<PhoneReply>('GET', '/api/users/phone', (request) => ({
  phone: signedIn(request).phone,
  phone_prefix: 'Italia +39',
  phone_prefix_list: prefixes,
}))

route<{ countdownInsertCodePhone: number }>('POST', '/api/users/sendPhoneVerificationCode', (request) => {
  signedIn(request)
  const { phone = '', phone_prefix = '' } = request.query
  if (!/^\d{6,12}$/.test(phone) || !(phone_prefix in prefixes))
    throw refuse(400, {
      message: localized(
        'This is no valid phone number.',
        'Questo numero di telefono non è valido.',
        'Este número de teléfono no es válido.',
      ),
    })
  const code = String(Math.floor(100000 + Math.random() * 900000))
  request.world.codes.set(phone_prefix + phone, code)
  request.log(`The SMS would say: your verification code is ${code}`)
  return { countdownInsertCodePhone: 60 }
})

route<{ title: string; message: string }>('POST', '/api/users/confirmPhoneVerificationCode', (request) => {
  const account = signedIn(request)
  const number = `${request.query.phone_prefix}${request.query.phone}`
  const code = request.world.codes.get(number)
  if (!code || code !== request.query.code)
    throw refuse(400, {
      message: localized('This code is not right.', 'Questo codice non è giusto.', 'Este código no es correcto.'),
    })
  request.world.codes.delete(number)
  account.phone = number
  return {
    title: localized('Done!', 'Fatto!', '¡Listo!'),
    message: localized(
      'Your phone number has been verified.',
      'Il tuo numero di telefono è stato verificato.',
      'Hemos verificado tu número de teléfono.',
    ),
  }
})
