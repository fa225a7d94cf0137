import { type ComponentType, memo, useEffect, useRef, useState } from 'react'
import { Animated, FlatList, View } from 'react-native'
import { LoadFailed } from '@/components/LoadFailed'
import { Placeholder } from '@/components/Placeholder'
import { RefreshControl } from '@/components/RefreshControl'
import { StripMotion } from '@/components/StripMotion'
import { CATEGORY_CAMPAIGNS, CATEGORY_COMMUNICATIONS, CATEGORY_FOLLOWERS } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { useChange } from '@/core/useChange'
import { useOnMount } from '@/core/useOnMount'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { keyOfMessage } from '@/store/chat'
import { useAppState } from '@/store/useAppState'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { scale } from '@/theme/scale'
import { ChatStyle } from '@/theme/sheets/ChatStyle'
import { FilterHeight } from '@/theme/sizes'
import type { ChatMessage } from '../records'
import { CampaignMessage } from './CampaignMessage'
import { CommunicationMessage } from './CommunicationMessage'
import { FollowerMessage } from './FollowerMessage'
import { MessageLists } from './MessageLists'
import { MessagesPlaceholder, TabsPlaceholder } from './Skeletons'
import { Tabs } from './Tabs'

const kinds: Record<number, ComponentType<ChatMessage>> = {
  [CATEGORY_COMMUNICATIONS]: CommunicationMessage,
  [CATEGORY_CAMPAIGNS]: CampaignMessage,
  [CATEGORY_FOLLOWERS]: FollowerMessage,
}

const Message = memo(function Message({ item }: { item: ChatMessage }) {
  const Kind = kinds[item.category_id]
  return Kind ? <Kind {...item} /> : null
})

const renderMessage = ({ item }: { item: ChatMessage }) => <Message item={item} />
const Separator = () => <View style={ChatStyle.separator} />

const none: never[] = []
const empty = (
  <Placeholder
    iconName="chat-line"
    iconSize={scale(25)}
    text={Strings.label_no_messages}
    contentStyle={{ backgroundColor: Colors.white }}
  />
)

/** The notification centre: the user's notifications by category. */
export function Chat({ scene }: SceneProps) {
  const chat = useAppState((state) => state.chat)
  const { index, chatCategories, loadingCategories, errorCategories } = chat
  const isLoading = chat[`loadingChatC_${index}`]
  const hasFailed = errorCategories || chat[`errorChatC_${index}`]
  /** The first messages are requested after the categories. */
  const isWaiting = loadingCategories || (isLoading ?? !errorCategories)
  const messages = chat[`chatDataC_${index}`]?.data ?? none
  const [lists] = useState(() => new MessageLists())
  const [strip] = useState(() => new StripMotion())
  const list = useRef<FlatList<ChatMessage>>(null)

  useSceneEvent(scene, 'onEnter', lists.enter)
  useSceneEvent(scene, 'onExit', lists.leave)
  useEffect(lists.listen, [])
  useOnMount(lists.begin)
  useEffect(() => {
    scene.setParams({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0 }) })
  }, [scene])
  useChange(index, () => {
    strip.reset()
    if (!chatCategories.length) lists.changeTab(index) // otherwise `Tabs` calls it
  })

  return (
    <View style={ChatStyle.mainContainer}>
      <Animated.View style={[ChatStyle.headerContainer, { transform: [{ translateY: strip.translateY }] }]}>
        {chatCategories.length ? (
          <Tabs categories={chatCategories} index={index} onChange={lists.changeTab} />
        ) : (
          !errorCategories && <TabsPlaceholder />
        )}
      </Animated.View>
      <FlatList
        key={index}
        ref={list}
        testID="messages"
        data={messages}
        renderItem={renderMessage}
        keyExtractor={keyOfMessage}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          isWaiting ? <MessagesPlaceholder /> : hasFailed ? <LoadFailed onRetry={lists.reload} /> : empty
        }
        ListFooterComponent={isLoading && messages.length ? <Spinner style={ChatStyle.spinner} /> : undefined}
        contentContainerStyle={ChatStyle.contentFlatList}
        refreshControl={
          <RefreshControl refreshing={false} onRefresh={lists.reload} progressViewOffset={FilterHeight} />
        }
        onScroll={strip.follow}
        scrollEventThrottle={16}
        onEndReached={lists.loadMore}
        onEndReachedThreshold={1}
        initialNumToRender={10}
        maxToRenderPerBatch={5}
        windowSize={5}
        showsVerticalScrollIndicator={false}
      />
    </View>
  )
}
