import type {
  InvitedFriendsPageRecord,
  InviteInfoRecord,
  InviteRankingRecord,
  InviterRecord,
  InviteStepRecord,
  ItemFriendRecord,
} from '../../src/invitations/records.ts'
import { pageOf } from '../lists.ts'
import { type Done, refuse, route } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { CREDITS_PER_FRIEND, type InvitationState, invitationOf } from '../world/invitations.ts'
import { avatar } from '../world/pictures.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { inHours } from '../world/times.ts'
import { moveCredits, reasons } from '../world/wallet.ts'
import type { World } from '../world/world.ts'

const isTooLate = ({ registeredAt }: Account) => registeredAt < inHours(-24)

const gone: InviterRecord = {
  picture: avatar('mouse'),
  level: 0,
  name: localized('deleted user', 'utente eliminato', 'usuario eliminado'),
  firstname: '',
  lastname: '',
  quality: 0,
  isDeleted: true,
}

function inviterOf(account: Account | null): InviterRecord {
  if (!account || account.state === 'deleted') return gone
  const { id, picture, level, name, firstname, lastname, quality } = account
  return { id, picture, level, name, firstname, lastname, quality, isDeleted: false }
}

function stepsOf(account: Account, hasTakenPart: boolean): InviteStepRecord[] {
  const isLinked = !!(account.facebook || account.instagram)
  return [
    {
      status: 'done',
      title: localized('Invitation code', 'Codice invito', 'Código de invitación'),
      text: localized(
        'You have entered the code of a friend.',
        'Hai inserito il codice di un amico.',
        'Has introducido el código de un amigo.',
      ),
    },
    {
      status: hasTakenPart ? 'done' : 'warning',
      title: localized('First campaign', 'Prima campagna', 'Primera campaña'),
      text: localized(
        'Take part in a campaign successfully.',
        'Partecipa con successo a una campagna.',
        'Participa con éxito en una campaña.',
      ),
      warning: localized(
        'Only within 7 days of your registration!',
        'Solo entro 7 giorni dalla registrazione!',
        '¡Solo en los 7 días siguientes a tu registro!',
      ),
    },
    {
      status: isLinked ? 'done' : 'hide',
      title: localized('Social profile', 'Profilo social', 'Perfil social'),
      text: localized(
        'Link a profile with at least 150 friends.',
        'Collega un profilo con almeno 150 amici.',
        'Conecta un perfil con al menos 150 amigos.',
      ),
    },
    {
      status: account.phone ? 'done' : 'hide',
      title: localized('Phone number', 'Numero di telefono', 'Número de teléfono'),
      text: localized(
        'Add it in the settings, under Account.',
        'Aggiungilo nelle impostazioni, in Account.',
        'Añádelo en los ajustes, en Cuenta.',
      ),
    },
  ]
}

route<InviteInfoRecord>('GET', '/api/v5/getUserInviteFriendsInfo', (request) => {
  const { world } = request
  const account = signedIn(request)
  const invitation = invitationOf(world, account)
  return {
    registerForMoreThan24Hours: isTooLate(account),
    haveFriendCode: !!invitation,
    user_code: account.invitationCode,
    credits_invite_friend: CREDITS_PER_FRIEND,
    credits: world.inviters.find(({ accountId }) => accountId === account.id)?.total ?? 0,
    num_invited: world.invitations.filter(({ inviterId }) => inviterId === account.id).length,
    ...(invitation && {
      userInviter: inviterOf(world.account(invitation.inviterId)),
      titleSection: localized(
        'Complete these steps to earn {0}',
        'Completa questi passi per guadagnare {0}',
        'Completa estos pasos para ganar {0}',
        CREDITS_PER_FRIEND,
      ),
      titleSize: 'text_medium_14',
      icon: true,
      steps: stepsOf(account, invitation.state === 0),
    }),
  }
})

route<Done>('GET', '/api/v5/setFriendCode', (request) => {
  const { world, query } = request
  const account = signedIn(request)
  if (!query.code)
    throw refuse(400, {
      message: localized('Enter the code first.', 'Prima inserisci il codice.', 'Introduce primero el código.'),
    })
  if (invitationOf(world, account))
    throw refuse(400, {
      message: localized(
        'You have already entered a code.',
        'Hai già inserito un codice.',
        'Ya has introducido un código.',
      ),
    })
  if (isTooLate(account))
    throw refuse(400, {
      message: localized(
        'A code can be entered within 24 hours of the registration.',
        'Il codice si può inserire entro 24 ore dalla registrazione.',
        'El código se puede introducir en las 24 horas siguientes al registro.',
      ),
    })
  const inviter = world.accounts.find(({ invitationCode }) => invitationCode === query.code)
  if (!inviter)
    throw refuse(400, {
      message: localized('Nobody has this code.', 'Nessuno ha questo codice.', 'Nadie tiene este código.'),
    })
  if (inviter === account)
    throw refuse(400, {
      message: localized('This is your own code.', 'Questo è il tuo codice.', 'Este es tu propio código.'),
    })
  world.invitations.push({ inviterId: inviter.id, accountId: account.id, state: 2 })
  moveCredits(world, account, CREDITS_PER_FRIEND, reasons.invitation)
  return {}
})

const friend = (world: World, id: number, credits: number): ItemFriendRecord => {
  const { name, picture } = world.account(id) ?? {}
  return { user_id: id, picture, name, credits }
}

route<InviteRankingRecord>('GET', '/api/v5/getRankingInviteFriends', ({ world }) => {
  const by = (time: 'week' | 'total') =>
    world.inviters
      .filter((inviter) => inviter[time])
      .sort((a, b) => b[time] - a[time])
      .map((inviter) => friend(world, inviter.accountId, inviter[time]))
  return { week_ranking: by('week'), total_ranking: by('total') }
})

route<InvitedFriendsPageRecord>('GET', '/api/v5/getUserInviteFriendsByType', (request) => {
  const { world, query } = request
  const { id } = signedIn(request)
  const invited = (wanted: InvitationState) =>
    world.invitations
      .filter(({ inviterId, state }) => inviterId === id && state === wanted)
      .map(({ accountId, state }) => friend(world, accountId, state === 0 ? CREDITS_PER_FRIEND : 0))
  const lists = [invited(0), invited(1), invited(2)]
  const [active, inactive, waiting] = lists.map(({ length }) => length)
  return {
    records: pageOf(lists[Number(query.type)] ?? [], request, 8),
    active_friends_count: active,
    inactive_friends_count: inactive,
    waiting_friends_count: waiting,
  }
})
