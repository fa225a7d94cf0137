import { type ComponentType, createRef, memo, PureComponent } from 'react'
import { Animated, FlatList, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { Placeholder } from '@/components/Placeholder'
import { RefreshControl } from '@/components/RefreshControl'
import { StripMotion } from '@/components/StripMotion'
import type { TabValue } from '@/components/TabView'
import { CATEGORY_CAMPAIGNS, CATEGORY_COMMUNICATIONS, CATEGORY_FOLLOWERS } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { takeChange, whenChanged } from '@/navigation/changes'
import type { SceneProps } from '@/navigation/SceneRoute'
import { appState } from '@/platform/appState'
import { loadChat, loadChatCategories, setPositionAndTabIndexChat } from '@/store/ActionCreators'
import { type ChatTab, keyOfMessage } from '@/store/chat'
import { connect } from '@/store/connect'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { scale } from '@/theme/scale'
import { ChatStyle } from '@/theme/sheets/ChatStyle'
import { FilterHeight } from '@/theme/sizes'
import { markRead } from '../markRead'
import { markChat } from '../pushActions'
import { readChatMessage } from '../readMessage'
import type { ChatMessage } from '../records'
import { CampaignMessage } from './CampaignMessage'
import { CommunicationMessage } from './CommunicationMessage'
import { FollowerMessage } from './FollowerMessage'
import { MessagesToCome, TabsToCome } from './Skeletons'
import { Tabs } from './Tabs'

const kinds: Record<number, ComponentType<ChatMessage>> = {
  [CATEGORY_COMMUNICATIONS]: CommunicationMessage,
  [CATEGORY_CAMPAIGNS]: CampaignMessage,
  [CATEGORY_FOLLOWERS]: FollowerMessage,
}

const items = new WeakMap<ChatMessage, ChatMessage>()

/** Read once, however often the row comes into view: a request that was answered stays so. */
function itemOf(message: ChatMessage) {
  const item = items.get(message) ?? readChatMessage(message)
  items.set(message, item)
  return item
}

const Message = memo(function Message({ message }: { message: ChatMessage }) {
  const item = itemOf(message)
  const Kind = kinds[item.category_id]
  return Kind ? <Kind {...item} /> : null
})

const renderMessage = ({ item }: { item: ChatMessage }) => <Message message={item} />
const Separator = () => <View style={ChatStyle.separator} />

const bound = connect(({ chat }) => ({ chat }), { loadChat, loadChatCategories, setPositionAndTabIndexChat })

type Props = ConnectedProps<typeof bound> & SceneProps

const none: never[] = []
const empty = (
  <Placeholder
    iconName="chat-line"
    iconSize={scale(25)}
    text={Strings.label_no_messages}
    contentStyle={{ backgroundColor: Colors.white }}
  />
)

/** What has happened around the user, by category. */
class NotificationCentre extends PureComponent<Props> {
  private list = createRef<FlatList<ChatMessage>>()
  /** Of each tab the page asked for last. */
  private pages: Partial<Record<ChatTab, number>> = {}
  private strip = new StripMotion()
  /** Only then may it load by itself: the service takes for read what it has listed. */
  private isInView = true
  private unfollow?: () => void

  componentDidMount() {
    const { scene } = this.props
    scene.setParams({ scrollToTop: this.scrollToTop })
    scene.onEnter(this.enter)
    scene.onExit(() => {
      this.isInView = false
    })
    this.unfollow = whenChanged('chat', () => {
      if (this.isInView) this.refresh(store.getState().chat.index)
    })
    this.props.loadChatCategories()
  }

  componentDidUpdate({ chat: before }: Props) {
    const { chat } = this.props
    if (before.loadingCategories && !chat.loadingCategories && !chat.errorCategories) this.takeCategories()
    if (before.index !== chat.index) {
      this.strip.reset()
      if (!chat.chatCategories.length) this.changeTab(chat.index) // else the strip tells
    }
  }

  componentWillUnmount() {
    this.unfollow?.()
  }

  /** They come again when there is news that no message has told. */
  private takeCategories() {
    const { chat } = this.props
    for (const { category_id: category, unread_count } of chat.chatCategories) if (unread_count > 0) markChat(category)
    if (this.isInView || !this.wasAskedFor(chat.index)) this.load()
  }

  private enter = () => {
    this.isInView = true
    const { index } = store.getState().chat // a tap on a message may just have set it
    markRead(index)
    this.refresh(index)
  }

  private scrollToTop = () => this.list.current?.scrollToOffset({ offset: 0 })

  /** The first page begins the tab's list anew. */
  private request(category: ChatTab, page = 1) {
    this.pages[category] = page
    takeChange(`chat/${category}`)
    this.props.loadChat(page > 1 ? { category, page } : { category })
  }

  private load(page?: number) {
    const { index } = this.props.chat
    this.request(index, page)
    // It may load by itself while nobody looks: what has just come is then still to be read.
    if (this.isInView && appState.current() !== 'background') markRead(index)
  }

  private reload = () => {
    if (this.props.chat.errorCategories) this.props.loadChatCategories()
    this.load()
  }

  private loadMore = () => {
    const { chat } = this.props
    const held = chat[`chatDataC_${chat.index}`]
    // A page that has failed is not asked for again before the list begins anew.
    if (held?.hasNextPage && held.nextPage !== this.pages[chat.index]) this.load(held.nextPage)
  }

  private wasAskedFor = (tab: ChatTab) => this.props.chat[`loadingChatC_${tab}`] !== undefined

  /** Reloads a tab that a message has marked since it was asked for. */
  private refresh(tab: ChatTab) {
    if (this.wasAskedFor(tab) && takeChange(`chat/${tab}`)) this.request(tab)
  }

  private changeTab = (value: TabValue) => {
    const { chat } = this.props
    const tab = value as ChatTab
    markRead(tab)
    this.props.setPositionAndTabIndexChat(tab)
    if (chat[`chatDataC_${tab}`] || chat[`loadingChatC_${tab}`]) this.refresh(tab)
    else this.request(tab)
  }

  render() {
    const { chat } = this.props
    const { index, chatCategories } = chat
    const isLoading = chat[`loadingChatC_${index}`]
    const messages = chat[`chatDataC_${index}`]?.data ?? none
    return (
      <View style={ChatStyle.mainContainer}>
        <Animated.View style={[ChatStyle.headerContainer, { transform: [{ translateY: this.strip.translateY }] }]}>
          {chatCategories.length ? (
            <Tabs categories={chatCategories} index={index} onChange={this.changeTab} />
          ) : (
            <TabsToCome />
          )}
        </Animated.View>
        <FlatList
          key={index}
          ref={this.list}
          testID="messages"
          data={messages}
          renderItem={renderMessage}
          keyExtractor={keyOfMessage}
          ItemSeparatorComponent={Separator}
          ListEmptyComponent={isLoading === false ? empty : <MessagesToCome />}
          ListFooterComponent={isLoading && messages.length ? <Spinner style={ChatStyle.spinner} /> : undefined}
          contentContainerStyle={ChatStyle.contentFlatList}
          refreshControl={
            <RefreshControl refreshing={false} onRefresh={this.reload} progressViewOffset={FilterHeight} />
          }
          onScroll={this.strip.follow}
          scrollEventThrottle={16}
          onEndReached={this.loadMore}
          onEndReachedThreshold={1}
          initialNumToRender={10}
          maxToRenderPerBatch={5}
          windowSize={5}
          showsVerticalScrollIndicator={false}
        />
      </View>
    )
  }
}

export const Chat = bound(NotificationCentre)
