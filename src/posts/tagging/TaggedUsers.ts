interface TaggedUser {
  id: number
  /** As it stands in the text: "@" and the user's name. */
  name: string
}

const MENTION_AT_END = /@([A-Za-z0-9.]+)$/

/** The name, as far as it is written, of the mention with which the text ends; null when it ends otherwise. */
export const mentionAtEnd = (text: string) => MENTION_AT_END.exec(text)?.[1] ?? null

/** Whom a text mentions while it is being written. */
export class TaggedUsers {
  private users: TaggedUser[] = []

  /** The text with the mention at its end completed to this user's. */
  complete(text: string, name: string, id: number) {
    const typed = mentionAtEnd(text)
    if (typed === null) return text
    if (!this.users.some((user) => user.id === id)) this.users.push({ id, name: `@${name}` })
    return `${text.slice(0, -typed.length)}${name} `
  }

  /** The beginning of a new text, an answer to this user. */
  answer(name: string, id: number) {
    this.users = [{ id, name: `@${name}` }]
    return `@${name} `
  }

  /** The users whose mentions still stand in the text. */
  private usersIn = (text: string) => this.users.filter(({ name }) => text.includes(name))

  idsIn = (text: string) => this.usersIn(text).map(({ id }) => id)

  /** As it is sent beside the text. */
  jsonFor = (text: string) => JSON.stringify(this.usersIn(text))
}
