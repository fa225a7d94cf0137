import type { BusinessAccountEntry, SocialAccountRecord } from '../../src/settings/records.ts'
import type { Account, LinkedNetwork } from './accounts.ts'
import { avatar, SERVICE } from './pictures.ts'
import { localized } from './texts.ts'

/** Users who link an Instagram business account can choose between these. */
const businessAccounts = [
  { socialId: 701, username: 'vale.studio', picture: avatar('palette') },
  { socialId: 702, username: 'vale.prints', picture: avatar('camera') },
]

export const businessAccount = (id: unknown) => businessAccounts.find(({ socialId }) => socialId === Number(id)) ?? null

/** Links the first one. Returns false if one is linked already; otherwise the user may choose another. */
export function linkBusinessAccount(account: Account) {
  if (account.business) return false
  account.business = { socialId: 701, isChanged: false }
  return true
}

const rowOf = (socialName: string, logo: string, account: LinkedNetwork | null): SocialAccountRecord => ({
  socialName,
  socialLogo: `${SERVICE}/public/uploads/images/score_${logo}.webp`,
  isLinked: !!account,
  ...(account && { username: account.username, picture: account.picture }),
})

export const tiktokRow = ({ tiktok }: Account): SocialAccountRecord => ({
  ...rowOf('TikTok', 'tiktok', tiktok),
  isPending: !!tiktok?.isPending,
  hasSwitch: true,
  hashtagToVerify: '#quelvor4821',
  deepLinkURL: 'tiktok://',
})

function businessRow({ business }: Account): SocialAccountRecord {
  const row = {
    ...rowOf('Instagram Business', 'instagram', businessAccount(business?.socialId)),
    hasConnectButton: true,
  }
  if (!business) return row
  const accounts = businessAccounts.map((account): [string, BusinessAccountEntry] => [
    String(account.socialId),
    { ...account, isLinked: account.socialId === business.socialId },
  ])
  return {
    ...row,
    socialId: business.socialId,
    socialAccounts: Object.fromEntries(accounts),
    remainingDays: business.isChanged ? 30 : 0,
  }
}

/** The networks as the settings show them. */
export const socialAccountsOf = (account: Account): Record<string, SocialAccountRecord> => ({
  instagram: {
    ...rowOf('Instagram', 'instagram', account.instagram),
    hasSwitch: true,
    socialProps: {
      authorizeUrl: `${SERVICE}/oauth/authorize?client_id=local&redirect_uri=${SERVICE}/instagram/linked`,
    },
    redAlertText: localized(
      'Campaigns on Instagram need a linked account.',
      'Per le campagne su Instagram serve un account collegato.',
      'Para las campañas en Instagram hace falta una cuenta conectada.',
    ),
    infoBoxes: [
      {
        iconName: 'info',
        title: localized(
          'Is your Instagram account private?',
          'Il tuo account Instagram è privato?',
          '¿Tu cuenta de Instagram es privada?',
        ),
        textLink: localized('How to make it public', 'Come renderlo pubblico', 'Cómo hacerla pública'),
        url: `${SERVICE}/en/how_it_works/2`,
      },
    ],
  },
  fbigb: {
    socialName: 'fbIgb',
    groupTitle: localized(
      'Facebook and Instagram Business',
      'Facebook e Instagram Business',
      'Facebook e Instagram Business',
    ),
    isGroup: true,
    isLinked: !!account.facebook,
    socials: {
      facebook: { ...rowOf('Facebook', 'facebook', account.facebook), hasConnectButton: true },
      'instagram business': businessRow(account),
    },
  },
  tiktok: tiktokRow(account),
})

const unlink: Record<string, (account: Account) => void> = {
  Instagram: (account) => {
    account.instagram = null
  },
  Facebook: (account) => {
    account.facebook = null
  },
  'Instagram Business': (account) => {
    account.business = null
  },
  TikTok: (account) => {
    account.tiktok = null
  },
}

/** Unlinks each network that has `isLinked: false` in the settings that the app sends. */
export function unlinkNetworks(account: Account, networks: unknown) {
  for (const { socialName = '', isLinked, socials } of Object.values((networks ?? {}) as Record<string, SentNetwork>)) {
    if (isLinked === 'false') unlink[socialName]?.(account)
    unlinkNetworks(account, socials)
  }
}

interface SentNetwork {
  socialName?: string
  isLinked?: string
  socials?: unknown
}
