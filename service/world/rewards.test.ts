import { aCampaign, aPhoto } from '../builders.ts'
import { Pushes } from '../pushes.ts'
import { anAccount } from './accounts.ts'
import { inHours } from './times.ts'
import { goToStep } from './workflow.ts'
import { World } from './world.ts'

function approve(world: World, account: ReturnType<typeof anAccount>, credits: number) {
  const campaign = aCampaign({ credits })
  const photo = aPhoto({ userId: account.id, campaignId: campaign.id })
  world.campaigns.push(campaign)
  world.photos.push(photo)
  goToStep(world, photo, 'approved_photo')
  return { campaign, photo }
}

const creditsOf = (world: World, id: number) => ({
  balance: world.account(id)?.credits,
  lines: world.movements.credits
    .filter(({ accountId }) => accountId === id)
    .map(({ amount, credits_after }) => [amount, credits_after]),
})

test('an approved entry is rewarded once, and pays both users for an invitation', () => {
  const world = new World(new Pushes())
  const [newcomer, inviter] = [anAccount({ registeredAt: inHours(-1) }), anAccount({ credits: 5 })]
  world.accounts.push(newcomer, inviter)
  world.invitations.push({ inviterId: inviter.id, accountId: newcomer.id, state: 2 })
  const { photo } = approve(world, newcomer, 80)
  goToStep(world, photo, 'approved_photo')
  expect(creditsOf(world, newcomer.id)).toEqual({
    balance: 180,
    lines: [
      [100, 180],
      [80, 80],
    ],
  })
  expect(creditsOf(world, inviter.id)).toEqual({ balance: 105, lines: [[100, 105]] })
  approve(world, newcomer, 0)
  expect([newcomer.credits, inviter.credits]).toEqual([180, 105])
  expect(newcomer.quality).toBe(3.25)
})

test('in the demo wallets, each balance is the one below it plus the movement', () => {
  const world = new World(new Pushes())
  for (const { id, credits } of world.accounts) {
    const { lines } = creditsOf(world, id)
    let balance = credits
    for (const [amount, after] of lines) {
      expect(after).toBe(balance)
      balance -= Number(amount)
    }
  }
  expect(creditsOf(world, 1).lines.length).toBeGreaterThan(20)
})
