import { Strings } from '@/core/Strings'
import type { GlyphName } from '@/theme/Icon'

const choice = (text: string) => ({ label: text, value: text })
const noAnswer = { label: Strings.option_empty, value: '' }

/** The options of each single-choice field. */
export const choices = {
  qualification: [
    choice(Strings.option_qualification_secondary_school),
    choice(Strings.option_qualification_high_school_degree),
    choice(Strings.option_qualification_bachelor_degree),
    choice(Strings.option_qualification_master),
    noAnswer,
  ],
  employment: [
    choice(Strings.option_employment_student),
    choice(Strings.option_employment_employed),
    choice(Strings.option_employment_unemployed),
    choice(Strings.option_employment_other),
    noAnswer,
  ],
  relationship: [
    choice(Strings.option_relationship_single),
    choice(Strings.option_relationship_engaged),
    choice(Strings.option_relationship_married),
    noAnswer,
  ],
}

export const pets = [
  { ...choice(Strings.option_pet_nobody), selected: false, unSelectAll: true },
  { ...choice(Strings.option_pet_dog), selected: false },
  { ...choice(Strings.option_pet_cat), selected: false },
  { ...choice(Strings.option_pet_other), selected: false },
]

export const genders: { text: string; value: string | null; iconName?: GlyphName }[] = [
  { text: Strings.title_gender_male, value: 'm', iconName: 'man' },
  { text: Strings.title_gender_female, value: 'f', iconName: 'woman' },
  { text: Strings.title_gender_other, value: null },
]

export const answers = [
  { text: Strings.label_yes, value: true },
  { text: Strings.label_no, value: false },
]

export const childrenNumbers = ['1', '2', '3', '4+'].map((number) => ({ text: number, value: number }))
