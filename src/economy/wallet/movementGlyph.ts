import { Colors } from '@/theme/Colors'
import type { GlyphName } from '@/theme/Icon'

const walletCampaign = { icon: 'campaign-wallet', iconColor: Colors.walletIcon6 } as const

const walletTrophy = { icon: 'trophy-wallet', iconColor: Colors.walletIcon3 } as const

const walletCredit = { icon: 'credit-wallet', iconColor: Colors.walletIcon4 } as const

const walletLooks: Record<number | string, { icon: GlyphName; iconColor: string }> = {
  0: { icon: 'wallet-align', iconColor: Colors.walletIcon7 },
  1: walletCampaign,
  2: walletCampaign,
  3: walletCampaign,
  4: walletTrophy,
  5: walletCampaign,
  6: { icon: 'add-friends-wallet', iconColor: Colors.blue },
  7: walletTrophy,
  8: { icon: 'wallet-generic', iconColor: Colors.walletIcon1 },
  9: walletCredit,
  10: { icon: 'wallet-no-credit', iconColor: Colors.black },
  11: { icon: 'gift-card-wallet', iconColor: Colors.walletIcon2 },
  14: walletCredit,
  'upgrade-wallet': { icon: 'upgrade-wallet', iconColor: Colors.walletIcon5 },
  'credit-wallet': walletCredit,
  'send-wallet': { icon: 'send-qvt', iconColor: Colors.walletIcon8 },
}

/** The glyph of a wallet movement, by its type or kind. */
export const fromTypeToIcon = (type: number | 'upgrade-wallet' | 'credit-wallet' | 'send-wallet') =>
  walletLooks[type] ?? { icon: 'info' as const, iconColor: Colors.black }
