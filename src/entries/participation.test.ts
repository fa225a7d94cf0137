import { type Answer, network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import type { CampaignRecord } from '@/campaigns/records'
import { buildSettings } from '@/core/buildSettings'
import type { MessageOptions } from '@/navigation/message'
import { type ParticipationCheck, partecipateCampaign, takePart } from './participation'
import { goToVerifyAccount } from './verifyAccount'

const scenes = recordScenes()
const CHECK = 'api/campaigns/7/canUserParticipate'
const refusal = { canUserParticipate: false, message: 'Link your account', buttonAction: 'go_to_settings' }

const unknown = { canUserParticipate: false, message: 'An error has occurred.' }

test.each<[string, Answer, ParticipationCheck]>([
  ['yes', { body: { data: { canUserParticipate: true } } }, { canUserParticipate: true }],
  ['a refusal with its reason', { status: 403, body: { data: refusal } }, refusal],
  ['a refusal without one', { status: 403, body: {} }, unknown],
  ['an ended session', { status: 401 }, { ...unknown, isUndecided: true, isAlreadyHandled: true }],
  ['a time-out', 'timeout', { ...unknown, isUndecided: true }],
  ['a broken service', { status: 500 }, { ...unknown, isUndecided: true }],
  ['an empty answer', { body: { data: null } }, { ...unknown, isUndecided: true }],
])('the check whether the user may take part, with %s', async (_name, answer, check) => {
  network.plan({ [CHECK]: answer })
  expect(await partecipateCampaign(7)).toEqual(check)
})

test('a refusal leads to the settings only where the service says so', async () => {
  const campaign = { id: 7, title: 'C' }
  for (const buttonAction of ['go_to_settings', 'close', undefined]) {
    network.plan({ [CHECK]: { status: 403, body: { data: { ...refusal, buttonAction } } } })
    await takePart(campaign)
    const popup = scenes.calls.at(-1)?.[2] as MessageOptions
    expect(popup).toMatchObject({ message: refusal.message, showConfirmButton: !!buttonAction })
    popup.onConfirm?.({ value: false, notShowMore: false })
  }
  expect(scenes.calls.map(([, key]) => key)).toEqual(['message', 'socialSection', 'message', 'message'])
})

const SURVEY = 'api/v5/redirectToTypeForm'
const yes = { body: { data: { canUserParticipate: true } } }
const page = { body: { data: { url: 'https://survey.example/?id=1' } } }
test.each([
  [{ isSurvey: true, isTiktok: true }, page, 'customWebView', { url: 'https://survey.example/?id=1', title: 'C' }],
  [
    { isSurvey: true, link: `${buildSettings.webUrl}c` },
    page,
    'customWebView',
    { url: 'https://survey.example/?id=1&from_app=1' },
  ],
  [{ isSurvey: true }, { body: { data: {} } }, 'message', { title: 'Oops!' }],
  [{ isSurvey: true }, 'offline' as const, 'message', { title: 'Oops!' }],
  [{ isTiktok: true, social: { socialName: 'TikTok', socialLogo: '' } }, {}, 'verifySocial', { campaign: { id: 7 } }],
  [{}, {}, 'uploadContentCampaign', { campaign: { id: 7 } }],
])('a user who may take part in %j gets to the next screen', async (kind, answer, scene, params) => {
  network.plan({ [CHECK]: yes, [SURVEY]: answer })
  const campaign: CampaignRecord = { id: 7, title: 'C', ...kind }
  await takePart(campaign)
  expect(scenes.calls).toMatchObject([['push', scene, params]])
})

test.each([
  ['the answer', CHECK, yes],
  ['a refusal', CHECK, { status: 403, body: { data: refusal } }],
  ["a survey's page", SURVEY, page],
  ['no page', SURVEY, 'offline' as const],
])('%s that arrives after another campaign was opened opens nothing above it', async (_name, path, answer) => {
  network.plan({ [CHECK]: yes, [path]: 'hold' })
  const asked = takePart({ id: 7, title: 'C', isSurvey: path === SURVEY })
  await new Promise(setImmediate)
  scenes.opening++
  network.sent.at(-1)?.answer(answer)
  await asked
  expect(scenes.calls).toEqual([])
})

test('only TikTok accounts are verified by a video', () => {
  goToVerifyAccount({ socialName: 'Instagram', hashtagToVerify: '#q' })
  expect(scenes.calls[0]?.[2]).toMatchObject({ mainTitle: null, rules: null, hashtagToVerify: '#q', campaign: null })
})
