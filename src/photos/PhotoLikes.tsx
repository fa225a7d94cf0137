import { useEffect } from 'react'
import type { ListRenderItemInfo } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import type { PaginatedPage, Paginator } from '@/api/Paginator'
import { isTrue, numberOf, numberOrZero, recordsOf, textOrEmpty, withFlags } from '@/api/read'
import { PagedList } from '@/components/PagedList'
import { DateUtils } from '@/core/DateUtils'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { setDarkStatusBar } from '@/core/statusBar'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { UserRowRecord } from '@/profiles/records'
import { UserInfoBlock } from '@/profiles/UserInfoBlock'
import { readFollowStatus } from '@/store/otherProfile'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'

export interface PhotoLikesParams {
  paginator: Pick<Paginator<Record<string, PaginatedPage<UserRowRecord>>>, 'requestPage'>
  /** "Stars" by default. */
  title?: string
}

const usersOf = (value: unknown) =>
  recordsOf<UserRowRecord>(value, {
    id: numberOrZero,
    name: textOrEmpty,
    picture: textOrEmpty,
    level: numberOrZero,
    quality: numberOf,
    following_status: readFollowStatus,
    creator_campaign_like: isTrue,
  })
    .filter(({ id }) => id)
    .map(withFlags)

const renderUser = ({ item }: ListRenderItemInfo<UserRowRecord>) => <UserInfoBlock id={item.id} item={item} />

function usersFrom({ paginator }: PhotoLikesParams) {
  /** The date sent with each page: the current time for pages 1 and 2, then always that of page 2. */
  let date = ''
  const requestPage = (page: number) => {
    if (page <= 2) date = DateUtils.formatDateYMDHisUTC(new Date())
    return paginator.requestPage(page, { date_list: date })
  }
  return new PagedItems<UserRowRecord>({ requestPage }, { read: usersOf })
}

/** The users who have given a star, a vote or a like. */
export function PhotoLikes(params: PhotoLikesParams & SceneProps) {
  const users = useInstance(() => usersFrom(params))
  useEffect(setDarkStatusBar, [])
  return (
    <PagedList
      testID="users"
      items={users}
      renderItem={renderUser}
      empty={Strings.placeholder_wall_no_data}
      initialNumToRender={15}
      style={styles.list}
    />
  )
}

const styles = ScaledSheet.create({ list: { backgroundColor: Colors.white } })
