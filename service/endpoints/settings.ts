import type { MultipleChoiceList } from '../../src/components/overlays/MultipleChoiceModal.tsx'
import type { SettingsRecord } from '../../src/settings/records.ts'
import { refuse, route } from '../routes.ts'
import type { Account } from '../world/accounts.ts'

/** What the settings record tells of the account itself. */
export const accountSettings = (account: Account): SettingsRecord => ({
  email: account.email,
  new_email: null,
  has_password: account.method === 'email',
  phone: account.phone,
  isPossibleUpdatePhone: true,
  dayToUpdatePhone: 0,
  account_name: account.name,
  is_beta: account.isBeta,
  enabled_testing_branches: [],
})

const spam = { label: 'Spam or advertising', value: 'spam' }
const offensive = { label: 'It is offensive or violent', value: 'offensive' }
const unrelated = { label: 'It has nothing to do with the campaign', value: 'unrelated' }
const other = { label: 'Something else', value: 'other' }

/** Why something is reported, rejected or deleted. */
const reasons: Record<string, MultipleChoiceList> = {
  multiple_delete_post: {
    title: 'Delete the post',
    subtitle: 'Why do you want to delete this post?',
    choices: [spam, offensive, unrelated, other],
  },
  multiple_rejection_post: {
    title: 'Reject the post',
    subtitle: 'Why can this post not be published?',
    choices: [spam, offensive, unrelated, other],
  },
  multiple_delete_comment: {
    title: 'Delete the comment',
    subtitle: 'Why do you want to delete this comment?',
    choices: [spam, offensive, other],
  },
  multiple_report_comment: {
    title: 'Report the comment',
    subtitle: 'What is wrong with this comment?',
    choices: [spam, offensive, other],
  },
}

route<MultipleChoiceList>('GET', '/api/settings/multiple-choices/:template', ({ params }) => {
  const choices = reasons[params.template ?? '']
  if (!choices) throw refuse(404, { message: 'list not found' })
  return choices
})
