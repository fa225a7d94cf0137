/*
 * Shows the general ranking of a competition as a paged list. A first page brings both the rows,
 * which `read` turns into items, and the user's own row, which `onPage` puts into the state. The
 * caption that sticks to the top is an item of the list too: a marker row that `renderItem`
 * recognises and draws with the user's row inside.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import rank from '@/assets/rank.webp'
import { CampaignDetailService } from '@/campaign-detail/CampaignDetailService'
import { PagedList } from '@/components/PagedList'
import { Placeholder } from '@/components/Placeholder'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { showLoadFailure } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { UserEntryRecord } from '@/profiles/records'
import { UserInfoBlock } from '@/profiles/UserInfoBlock'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { participantsOf } from './RankingService'

interface Props extends SceneProps {
  id: number | string
}

/** The first row of the list, which sticks to the top. It shows the user's own place and the list's caption. */
const captionRow: UserEntryRecord = { id: -1, name: '', picture: '', user_level: 0 }
const stickyCaption = [1] // the list's header is 0

/**
 * Stands before the items as the list's header, so it scrolls away while the caption behind it
 * sticks.
 */
const Intro = () => (
  <View style={styles.intro}>
    <Text accessibilityRole="header" style={FontStyle.text_medium_21}>
      {Strings.label_general_ranking}
    </Text>
    <Text style={[FontStyle.text_regular_14, styles.explanation]}>
      {Strings.formatString(Strings.message_general_ranking, 3)}
    </Text>
  </View>
)

/**
 * Until a first page has brought the user's row, only the caption of the list is drawn.
 */
const Caption = ({ user }: { user?: UserEntryRecord }) => (
  <View style={styles.captions}>
    {user && (
      <>
        <Text style={[FontStyle.text_regular_13, styles.caption]}>{Strings.label_your_position}</Text>
        <UserInfoBlock template="ranking-entry" id={user.id} item={user} isLoggedUser />
      </>
    )}
    <Text style={[FontStyle.text_regular_13, styles.caption]}>{Strings.title_ranking}</Text>
  </View>
)

/** The ranking of a competition by the stars from all its challenges. */
export function Tournament({ id, scene }: Props) {
  /** The signed-in user's own row. */
  const [user, setUser] = useState<UserEntryRecord>()
  const users = useInstance(
    () =>
      new PagedItems<UserEntryRecord, { user?: unknown }>(
        {
          // A link may have no id, and then building the paginator throws. `async` turns that into a failed request.
          requestPage: async (page) => CampaignDetailService.buildGeneralRankingPaginator(id).requestPage(page),
        },
        {
          read(rows) {
            const users = participantsOf(rows)
            // Without participants the marker is left out too. With it the list would hold one
            // item and wouldn't count as empty, so the placeholder below wouldn't appear.
            return users.length ? [captionRow, ...users] : []
          },
          onPage({ data, isFirst }) {
            // The user's row comes as a single object. It is wrapped in an array to pass through
            // the same conversion as the other rows, and `[0]` takes it out again. Later pages
            // leave it alone.
            if (isFirst) setUser(participantsOf([data.user])[0])
          },
        },
      ),
  )
  // `extraData` tells the list that its rows also depend on `user`, which isn't among the items.
  // The marker is compared by identity and not by its id, so `read` has to insert the `captionRow`
  // object itself and not a copy.
  return (
    <PagedList
      style={styles.list}
      items={users}
      extraData={user}
      renderItem={({ item }) =>
        item === captionRow ? (
          <Caption user={user} />
        ) : (
          <UserInfoBlock template="ranking-entry" id={item.id} item={item} backgroundColor={Colors.gray8} />
        )
      }
      initialNumToRender={15}
      maxToRenderPerBatch={15}
      refreshControl={undefined}
      ListHeaderComponent={Intro}
      stickyHeaderIndices={stickyCaption}
      onFailure={showLoadFailure}
      reportsFirstFailure
      empty={
        <Placeholder
          imageSource={rank}
          imageSize={scale(105)}
          text={Strings.message_waiting_general_ranking}
          contentStyle={styles.empty}
          hasButton
          buttonText={Strings.label_go_to_challenge}
          buttonStyle={styles.button}
          buttonCallback={scene.leave}
        />
      }
    />
  )
}

/**
 * The white background of `captions` hides the rows that scroll under it while it sticks.
 */
const styles = ScaledSheet.create({
  list: { backgroundColor: Colors.white },
  intro: { paddingHorizontal: '16@s', paddingVertical: '20@s', gap: '8@s' },
  explanation: { fontSize: '15@s', lineHeight: '21@s', color: Colors.gray2 },
  captions: { backgroundColor: Colors.white },
  caption: { marginHorizontal: '16@s', marginVertical: '8@s', color: Colors.gray2 },
  empty: { paddingBottom: '135@s', backgroundColor: Colors.white },
  button: { borderWidth: 1, borderColor: Colors.blue },
})
