import { flagOf, numberOf, partOf, recordOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import type { InfoBoxEntry, SocialAccountRecord } from '../records'

type Networks = Record<string, SocialAccountRecord>

/** Returns undefined if the value isn't an object. */
export const networkOf = partOf<SocialAccountRecord>({
  socialName: textOf,
  socialLogo: textOf,
  isLinked: flagOf,
  isPending: flagOf,
  hasSwitch: flagOf,
  hasConnectButton: flagOf,
  groupTitle: textOf,
  isGroup: flagOf,
  socials: (socials) => networksOf(socials),
  username: textOf,
  picture: textOf,
  remainingDays: numberOf,
  redAlertText: textOf,
  infoBoxes: (boxes) =>
    recordsOf<InfoBoxEntry>(boxes, { iconName: textOf, title: textOrEmpty, textLink: textOrEmpty, url: textOrEmpty }),
  socialProps: partOf({ authorizeUrl: textOf }),
  hashtagToVerify: textOf,
  deepLinkURL: textOf,
})

/** Reads the social networks of a settings record and skips invalid ones. */
export const networksOf = (value: unknown): Networks =>
  Object.fromEntries(
    Object.entries(recordOf<Record<string, unknown>>(value)).flatMap(([key, entry]) => {
      const network = networkOf(entry)
      return network ? [[key, network]] : []
    }),
  )

export const isGroup = (network: SocialAccountRecord) => !!network.groupTitle || !!network.isGroup

/** Returns the network as not linked; for a group, all of its networks. */
export const unlinked = (network: SocialAccountRecord): SocialAccountRecord => ({
  ...network,
  isLinked: false,
  socials: Object.fromEntries(Object.entries(network.socials ?? {}).map(([key, social]) => [key, unlinked(social)])),
})

/** The fields that a save sends. They are part of the URL, which must not get too long. */
export const savedNetworks = (networks: Networks): Networks =>
  Object.fromEntries(
    Object.entries(networks).map(([key, { socialName, username, socialId, isLinked, socials }]) => [
      key,
      { socialName, username, socialId, isLinked, socials: socials && savedNetworks(socials) },
    ]),
  )

/** The networks whose account is shown with a button, from top to bottom. */
export const withAccountButton = (networks: Networks): SocialAccountRecord[] =>
  Object.values(networks).flatMap((network) => {
    if (isGroup(network)) return Object.values(network.socials ?? {}).filter((one) => one.isLinked || one.isPending)
    return network.isLinked ? [network] : []
  })
