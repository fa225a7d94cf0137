import { useSyncExternalStore } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import type { PhotoFooterRecord, PhotoItemRecord, PhotoRecord } from '@/photos/records'
import type { PostFooterRecord } from '@/posts/records'
import type { SessionRecord } from '@/session/UserDataStorage'
import { WindowHeight } from '@/theme/scale'
import { baseNavbarHeight } from '@/theme/sizes'

export const GLOBAL_USER_ID = 'user_id'
export const GLOBAL_SESSION = 'session'
export const GLOBAL_USER_INFO = 'user_info'
export const GLOBAL_USER_INFO_PICTURE = 'user_info_picture'
export const GLOBAL_USER_PROFILE_SELECTED_TAB = 'user_profile_selected_tab'
export const GLOBAL_PHOTOS_LIKES = 'photos_likes'
export const GLOBAL_PHOTOS_LIKES_INDICES = 'photos_likes_indices'
export const GLOBAL_POSTS_FOOTER = 'posts_footer'
export const GLOBAL_POSTS_FOOTER_INDICES = 'posts_footer_indices'
export const GLOBAL_CAMPAIGNS = 'campaigns'
export const GLOBAL_SHOW_SOCIAL_INFO = 'show_social_info'
export const GLOBAL_SCROLLING_ENABLED = 'scrolling_enabled'
export const GLOBAL_OPEN_IG_BUSINESS_MODAL = 'open_ig_business_modal'
export const GLOBAL_IS_WAITING = 'is_waiting'
export const GLOBAL_FULL_HEIGHT = 'full_height'
export const GLOBAL_NAVBAR_HEIGHT = 'navbar_height'

type GalleryPhotosKey = `photos_list_photogallery_${string}`
type GalleryIndicesKey = `photos_list_photogallery_indices_${string}`

/** A gallery's photos by id; undefined before `initializePhotoGalleryList`. */
export const GLOBAL_PHOTOS_LIST_PHOTOGALLERY = (gallery: string): GalleryPhotosKey =>
  `photos_list_photogallery_${gallery}`
/** The ids of a gallery's photos, in its order. */
export const GLOBAL_PHOTOS_LIST_PHOTOGALLERY_INDICES = (gallery: string): GalleryIndicesKey =>
  `photos_list_photogallery_indices_${gallery}`

const defaults = {
  /** The signed-in user; null for a guest. */
  [GLOBAL_USER_ID]: null as number | null,
  /** The stored session record. */
  [GLOBAL_SESSION]: null as SessionRecord | null,
  /** The signed-in user's profile, as last shown or saved. */
  [GLOBAL_USER_INFO]: {} as { name?: string; fullname?: string; biography?: string },
  /** The signed-in user's new picture, after they have changed it. */
  [GLOBAL_USER_INFO_PICTURE]: null as string | null,
  /** The list that the signed-in user's profile shows when it is opened next. */
  [GLOBAL_USER_PROFILE_SELECTED_TAB]: null as 'drafts' | 'published' | null,
  [GLOBAL_PHOTOS_LIKES]: {} as Record<number, PhotoFooterRecord>,
  [GLOBAL_PHOTOS_LIKES_INDICES]: [] as number[],
  [GLOBAL_POSTS_FOOTER]: {} as Record<number, PostFooterRecord>,
  [GLOBAL_POSTS_FOOTER_INDICES]: [] as number[],
  [GLOBAL_CAMPAIGNS]: {} as Record<number, CampaignRecord>,
  /** Campaigns that the user has just shared. */
  [GLOBAL_SHOW_SOCIAL_INFO]: {} as Record<number, true>,
  /** False while the user zooms a photo. */
  [GLOBAL_SCROLLING_ENABLED]: true as boolean,
  [GLOBAL_OPEN_IG_BUSINESS_MODAL]: false as boolean,
  /** True shows a spinner over the page: see `showWait`. */
  [GLOBAL_IS_WAITING]: false as boolean,
  /** The height of the app's view. */
  [GLOBAL_FULL_HEIGHT]: WindowHeight,
  /** The height of the navigation bar; banners have the same height. */
  [GLOBAL_NAVBAR_HEIGHT]: baseNavbarHeight,
}

type Values = typeof defaults
export type GlobalKey = keyof Values | GalleryPhotosKey | GalleryIndicesKey
export type GlobalValue<K extends GlobalKey> = K extends keyof Values
  ? Values[K]
  : K extends GalleryIndicesKey
    ? number[] | undefined
    : Record<number, PhotoItemRecord> | undefined
type GetGlobal = <K extends GlobalKey>(key: K) => GlobalValue<K>
type Changes = { [K in GlobalKey]?: GlobalValue<K> }

const FOOTERS_LIMIT = 500

let values: Record<string, unknown> = defaults
const listeners = new Set<() => void>()

const get: GetGlobal = (key) => values[key] as GlobalValue<typeof key>

function set(changes: Changes) {
  values = { ...values, ...changes }
  for (const listener of listeners) listener()
}

/** Returns the cache and its ids with the records added. Beyond the limit the oldest ids are removed. */
function store<T extends { id: number }>(cache: Record<number, T>, ids: number[], records: T[]) {
  const nextCache = { ...cache }
  const nextIds = [...ids]
  for (const record of records) {
    if (!nextCache[record.id]) nextIds.push(record.id)
    nextCache[record.id] = record
    if (nextIds.length > FOOTERS_LIMIT) delete nextCache[nextIds.shift() as number]
  }
  return [nextCache, nextIds] as const
}

/** The part of a photo that can change, with the values from the photo's list. */
export const toPhotoFooter = (photo: PhotoRecord): PhotoFooterRecord => ({
  id: photo.id,
  hasLiked: photo.hasLiked,
  hasVoted: photo.hasVoted,
  likesCount: photo.likesCount,
  hasReported: photo.hasReported,
  isHide: photo.isHide,
  isDelete: photo.isDelete,
  hasResponsed: !!photo.hasResponsed,
  creatorCampaignLike: photo.creatorCampaignLike,
  creatorCampaignUserPicture: photo.creatorCampaignUserPicture,
  commentsCount: photo.commentsCount,
})

function storePhotoFooters(records: PhotoFooterRecord[]) {
  const [cache, ids] = store(get(GLOBAL_PHOTOS_LIKES), get(GLOBAL_PHOTOS_LIKES_INDICES), records)
  set({ [GLOBAL_PHOTOS_LIKES]: cache, [GLOBAL_PHOTOS_LIKES_INDICES]: ids })
}

function storePostFooters(records: PostFooterRecord[]) {
  const [cache, ids] = store(get(GLOBAL_POSTS_FOOTER), get(GLOBAL_POSTS_FOOTER_INDICES), records)
  set({ [GLOBAL_POSTS_FOOTER]: cache, [GLOBAL_POSTS_FOOTER_INDICES]: ids })
}

function requireList(items: unknown) {
  if (!Array.isArray(items)) throw new Error('items parameter must be an array.')
}

/**
 * Values of the whole app, by name. Components that read them with `useGlobals` rerender when they change. Replace a
 * value, never change it in place.
 */
export const GlobalState = {
  get,
  set,

  /**
   * Resets everything at a sign-out, except the measured heights and the session record, which changes with its
   * storage.
   */
  forgetUser() {
    const kept = [GLOBAL_SESSION, GLOBAL_FULL_HEIGHT, GLOBAL_NAVBAR_HEIGHT] as const
    set({ ...defaults, ...Object.fromEntries(kept.map((key) => [key, get(key)])) })
  },

  setUserProfileSelectedTab: (tab: Values[typeof GLOBAL_USER_PROFILE_SELECTED_TAB]) =>
    set({ [GLOBAL_USER_PROFILE_SELECTED_TAB]: tab }),
  setUserInfo: (info: Values[typeof GLOBAL_USER_INFO]) => set({ [GLOBAL_USER_INFO]: info }),
  setUserInfoPicture: (picture: string | null) => set({ [GLOBAL_USER_INFO_PICTURE]: picture }),
  setScrollEnabled: (value: boolean) => set({ [GLOBAL_SCROLLING_ENABLED]: value }),

  initializePhotoGalleryList: (gallery: string) =>
    set({
      [GLOBAL_PHOTOS_LIST_PHOTOGALLERY(gallery)]: {},
      [GLOBAL_PHOTOS_LIST_PHOTOGALLERY_INDICES(gallery)]: [],
    } as Changes),
  /** Adds the photos that the gallery doesn't list yet. */
  updatePhotoGalleryList(
    photosKey: GalleryPhotosKey,
    indicesKey: GalleryIndicesKey,
    items: PhotoItemRecord[],
    reset = false,
  ) {
    const photos = reset ? {} : { ...get(photosKey) }
    const indices = reset ? [] : [...(get(indicesKey) ?? [])]
    for (const item of items) {
      if (photos[item.photo.id]) continue
      photos[item.photo.id] = item
      indices.push(item.photo.id)
    }
    set({ [photosKey]: photos, [indicesKey]: indices } as Changes)
  },

  updatePhoto: (footer: PhotoFooterRecord) => storePhotoFooters([footer]),
  updatePhotoFooters(items: PhotoItemRecord[]) {
    requireList(items)
    storePhotoFooters(items.map(({ photo }) => toPhotoFooter(photo)))
  },

  updatePostFooter: (footer: PostFooterRecord): void => GlobalState.updatePostFooters([footer]),
  updatePostFooters(items: (PostFooterRecord | { data: { campaignPost: PostFooterRecord } })[]) {
    requireList(items)
    storePostFooters(
      items.map((item) => {
        const { id, liked, commentsCount, likesCount } = 'id' in item ? item : item.data.campaignPost
        return { id, liked, commentsCount, likesCount }
      }),
    )
  },

  updateCampaigns(campaigns: CampaignRecord[]) {
    if (!Array.isArray(campaigns)) return
    const byId = Object.fromEntries(campaigns.map((campaign) => [campaign.id, campaign]))
    set({ [GLOBAL_CAMPAIGNS]: { ...get(GLOBAL_CAMPAIGNS), ...byId } })
  },
  updateCampaignSocialInfo: (campaignId: number) =>
    set({ [GLOBAL_SHOW_SOCIAL_INFO]: { ...get(GLOBAL_SHOW_SOCIAL_INFO), [campaignId]: true } }),
  deleteCampaignSocialInfo(campaignId: number) {
    const { [campaignId]: _removed, ...others } = get(GLOBAL_SHOW_SOCIAL_INFO)
    set({ [GLOBAL_SHOW_SOCIAL_INFO]: others })
  },
}

export const isLoggedIn = () => get(GLOBAL_USER_ID) !== null
export const isLoggedInUser = (id: number) => get(GLOBAL_USER_ID) === id

/**
 * Remembers the current user. The returned function returns false once they have signed out; a guest who signs in is
 * still the same user.
 *
 * `Api` itself rejects answers that come after a sign-out. Call the returned function after waiting for anything but
 * `Api`, and in a `catch` that changes something: false means that the user has signed out, and the answer must be
 * dropped.
 */
export function sameUserCheck() {
  const user = get(GLOBAL_USER_ID)
  return () => user === null || get(GLOBAL_USER_ID) === user
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

/**
 * Reads a global value, or a part of it: `useGlobals((get) => get(GLOBAL_CAMPAIGNS)[id])`. `select` must not create a
 * new object: the component would rerender without end.
 */
export const useGlobals = <Value>(select: (get: GetGlobal) => Value): Value =>
  useSyncExternalStore(subscribe, () => select(get))
