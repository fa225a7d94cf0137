import { Strings } from '@/core/Strings'
import type { InterestRecord, ProfileChoiceRecord, ProfileInfoRecord } from '../records'
import { pets } from './choices'

const markedFields = [
  'username',
  'name',
  'surname',
  'description',
  'email',
  'mobile',
  'city',
  'relationship',
  'qualification',
  'employment',
  'birthday',
] as const

type Marked = (typeof markedFields)[number] | 'pets'
type Marks = { [Field in Marked as `${Field}Error`]?: boolean } & { [Field in Marked as `${Field}ErrorText`]?: string }

export type Section = 'isCollapsedBaseInfo' | 'isCollapsedOtherInfo' | 'isCollapsedInterests'

/** A save sends all of these fields, and the service knows them by these names. */
export interface ProfileForm extends Omit<ProfileInfoRecord, 'interestsV2'>, Marks, Record<Section, boolean> {
  /** Only a spinner is shown. */
  loading: boolean
  /** Stays true after a successful save. */
  saving: boolean
  valid: boolean
  disabledButton: boolean
  completeBaseInfo: boolean
  completeOtherInfo: boolean
  completeInterests: boolean
  interests: InterestRecord[]
  pets_string: string
  /** The height of the strip above the form. */
  viewContentPaddingBottom: number
  originalEmail?: string
}

const unmarked = (field: string) => ({ [`${field}Error`]: false, [`${field}ErrorText`]: '' })
const marked = (field: string, text: string) => ({ [`${field}Error`]: true, [`${field}ErrorText`]: text })

export const emptyForm = {
  loading: true,
  saving: false,
  valid: false,
  disabledButton: true,
  isUnderage: false,
  using_algolia: true,
  viewContentPaddingBottom: 0,
  // Despite their names, these are true while the section is open.
  isCollapsedBaseInfo: false,
  isCollapsedOtherInfo: false,
  isCollapsedInterests: false,
  heightCollapsedBaseInfo: 0,
  heightCollapsedOtherInfo: 0,
  heightCollapsedInterests: 0,
  completeProfile: 0,
  recivedTrophy: false,
  completeBaseInfo: false,
  completeOtherInfo: false,
  completeInterests: false,
  ...Object.assign({}, ...markedFields.map(unmarked)),
  interests: [],
  pets: [],
  pets_string: '',
} as ProfileForm

/** Applies the chosen pets to the options, and joins their labels to the text that the field shows. */
export function withPets(options: ProfileChoiceRecord[], chosen: ProfileChoiceRecord[]) {
  const merged = options.map((option) => ({ ...option, ...chosen.find(({ value }) => value === option.value) }))
  const names = merged.filter(({ selected }) => selected).map(({ label }) => label)
  return { pets: merged, pets_string: names.join(', ') }
}

const completenessOf = (form: ProfileForm) => ({
  completeBaseInfo: !!form.birthday && !!form.gender && !!form.city,
  completeOtherInfo:
    !!form.relationship &&
    !!form.qualification &&
    !!form.employment &&
    (!form.has_parent || !!form.children_number) &&
    form.pets.some(({ selected }) => selected),
  completeInterests: form.interests.some(({ selected }) => selected),
})

/** The form after the user has changed some of its fields. */
export function changed(form: ProfileForm, fields: Partial<ProfileForm>): ProfileForm {
  const marks = Object.assign({}, ...Object.keys(fields).map(unmarked))
  const next = { ...form, ...marks, ...fields, disabledButton: false }
  return { ...next, ...completenessOf(next) }
}

/** Marks the mandatory fields that are empty. */
export const missingFields = ({ username, birthday }: Pick<ProfileForm, 'username' | 'birthday'>) => ({
  ...(!username && marked('username', Strings.message_username_error)),
  ...(!birthday && marked('birthday', Strings.message_required_field)),
})

export function loadedForm(form: ProfileForm, { interestsV2: interests, ...info }: ProfileInfoRecord): ProfileForm {
  const next = {
    ...form,
    ...info,
    ...withPets(pets, info.pets),
    interests,
    originalEmail: info.email,
    valid: true,
    loading: false,
    saving: false,
    disabledButton: true,
  }
  return {
    ...next,
    ...completenessOf(next),
    ...missingFields(info),
    ...(!info.city && marked('city', Strings.message_required_field)),
  }
}

const LONGEST_USERNAME = 30
const USERNAME = /^(?!.*\.\.)(?!.*\.$)[^\W][\w.]{0,29}$/

export function withUsername(form: ProfileForm, username: string): ProfileForm {
  const valid = USERNAME.test(username)
  const text =
    username.length > LONGEST_USERNAME
      ? Strings.formatString(Strings.message_username_error_length, LONGEST_USERNAME)
      : Strings.message_username_error
  const marks = valid ? unmarked('username') : marked('username', text)
  return { ...form, username, ...marks, valid, disabledButton: !valid }
}

const sectionOf: Partial<Record<Marked, Section>> = {
  birthday: 'isCollapsedBaseInfo',
  relationship: 'isCollapsedOtherInfo',
  qualification: 'isCollapsedOtherInfo',
  employment: 'isCollapsedOtherInfo',
  pets: 'isCollapsedOtherInfo',
}

/** Opens one section, or none, and closes the others. */
export const onlyOpen = (section?: Section): Record<Section, boolean> => ({
  isCollapsedBaseInfo: section === 'isCollapsedBaseInfo',
  isCollapsedOtherInfo: section === 'isCollapsedOtherInfo',
  isCollapsedInterests: section === 'isCollapsedInterests',
})

const shownFields: Marked[] = [
  'username',
  'name',
  'surname',
  'description',
  'birthday',
  'qualification',
  'employment',
  'relationship',
  'pets',
]

/** Whether the form shows any of these errors: some fields of the profile aren't in the form. */
export const isInSight = (marks: Marks) => shownFields.some((field) => marks[`${field}Error`] === true)

/** The form after a failed save. The section with the first error is open. */
export function refusedForm(form: ProfileForm, marks: Partial<ProfileForm>): ProfileForm {
  const field = (Object.keys(sectionOf) as Marked[]).find((name) => marks[`${name}Error`])
  return {
    ...form,
    ...marks,
    pets: form.pets, // a refusal may contain null, but the form can't render without its lists
    interests: form.interests,
    ...(field && onlyOpen(sectionOf[field])),
    valid: false,
    loading: false,
    saving: false,
    disabledButton: false,
  }
}

/** The fields that a save sends. Cleared answers are sent as empty texts, because null fields are left out. */
export const sentForm = ({ interests, ...form }: ProfileForm) => ({
  ...form,
  interestsV2: interests,
  gender: form.gender ?? '',
  children_number: form.children_number ?? '',
})
