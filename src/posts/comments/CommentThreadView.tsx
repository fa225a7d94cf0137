import {
  type ComponentRef,
  type ReactNode,
  useCallback,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
  useState,
} from 'react'
import { FlatList, type ImageSourcePropType, type LayoutChangeEvent, type TextInput, View } from 'react-native'
import { Placeholder } from '@/components/Placeholder'
import { RefreshControl } from '@/components/RefreshControl'
import { SceneHeader } from '@/components/SceneHeader'
import { useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { useOnMount } from '@/core/useOnMount'
import { useTimeouts } from '@/core/useTimeouts'
import type { SceneProps } from '@/navigation/SceneRoute'
import { device } from '@/platform/device'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { requireSignIn } from '@/session/requireSignIn'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale } from '@/theme/scale'
import type { CommentRecord } from '../records'
import { UsersTagging } from '../tagging/UsersTagging'
import { Comment } from './Comment'
import { CommentBar } from './CommentBar'
import { CommentDraft } from './CommentDraft'
import type { CommentThread } from './CommentThread'
import { LoadingButton } from './LoadingButton'

interface Props extends SceneProps {
  thread: CommentThread
  /** The comment that the screen was opened for. */
  commentId?: number
  focusInput?: boolean
  /** Between the title bar and the comments; it doesn't scroll. */
  banner?: ReactNode
  /** Above the comments; it scrolls with them. */
  header?: ReactNode
  /** Shown instead of the comments if the photo or the post was deleted. */
  gonePicture: ImageSourcePropType
  goneText: string
  /** The viewer may neither write nor like. */
  isBanned?: boolean
  /** The viewer may delete others' comments. */
  isModerator?: boolean
}

/** Milliseconds until FlatList has measured newly rendered rows. */
const MEASURING_TIME = 50

const rowsOf = (items: CommentRecord[] | null) => [...(items ?? [])].reverse()

/** A component of its own, so that typing doesn't rerender the comments. */
function Mentions({ draft }: { draft: CommentDraft }) {
  const { text } = useStateOf(draft)
  return <UsersTagging text={text} taggedUsers={draft.taggedUsers} onComplete={draft.write} style={styles.tagging} />
}

/** The comments of a photo or a post, and the bar to write one. */
export function CommentThreadView(props: Props) {
  const { scene, thread, commentId, focusInput, banner, header, gonePicture, goneText, isBanned, isModerator } = props
  const { isReloading, isGone } = useStateOf(thread)
  const { items, hasMore, isLoading } = useStateOf(thread.comments)
  /** The oldest comment first. */
  const rows = useMemo(() => rowsOf(items), [items])
  const [draft] = useState(() => new CommentDraft(thread))
  const list = useRef<FlatList<CommentRecord>>(null)
  const input = useRef<ComponentRef<typeof TextInput>>(null)
  /** The list has scrolled to the place where it opens. */
  const isInPlace = useRef(false)
  const isKeyboardUp = useRef(false)
  const height = useRef(0)
  const after = useTimeouts()

  useOnMount(() => {
    thread.loadMore()
  })
  useEffect(() => {
    if (focusInput) after(() => input.current?.focus(), 300)
  }, [focusInput, after])

  const scrollToEnd = () => {
    if (thread.comments.state.items?.length) list.current?.scrollToEnd()
  }

  const followKeyboard = useEffectEvent((isUp: boolean) => {
    isKeyboardUp.current = isUp
    if (isUp) scrollToEnd()
  })
  useEffect(
    () =>
      keyboard.subscribe(
        () => followKeyboard(true),
        () => followKeyboard(false),
      ),
    [],
  )

  /** Scrolls again once the list is lower: most phones report the keyboard before that. */
  const handleLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (isKeyboardUp.current && layout.height < height.current) scrollToEnd()
    height.current = layout.height
  }

  const goToPlace = () => {
    const rows = rowsOf(thread.comments.state.items)
    const index = commentId ? rows.findIndex(({ id }) => id === commentId) : rows.length - 1
    if (isInPlace.current || index < 0) return
    isInPlace.current = true
    if (commentId) list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false })
    else if (isKeyboardUp.current) after(scrollToEnd, MEASURING_TIME)
  }

  const goToPlaceSoon = () => {
    isInPlace.current = false
    after(goToPlace, MEASURING_TIME)
  }

  const send = () =>
    requireSignIn(async () => {
      if (await draft.send()) after(scrollToEnd, 100)
    })

  const answer = useCallback(
    (comment: CommentRecord) =>
      requireSignIn(() => {
        draft.answer(comment)
        input.current?.focus()
      }),
    [draft],
  )

  const bar = <SceneHeader title={Strings.label_comments} onBack={scene.leave} hasShadow />
  if (isGone)
    return (
      <View style={styles.screen}>
        {bar}
        <Placeholder imageSource={gonePicture} imageSize={scale(85)} text={goneText} contentStyle={styles.gone} />
      </View>
    )
  const isBeginning = isLoading && (!items || isReloading)
  return (
    <KeyboardAvoiding style={styles.screen}>
      {bar}
      {banner}
      <View style={styles.list}>
        <FlatList
          ref={list}
          testID="comments"
          data={rows}
          keyExtractor={keyOf}
          renderItem={({ item }) => (
            <Comment
              comment={item}
              thread={thread}
              isContext={item.id === commentId}
              isBanned={isBanned}
              isModerator={isModerator}
              onAnswer={answer}
            />
          )}
          ListHeaderComponent={
            <>
              {header}
              {isBeginning && <Spinner size={device.os === 'ios' ? 'small' : 'large'} style={styles.spinner} />}
              {hasMore && !isBeginning && (
                <LoadingButton
                  text={items ? Strings.label_load_previous_comments : Strings.message_retry}
                  onPress={() => void thread.loadMore()}
                />
              )}
            </>
          }
          initialNumToRender={15}
          maxToRenderPerBatch={15}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          refreshControl={<RefreshControl refreshing={false} onRefresh={thread.reload} />}
          onLayout={handleLayout}
          onContentSizeChange={goToPlace}
          onScrollToIndexFailed={goToPlaceSoon}
          contentContainerStyle={[styles.content, !header && styles.withoutHeader]}
        />
        <Mentions draft={draft} />
      </View>
      <CommentBar inputRef={input} draft={draft} onSend={send} isBanned={isBanned} />
    </KeyboardAvoiding>
  )
}

const keyOf = ({ id }: CommentRecord) => String(id)

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  gone: { paddingBottom: '60@s', backgroundColor: Colors.white },
  list: { flex: 1 },
  content: { paddingBottom: '30@s' },
  withoutHeader: { paddingTop: '11@s' }, // with the comments' own 5 it is 16, as at the sides
  spinner: { flex: 0, marginVertical: '25@s' },
  tagging: { bottom: '2@s' },
})
