import { consumeChange, whenChanged } from '@/navigation/changes'
import { appState } from '@/platform/appState'
import { loadChat, loadChatCategories, setPositionAndTabIndexChat } from '@/store/ActionCreators'
import type { ChatTab } from '@/store/chat'
import type { Thunk } from '@/store/RootState'
import { store } from '@/store/store'
import { markRead } from '../markRead'
import { markChat } from '../pushChanges'

const chat = () => store.getState().chat

const wasRequested = (tab: ChatTab) => chat()[`loadingChatC_${tab}`] !== undefined

/** Loads the notification centre's lists. The lists and the selected tab are in the store. */
export class MessageLists {
  /** The last requested page of each tab. */
  private pages: Partial<Record<ChatTab, number>> = {}
  /** Lists load by themselves only while in view: the service marks messages as read when it sends them. */
  private isInView = true
  private underWay: Promise<unknown> = Promise.resolve()

  begin = () => this.send(loadChatCategories())

  /** Reloads the lists when they change. Returns a function that ends this. */
  listen = () => {
    let before = chat()
    const subscriptions = [
      whenChanged('chat', () => {
        if (this.isInView) this.refresh(chat().index)
      }),
      store.subscribe(() => {
        const { loadingCategories, errorCategories } = chat()
        const haveLoaded = before.loadingCategories && !loadingCategories && !errorCategories
        before = chat()
        if (haveLoaded) this.applyCategories()
      }),
      appState.subscribe((state) => {
        if (state === 'active') this.comeBack()
      }),
    ]
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe()
    }
  }

  enter = () => {
    this.isInView = true
    const { index } = chat()
    markRead(index)
    this.refresh(index)
    this.retry()
  }

  leave = () => {
    this.isInView = false
  }

  changeTab = (tab: ChatTab) => {
    markRead(tab)
    store.dispatch(setPositionAndTabIndexChat(tab))
    if (wasRequested(tab)) this.refresh(tab)
    else this.request(tab)
  }

  reload = () => {
    if (chat().errorCategories) this.begin()
    this.load()
  }

  loadMore = () => {
    const { index, [`chatDataC_${index}` as const]: loaded, [`loadingChatC_${index}` as const]: isLoading } = chat()
    // Scrolling doesn't request a failed page again.
    if (loaded?.hasNextPage && !isLoading && loaded.nextPage !== this.pages[index]) this.load(loaded.nextPage)
  }

  /** Marks all categories with unread messages as changed: the push messages for some of them may have been lost. */
  private applyCategories() {
    const { chatCategories, index } = chat()
    for (const { category_id: category, unread_count } of chatCategories) if (unread_count > 0) markChat(category)
    if (this.isInView || !wasRequested(index)) this.load()
  }

  /** The phone may have broken off requests in the background: these fail only after the return. */
  private async comeBack() {
    const { underWay } = this
    this.retry()
    await underWay
    this.retry()
  }

  /** Requests again what has failed. */
  private retry() {
    if (!this.isInView) return
    const { index, errorCategories, [`errorChatC_${index}` as const]: hasFailed } = chat()
    if (errorCategories) this.begin()
    if (hasFailed) this.request(index, this.pages[index])
  }

  private load(page?: number) {
    const { index } = chat()
    this.request(index, page)
    // If the user can't see the new messages, the tab keeps its red dot.
    if (this.isInView && appState.current() !== 'background') markRead(index)
  }

  /** Reloads a tab that a push message has marked since its last request, or requests its failed page again. */
  private refresh(tab: ChatTab) {
    if (!wasRequested(tab)) return
    if (consumeChange(`chat/${tab}`)) this.request(tab)
    else if (chat()[`errorChatC_${tab}`]) this.request(tab, this.pages[tab])
  }

  /** The first page replaces the tab's list. */
  private request(category: ChatTab, page = 1) {
    this.pages[category] = page
    consumeChange(`chat/${category}`)
    this.send(loadChat(page > 1 ? { category, page } : { category }))
  }

  private send(request: Thunk<Promise<void>>) {
    this.underWay = Promise.all([this.underWay, store.dispatch(request)])
  }
}
