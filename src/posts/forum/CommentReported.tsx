import { memo, useRef, useState } from 'react'
import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { PhotoCardUserInfo } from '@/photos/PhotoCardUserInfo'
import { openTopBanner } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { askReason, refreshForumAfter } from '../moderation'
import { PostsService } from '../PostsService'
import { PostText } from '../PostText'
import type { CommentRecord, CommentReportRecord, Reason } from '../records'

interface Props {
  comment: CommentRecord
  /** Reloads the forum's list. */
  refreshCallback: () => void
}

const MOST_AT_FIRST = 3

const Reports = ({ reports }: { reports: CommentReportRecord[] }) => {
  const [showsAll, setShowsAll] = useState(false)
  return (
    <View style={styles.reports}>
      <Text style={FontStyle.text_book_14}>
        {Strings.label_reportings} [{reports.length}]
      </Text>
      {(showsAll ? reports : reports.slice(0, MOST_AT_FIRST)).map((report, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: reports have no id, and their order never changes
        <View key={index} style={styles.report}>
          <PhotoCardUserInfo template="comment-reported" user={report.user} data={report} />
          <PostText html={report.message} />
        </View>
      ))}
      {reports.length > MOST_AT_FIRST && (
        <View style={styles.toggleLine}>
          <View style={styles.rule} />
          <Text
            accessibilityRole="button"
            style={[FontStyle.text_regular_13, styles.toggle]}
            onPress={() => setShowsAll(!showsAll)}
          >
            {showsAll
              ? Strings.label_hide_all_comment_reports
              : `${Strings.label_view_all_comment_reports} [${reports.length - MOST_AT_FIRST}]`}
          </Text>
          <View style={styles.rule} />
        </View>
      )}
    </View>
  )
}

/** A reported comment, with the buttons for moderators. */
export const CommentReported = memo(({ comment, refreshCallback }: Props) => {
  const { id: postCommentId, campaignPostId, campaignId, user, message, userReportedComments } = comment
  /** The last chosen reason. It is also sent if a deletion has failed and the report is then resolved instead. */
  const reason = useRef<Reason>(null)

  const openContext = () => {
    if (campaignPostId && campaignId)
      Router.push('postDetail', { postId: campaignPostId, commentId: postCommentId, campaignId })
  }

  const moderate = (reportConfirmation: boolean) => {
    const judgement = { reportConfirmation, postCommentId, campaignPostId, rejectionMessage: reason.current }
    refreshForumAfter(PostsService.moderateComment(judgement), refreshCallback)
  }

  const askToDelete = () =>
    askReason('multiple_delete_comment', Strings.label_delete, (chosen) => {
      reason.current = chosen
      moderate(true)
    })

  const solve = () => {
    moderate(false)
    store.dispatch(openTopBanner(Strings.label_report_resolved, 'generic', 'v-circle-1', Colors.black))
  }

  return (
    <View testID="reported" style={styles.frame}>
      <PhotoCardUserInfo template="comment-reported" user={user} data={comment} />
      <PostText html={message} />
      <CustomButton
        type="outline-gray"
        text={Strings.label_go_to_context}
        buttonStyle={styles.context}
        onPress={openContext}
      />
      <View style={styles.line} />
      {userReportedComments && <Reports reports={userReportedComments} />}
      <View style={styles.buttons}>
        <CustomButton
          type="red-button"
          text={Strings.label_delete}
          buttonStyle={styles.button}
          textStyle={buttonText}
          onPress={askToDelete}
        />
        <CustomButton text={Strings.label_resolve} buttonStyle={styles.button} textStyle={buttonText} onPress={solve} />
      </View>
    </View>
  )
})

const buttonText = [FontStyle.text_book_13, { color: Colors.white }]

const styles = ScaledSheet.create({
  frame: {
    rowGap: '10@s',
    padding: '16@s',
    borderWidth: '1@s',
    borderColor: Colors.red,
    borderRadius: '5@s',
    backgroundColor: Colors.white,
  },
  context: { alignSelf: 'flex-start', height: '24@s', borderRadius: '12@s' },
  line: { height: 1, marginVertical: '6@s', backgroundColor: Colors.gray6 },
  reports: { rowGap: '16@s' },
  report: { rowGap: '10@s' },
  toggleLine: { flexDirection: 'row', alignItems: 'center', columnGap: '5@s' },
  rule: { flex: 1, height: 1, backgroundColor: Colors.gray6 },
  toggle: { paddingVertical: '8@s', color: Colors.gray3 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: '8@s' },
  button: { width: '120@s', height: '36@s' },
})
