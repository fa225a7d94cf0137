import type { PaginatedPage } from '../../src/api/Paginator.ts'
import type { StoreHistoryItemRecord, StoreListRecord, UpgradeInfoRecord } from '../../src/economy/records.ts'
import { pageOf } from '../lists.ts'
import { route } from '../routes.ts'
import { upgradesOnSale } from '../world/campaigns.ts'
import { item } from '../world/pictures.ts'
import { signedIn } from '../world/sessions.ts'
import { inHours } from '../world/times.ts'

const prizes = [
  ['Coffee for two', 'Food', 'gift', 600, '#6F4E37', '#C8A27C'],
  ['Camera strap', 'Gear', 'flash', 1500, '#355C7D', '#6C5B7B'],
  ['Photo book', 'Prints', 'book', 2400, '#11998E', '#38EF7D'],
  ['Day pack', 'Outdoors', 'backpack', 4800, '#EB5757', '#F2994A'],
  ['Headphones', 'Music', 'headphones', 9000, '#4776E6', '#8E54E9'],
] as const

route<StoreListRecord>('GET', '/api/v5/getStoreList', () => ({
  entries: prizes.map(([name, category, icon, price, start_color, end_color], index) => ({
    id: index + 1,
    name,
    category,
    price,
    prices: [
      { name: 'Standard', price, award_id: index * 10 + 1 },
      { name: 'Large', price: price * 2, award_id: index * 10 + 2 },
    ],
    description: {
      type: 'doc',
      content: [{ type: 'paragraph', content: [{ type: 'text', text: `${name}: sent to you within ten days.` }] }],
    },
    header_image: item(icon),
    card_color: { start_color, end_color, icon_color: '', text_color: '' },
    icon_image: item(icon),
    badge_image: item(icon),
    pattern_image: null,
    redeem_url: 'api/v5/redeem',
    available: index !== 3,
    totalQuantity: index === 3 ? 0 : 12 - index,
    type: '',
  })),
  filters: [],
}))

route<UpgradeInfoRecord[]>('GET', '/api/v5/getUpgrades', () =>
  upgradesOnSale().map(({ name, description, picture }) => ({ name, description, picture })),
)

const history = Array.from({ length: 24 }, (_, index) => {
  const [name, category, icon, price] = prizes[index % prizes.length] ?? prizes[0]
  return { id: 300 - index, name, category, badge_image: item(icon), price, hoursAgo: 30 + index * 200 }
})

route<PaginatedPage<StoreHistoryItemRecord>>('GET', '/api/v5/getStoreHistory', (request) => {
  const { id } = signedIn(request)
  const page = pageOf(id === 1 ? history : [], request)
  return { ...page, data: page.data.map(({ hoursAgo, ...bought }) => ({ ...bought, created_at: inHours(-hoursAgo) })) }
})
