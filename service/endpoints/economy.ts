import type { PaginatedPage } from '../../src/api/Paginator.ts'
import type { StoreHistoryItemRecord, StoreListRecord, UpgradeInfoRecord } from '../../src/economy/records.ts'
import { pageOf } from '../lists.ts'
import { type Done, refuse, requireFound, route } from '../routes.ts'
import { isAdult } from '../world/accounts.ts'
import { upgradesOnSale } from '../world/campaigns.ts'
import { purchaseOf } from '../world/prizes.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { inHours } from '../world/times.ts'
import { moveCredits, reasons } from '../world/wallet.ts'

route<StoreListRecord>('GET', '/api/v5/getStoreList', ({ world }) => ({ entries: world.prizes, filters: [] }))

/**
 * A refusal's `data` is a list with the error code, or a record with the code under the key 0 and its own title and
 * message.
 */
route<Done>('GET', '/api/v5/redeem', (request) => {
  const { query, world } = request
  const account = signedIn(request)
  const prize = requireFound(
    world.prizes.find(({ id }) => String(id) === query.entry_id),
    'prize',
  )
  const { price } = requireFound(
    prize.prices.find(({ award_id }) => String(award_id) === query.award_id),
    'price',
  )
  if (account.frozenCredits) throw refuse(400, { message: 'frozen_credits', data: account.frozenCredits })
  if (prize.forAdults && !isAdult(account)) throw refuse(422, { data: ['is_not_adult_store'] })
  if (!prize.available || !prize.totalQuantity) {
    throw refuse(400, {
      data: {
        0: 'sold_out',
        title: localized('Sold out', 'Esaurito', 'Agotado'),
        message: localized('There is no “{0}” left.', '“{0}” è esaurito.', '“{0}” está agotado.', prize.name),
      },
    })
  }
  if (account.credits < price) throw refuse(400, { data: ['no_credit'] })

  moveCredits(world, account, -price, reasons.prize(prize.name))
  prize.totalQuantity--
  world.purchases.unshift(
    purchaseOf(account.id, prize, price, { id: 1000 + world.purchases.length, created_at: inHours(0) }),
  )
  return {}
})

route<UpgradeInfoRecord[]>('GET', '/api/v5/getUpgrades', () =>
  upgradesOnSale().map(({ name, description, picture }) => ({ name, description, picture })),
)

route<PaginatedPage<StoreHistoryItemRecord>>('GET', '/api/v5/getStoreHistory', (request) => {
  const { id } = signedIn(request)
  return pageOf(
    request.world.purchases.filter(({ userId }) => userId === id),
    request,
  )
})
