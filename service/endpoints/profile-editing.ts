import type { ProfileChoiceRecord, ProfileInfoRecord } from '../../src/profiles/records.ts'
import { type Done, isTrue, nested, refuse, route } from '../routes.ts'
import { pictureOf } from '../world/pictures.ts'
import { completionOf } from '../world/profiles.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { nameIsTaken } from './registration.ts'

const interests: [label: string, subject: string][] = [
  [localized('Nature', 'Natura', 'Naturaleza'), 'forest'],
  [localized('Travel', 'Viaggi', 'Viajes'), 'petra'],
  [localized('Food & drink', 'Cibo e bevande', 'Comida y bebida'), 'pancakes'],
  [localized('Pets', 'Animali', 'Mascotas'), 'dogs'],
  [localized('Art', 'Arte', 'Arte'), 'brushes'],
  [localized('Music', 'Musica', 'Música'), 'guitar'],
  [localized('Mountains', 'Montagna', 'Montaña'), 'peaks'],
  [localized('Sea', 'Mare', 'Mar'), 'wave'],
  [localized('Architecture', 'Architettura', 'Arquitectura'), 'spiral'],
  [localized('Science and space', 'Scienza e spazio', 'Ciencia y espacio'), 'rocket'],
  [localized('Gardening', 'Giardinaggio', 'Jardinería'), 'marigold'],
]

/** After a change, birthday and gender can't be changed again for this long. */
const LOCKED_DAYS = 30

route<ProfileInfoRecord>('GET', '/api/v5/getProfileInfo', (request) => {
  const account = signedIn(request)
  const completion = completionOf(account)
  return {
    ...account.profileAnswers,
    username: account.name,
    name: account.firstname,
    surname: account.lastname,
    description: account.biography,
    email: account.email,
    birthday: account.birthday,
    gender: account.gender ?? null,
    city: account.city,
    picture_profile: account.picture,
    level: account.level,
    profile_completion: completion,
    completeProfile: Math.round((completion.value / completion.max) * 100),
    recivedTrophy: false,
    interestsV2: interests.map(([label, subject]) => ({
      value: subject,
      label,
      img: pictureOf(subject).small,
      selected: account.interests.includes(subject),
    })),
  }
})

/** The selected items of a list in the request. */
const chosen = (list: unknown) =>
  (Array.isArray(list) ? (list as Record<string, string>[]) : [])
    .filter(({ selected }) => isTrue(selected))
    .map(({ value = '', label = '' }): ProfileChoiceRecord => ({ value, label, selected: true }))

route<Done>('POST', '/api/v5/saveProfileInfo', (request) => {
  const { query, files, world } = request
  const account = signedIn(request)
  const { profileAnswers: old } = account
  if (nameIsTaken(request, query.username ?? ''))
    throw refuse(400, {
      data: {
        usernameError: true,
        usernameErrorText: localized(
          'Somebody else has this username',
          'Questo nome utente è già di qualcun altro',
          'Otra persona ya tiene este nombre de usuario',
        ),
      },
    })
  const gender = query.gender || undefined
  const changesBirthday = query.birthday !== account.birthday
  const changesGender = gender !== account.gender
  if ((changesBirthday && old.daysBeforeChangingBirthday) || (changesGender && old.daysBeforeChangingGender))
    throw refuse(400, {
      message: localized(
        'Your data cannot be updated now',
        'Ora non puoi cambiare i tuoi dati',
        'Ahora no puedes cambiar tus datos',
      ),
    })

  // Texts that aren't sent stay unchanged.
  Object.assign(account, {
    name: query.username ?? account.name,
    firstname: query.name ?? account.firstname,
    lastname: query.surname ?? account.lastname,
    biography: query.description ?? account.biography,
    birthday: query.birthday ?? account.birthday,
    gender: query.gender === undefined ? account.gender : gender,
    interests: chosen(nested(query, 'interestsV2')).map(({ value }) => value),
  })
  account.profileAnswers = {
    qualification: query.qualification ?? old.qualification,
    employment: query.employment ?? old.employment,
    relationship: query.relationship ?? old.relationship,
    has_parent: query.has_parent === undefined ? old.has_parent : isTrue(query.has_parent),
    children_number: query.children_number ?? old.children_number,
    socialLinksVisible: isTrue(query.socialLinksVisible),
    pets: chosen(nested(query, 'pets')),
    daysBeforeChangingBirthday: changesBirthday ? LOCKED_DAYS : old.daysBeforeChangingBirthday,
    daysBeforeChangingGender: changesGender ? LOCKED_DAYS : old.daysBeforeChangingGender,
  }
  const picture = files.find(({ field }) => field === 'picture_profile_file')
  if (picture) account.picture = world.keepFile(picture.content)
  return {}
})
