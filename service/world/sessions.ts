import { refuse, type ServiceRequest } from '../routes.ts'
import type { Account } from './accounts.ts'
import { localized } from './texts.ts'

/** These calls work even if the account is blocked: the user needs them to sign in, to sign out or to unblock it. */
const alwaysOpen = [
  'api/v5/removeAssociatedUserDevice',
  'api/v5/restorePendingDeletedUser',
  'api/users/tec',
  'api/v5/authenticationV2',
]

function refusalOfAccount({ state, deleteRequestedAt }: Account) {
  switch (state) {
    case 'banned':
      return refuse(401, {
        type: 'Banned',
        title: localized('Account suspended', 'Account sospeso', 'Cuenta suspendida'),
        message: localized(
          'Your account broke the community rules. Our team can tell you more.',
          'Il tuo account ha violato le regole della community. Il nostro team può dirti di più.',
          'Tu cuenta ha incumplido las reglas de la comunidad. Nuestro equipo puede contarte más.',
        ),
      })
    case 'deleted':
      return refuse(401, {
        type: 'Delete',
        title: localized('Account deleted', 'Account eliminato', 'Cuenta eliminada'),
        message: localized(
          'This account no longer exists.',
          'Questo account non esiste più.',
          'Esta cuenta ya no existe.',
        ),
      })
    case 'pendingDelete':
      return refuse(401, {
        type: 'Pending Delete',
        title: localized(
          'Your account is about to be deleted',
          'Il tuo account sta per essere eliminato',
          'Tu cuenta está a punto de eliminarse',
        ),
        message: localized(
          'You asked for its deletion on {0}. Do you want to keep it?',
          'Hai chiesto di eliminarlo il {0}. Vuoi tenerlo?',
          'Pediste eliminarla el {0}. ¿Quieres conservarla?',
        ),
        request_deleted_at: deleteRequestedAt,
      })
    default:
      return null
  }
}

/** Runs before every endpoint: refuses the call if the service is down, the app too old or the account blocked. */
export function admit({ path, headers, token, account, world }: ServiceRequest) {
  const { maintenance, oldestApp } = world.settings
  if (maintenance) throw refuse(503, { message: 'reason_server_maintenance' })
  const build = /app-version=(\d+)/.exec(headers['qvt-version-app'] ?? '')?.[1]
  if (build && Number(build) < oldestApp) throw refuse(409, { message: 'new_app_required' })
  if (token && !account) throw refuse(401, { message: 'token expired' })
  if (!account || alwaysOpen.includes(path.slice(1))) return
  const refusal = refusalOfAccount(account)
  if (refusal) throw refusal
  if (!account.termsAccepted)
    throw refuse(409, { message: 'tec_check_required', data: { version: world.settings.termsVersion } })
}

/** Returns the signed-in user; refuses guests. */
export function signedIn({ account }: ServiceRequest): Account {
  if (!account) throw refuse(401, { message: 'sign in first' })
  return account
}
