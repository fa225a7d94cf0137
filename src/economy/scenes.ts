import { buildSettings } from '@/core/buildSettings'
import { Strings } from '@/core/Strings'
import { openUrl } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { plainBar, standardBar } from '@/navigation/standardBar'
import { requireSignIn } from '@/session/requireSignIn'
import type { StoreEntryRecord, StorePriceRecord } from './records'

export interface EconomyScenes {
  store: undefined
  storeHistory: undefined
  /** The tab to open first: 0 for credits, 1 for tokens. */
  wallet: { index?: 0 | 1 }
  tokenSender: undefined
  validateWallet: { tokens: number }
  storeDetails: {
    /** The gradient of the header. */
    colors: [string, string]
    entryId: StoreEntryRecord['id']
    nameText: string
    badgeImage: string
    patternImage?: string | null
    redeemUrl: string
    categoryText: string
    available: boolean
    totalQuantity: number
    description: StoreEntryRecord['description']
    prices: StorePriceRecord[]
  }
  creditConverter: undefined
  walletSuccessPage: undefined
}

const openTokenInfo = () => openUrl(`${buildSettings.webUrl}pages/sending_tokens_info`, Strings.label_send_qvt)

export const economyScenes: SceneRoute[] = [
  {
    key: 'store',
    isTab: true,
    iconName: 'shop',
    ...plainBar,
    title: Strings.title_store,
    hasShadowHeader: true,
    leftAction: { icon: 'shop-purchases', action: () => requireSignIn(() => Router.push('storeHistory')) },
    load: () => import('./store/Store').then((m) => m.Store),
  },
  {
    key: 'storeHistory',
    ...standardBar,
    title: Strings.title_store_history,
    colorNavbar: ['gray7', 'gray7'],
    load: () => import('./history/StoreHistory').then((m) => m.StoreHistory),
  },
  {
    key: 'wallet',
    ...standardBar,
    title: Strings.label_wallet,
    hasShadowHeader: true,
    load: () => import('./wallet/Wallet').then((m) => m.Wallet),
  },
  {
    key: 'tokenSender',
    ...standardBar,
    title: Strings.title_token_sender,
    rightAction: [{ icon: 'info', action: openTokenInfo }],
    load: () => import('./tokens/TokenSender').then((m) => m.TokenSender),
  },
  {
    key: 'validateWallet',
    ...standardBar,
    title: Strings.title_token_sender,
    load: () => import('./tokens/ValidateWallet').then((m) => m.ValidateWallet),
  },
  {
    key: 'storeDetails',
    swipeBack: false, // a swipe moves the slider of prices
    load: () => import('./store/StoreDetails').then((m) => m.StoreDetails),
  },
  { key: 'creditConverter', load: () => import('./converter/CreditConverter').then((m) => m.CreditConverter) },
  { key: 'walletSuccessPage', load: () => import('./tokens/SuccessPage').then((m) => m.SuccessPage) },
]
