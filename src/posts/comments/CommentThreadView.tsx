import { type ComponentRef, createRef, PureComponent, type ReactNode } from 'react'
import {
  FlatList,
  type ImageSourcePropType,
  type LayoutChangeEvent,
  type ListRenderItemInfo,
  type TextInput,
  View,
} from 'react-native'
import type { PagedState } from '@/api/PagedItems'
import { Placeholder } from '@/components/Placeholder'
import { RefreshControl } from '@/components/RefreshControl'
import { SceneHeader } from '@/components/SceneHeader'
import { isLoggedInUser } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { device } from '@/platform/device'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { forMembers } from '@/session/forMembers'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale } from '@/theme/scale'
import type { CommentRecord } from '../records'
import { TaggedUsers } from '../tagging/TaggedUsers'
import { UsersTagging } from '../tagging/UsersTagging'
import { Comment } from './Comment'
import { CommentBar } from './CommentBar'
import type { CommentThread } from './CommentThread'
import { LoadingButton } from './LoadingButton'

interface Props extends SceneProps {
  thread: CommentThread
  /** The comment that the screen was opened for. */
  commentId?: number
  focusInput?: boolean
  /** Between the bar and the comments; it stays. */
  banner?: ReactNode
  /** Above the comments; it scrolls with them. */
  header?: ReactNode
  /** In place of everything once what was commented is no longer there. */
  gonePicture: ImageSourcePropType
  goneText: string
  /** The viewer may neither write nor like. */
  isBanned?: boolean
  /** The viewer may delete others' comments. */
  isModerator?: boolean
}

interface State {
  paged: PagedState<CommentRecord>
  /** The oldest first. */
  rows: CommentRecord[]
  text: string
  isSending: boolean
}

/** Rows are measured a little after they are drawn. */
const MEASURED = 50

/** The comments of a photo or a post, and the bar to write one. */
export class CommentThreadView extends PureComponent<Props, State> {
  state: State = { paged: this.props.thread.comments.state, rows: [], text: '', isSending: false }
  private taggedUsers = new TaggedUsers()
  private list = createRef<FlatList<CommentRecord>>()
  private input = createRef<ComponentRef<typeof TextInput>>()
  private timers = new Set<ReturnType<typeof setTimeout>>()
  private leave: (() => void)[] = []
  /** The list has come to where it opens. */
  private isInPlace = false
  private isKeyboardUp = false
  private height = 0

  componentDidMount() {
    const { thread, focusInput } = this.props
    this.leave = [thread.comments.subscribe(this.show), this.followKeyboard()]
    thread.comments.loadMore()
    if (focusInput) this.after(300, this.focus)
  }

  componentWillUnmount() {
    for (const leave of this.leave) leave()
    for (const timer of this.timers) clearTimeout(timer)
    this.props.thread.comments.stop()
  }

  private after(pause: number, action: () => void) {
    this.timers.add(setTimeout(action, pause))
  }

  private show = () => {
    const { thread } = this.props
    const paged = thread.comments.state
    const { items, failure } = paged
    if (failure && failure !== this.state.paged.failure && items && !thread.isGone) showFailure(failure)
    this.setState((before) => ({
      paged,
      rows: items === before.paged.items ? before.rows : [...(items ?? [])].reverse(),
    }))
  }

  private focus = () => this.input.current?.focus()

  private scrollToEnd = () => {
    if (this.state.rows.length) this.list.current?.scrollToEnd()
  }

  private followKeyboard = () =>
    keyboard.subscribe(
      () => {
        this.isKeyboardUp = true
        this.scrollToEnd()
      },
      () => {
        this.isKeyboardUp = false
      },
    )

  /** Most phones tell of the keyboard before it has made the list lower. */
  private handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout
    if (this.isKeyboardUp && height < this.height) this.scrollToEnd()
    this.height = height
  }

  private goToPlace = () => {
    const { rows } = this.state
    const { commentId } = this.props
    const index = commentId ? rows.findIndex(({ id }) => id === commentId) : rows.length - 1
    if (this.isInPlace || index < 0) return
    this.isInPlace = true
    if (commentId) this.list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false })
    else if (this.isKeyboardUp) this.after(MEASURED, this.scrollToEnd)
  }

  private goThereSoon = () => {
    this.isInPlace = false
    this.after(MEASURED, this.goToPlace)
  }

  private changeText = (text: string) => this.setState({ text })

  private send = () =>
    forMembers(async () => {
      const { text, isSending } = this.state
      if (!text || isSending) return
      keyboard.dismiss()
      this.setState({ isSending: true })
      try {
        await this.props.thread.send(text, this.taggedUsers.jsonFor(text))
        // What was typed meanwhile stays.
        this.setState((now) => ({ text: now.text === text ? '' : now.text }))
        this.after(100, this.scrollToEnd)
      } catch (failure) {
        showFailure(failure, Strings.message_general_error)
      }
      this.setState({ isSending: false })
    })

  private answer = ({ user: { name, id } }: CommentRecord) =>
    forMembers(() => {
      if (!isLoggedInUser(id)) this.setState({ text: this.taggedUsers.answer(name, id) }, this.focus)
      else this.focus()
    })

  private renderComment = ({ item }: ListRenderItemInfo<CommentRecord>) => {
    const { thread, commentId, isBanned, isModerator } = this.props
    return (
      <Comment
        comment={item}
        thread={thread}
        isContext={item.id === commentId}
        isBanned={isBanned}
        isModerator={isModerator}
        onAnswer={this.answer}
      />
    )
  }

  private renderHeader() {
    const { thread, header } = this.props
    const { items, hasMore, isLoading } = this.state.paged
    const isBeginning = isLoading && (!items || thread.isReloading)
    return (
      <>
        {header}
        {isBeginning && <Spinner size={device.os === 'ios' ? 'small' : 'large'} style={styles.spinner} />}
        {hasMore && !isBeginning && (
          <LoadingButton
            text={items ? Strings.label_load_previous_comments : Strings.message_retry}
            onPress={thread.comments.loadMore}
          />
        )}
      </>
    )
  }

  render() {
    const { scene, banner, header, gonePicture, goneText, isBanned, isModerator, thread } = this.props
    const { rows, text, isSending } = this.state
    const bar = <SceneHeader title={Strings.label_comments} onBack={scene.leave} hasShadow />
    if (thread.isGone)
      return (
        <View style={styles.screen}>
          {bar}
          <Placeholder imageSource={gonePicture} imageSize={scale(85)} text={goneText} contentStyle={styles.gone} />
        </View>
      )
    return (
      <KeyboardAvoiding style={styles.screen}>
        {bar}
        {banner}
        <View style={styles.list}>
          <FlatList
            ref={this.list}
            testID="comments"
            data={rows}
            extraData={isBanned || isModerator}
            keyExtractor={keyOf}
            renderItem={this.renderComment}
            ListHeaderComponent={this.renderHeader()}
            initialNumToRender={15}
            maxToRenderPerBatch={15}
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            refreshControl={<RefreshControl refreshing={false} onRefresh={thread.reload} />}
            onLayout={this.handleLayout}
            onContentSizeChange={this.goToPlace}
            onScrollToIndexFailed={this.goThereSoon}
            contentContainerStyle={[styles.content, !header && styles.withoutHeader]}
          />
          <UsersTagging
            text={text}
            taggedUsers={this.taggedUsers}
            onComplete={this.changeText}
            style={styles.tagging}
          />
        </View>
        <CommentBar
          inputRef={this.input}
          text={text}
          onChangeText={this.changeText}
          onSend={this.send}
          isSending={isSending}
          isBanned={isBanned}
        />
      </KeyboardAvoiding>
    )
  }
}

const keyOf = ({ id }: CommentRecord) => String(id)

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  gone: { paddingBottom: '60@s', backgroundColor: Colors.white },
  list: { flex: 1 },
  content: { paddingBottom: '30@s' },
  withoutHeader: { paddingTop: '11@s' }, // with their own 5 the comments keep as far from the bar as from the edges
  spinner: { flex: 0, marginVertical: '25@s' },
  tagging: { bottom: '2@s' },
})
