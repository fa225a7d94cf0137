import type { CampaignRecord } from '@/campaigns/records'
import { Strings } from '@/core/Strings'
import { captionProblem } from './captionProblem'

const { message_too_many_hashtag: tooMany, message_no_hashtags_on_publish, message_no_hashtag_on_publish } = Strings
const twoMissing = Strings.formatString(message_no_hashtags_on_publish, '#Sun #sea')
const oneMissing = Strings.formatString(message_no_hashtag_on_publish, '#Sun')
const two = { hashtags: ['#Sun', '#sea'] }

test.each<[string, string, Partial<CampaignRecord>, string | null]>([
  ['in another case and order', '#SEA and\n#sun at noon', two, null],
  ['not separated by spaces', '#sun,#sea', two, twoMissing],
  ['one missing', 'sun', { hashtags: ['#Sun'] }, oneMissing],
  ['one missing among too many', '#'.repeat(31), two, `${twoMissing} ${tooMany}`],
  ['as many as Instagram takes', `#sun #sea ${'#'.repeat(28)}`, two, null],
  ['one too many', `#sun #sea ${'#'.repeat(29)}`, two, tooMany],
  ['none for the app alone', '', {}, null],
  ['none for a network', '', { is_instagram: true }, Strings.label_insert_message],
])('a caption: %s', (_, caption, campaign, problem) => {
  expect(captionProblem(caption, { id: 1, title: '', ...campaign })).toBe(problem)
})
