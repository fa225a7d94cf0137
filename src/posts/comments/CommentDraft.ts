import { isLoggedInUser } from '@/core/GlobalState'
import { Model } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { keyboard } from '@/platform/keyboard'
import type { CommentRecord } from '../records'
import { TaggedUsers } from '../tagging/TaggedUsers'
import type { CommentThread } from './CommentThread'

/** What the viewer is about to add to a thread. */
export class CommentDraft extends Model<{ text: string; isSending: boolean }> {
  state = { text: '', isSending: false }
  readonly taggedUsers = new TaggedUsers()

  constructor(private readonly thread: CommentThread) {
    super()
  }

  write = (text: string) => this.set({ text })

  /** Nobody mentions themselves. */
  answer({ user: { name, id } }: CommentRecord) {
    if (!isLoggedInUser(id)) this.write(this.taggedUsers.answer(name, id))
  }

  /** Answers whether the comment was taken. A refused one stays, and so does what was typed meanwhile. */
  async send() {
    const { text, isSending } = this.state
    if (!text || isSending) return false
    keyboard.dismiss()
    this.set({ isSending: true })
    try {
      await this.thread.send(text, this.taggedUsers.jsonFor(text))
    } catch (failure) {
      this.set({ isSending: false })
      showFailure(failure, Strings.message_general_error)
      return false
    }
    this.set({ text: this.state.text === text ? '' : this.state.text, isSending: false })
    return true
  }
}
