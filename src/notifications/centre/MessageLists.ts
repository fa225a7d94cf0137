import { consumeChange, whenChanged } from '@/navigation/changes'
import { appState } from '@/platform/appState'
import { loadChat, loadChatCategories, setPositionAndTabIndexChat } from '@/store/ActionCreators'
import type { ChatTab } from '@/store/chat'
import { store } from '@/store/store'
import { markRead } from '../markRead'
import { markChat } from '../pushChanges'

const chat = () => store.getState().chat

const wasAskedFor = (tab: ChatTab) => chat()[`loadingChatC_${tab}`] !== undefined

/** When the notification centre loads which of its lists. They are in the central store, with the tab that is shown. */
export class MessageLists {
  /** Of each tab the page asked for last. */
  private pages: Partial<Record<ChatTab, number>> = {}
  /** Only then may it load by itself: the service takes for read what it has listed. */
  private isInView = true

  begin = () => store.dispatch(loadChatCategories())

  /** Hears what is told of them, until the returned function is called. */
  listen = () => {
    let before = chat()
    const subscriptions = [
      whenChanged('chat', () => {
        if (this.isInView) this.refresh(chat().index)
      }),
      store.subscribe(() => {
        const { loadingCategories, errorCategories } = chat()
        const haveCome = before.loadingCategories && !loadingCategories && !errorCategories
        before = chat()
        if (haveCome) this.takeCategories()
      }),
    ]
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe()
    }
  }

  enter = () => {
    this.isInView = true
    const { index, errorCategories } = chat()
    markRead(index)
    if (errorCategories) this.begin()
    this.refresh(index)
  }

  leave = () => {
    this.isInView = false
  }

  changeTab = (tab: ChatTab) => {
    markRead(tab)
    store.dispatch(setPositionAndTabIndexChat(tab))
    if (wasAskedFor(tab)) this.refresh(tab)
    else this.request(tab)
  }

  reload = () => {
    if (chat().errorCategories) this.begin()
    this.load()
  }

  loadMore = () => {
    const { index, [`chatDataC_${index}` as const]: held, [`loadingChatC_${index}` as const]: isLoading } = chat()
    // Scrolling doesn't ask again for a page that has failed.
    if (held?.hasNextPage && !isLoading && held.nextPage !== this.pages[index]) this.load(held.nextPage)
  }

  /** They come again when there is news that no message has told. */
  private takeCategories() {
    const { chatCategories, index } = chat()
    for (const { category_id: category, unread_count } of chatCategories) if (unread_count > 0) markChat(category)
    if (this.isInView || !wasAskedFor(index)) this.load()
  }

  private load(page?: number) {
    const { index } = chat()
    this.request(index, page)
    // It may load by itself while nobody looks: what has just come is then still to be read.
    if (this.isInView && appState.current() !== 'background') markRead(index)
  }

  /** Reloads a tab that a message has marked since it was asked for, or asks again for its page that has failed. */
  private refresh(tab: ChatTab) {
    if (!wasAskedFor(tab)) return
    if (consumeChange(`chat/${tab}`)) this.request(tab)
    else if (chat()[`errorChatC_${tab}`]) this.request(tab, this.pages[tab])
  }

  /** The first page begins the tab's list anew. */
  private request(category: ChatTab, page = 1) {
    this.pages[category] = page
    consumeChange(`chat/${category}`)
    store.dispatch(loadChat(page > 1 ? { category, page } : { category }))
  }
}
