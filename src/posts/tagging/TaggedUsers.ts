interface TaggedUser {
  id: number
  /** "@" and the user's name, as in the text. */
  name: string
}

const MENTION_AT_END = /@([A-Za-z0-9.]+)$/

/** The name, or its beginning, after an "@" at the end of the text; null if the text ends with something else. */
export const mentionAtEnd = (text: string) => MENTION_AT_END.exec(text)?.[1] ?? null

/** Returns whether the text contains the whole name: "@anna" doesn't mention "@ann". */
const isMentioned = (name: string, text: string) =>
  text
    .split(name)
    .slice(1)
    .some((rest) => !/^\.?[A-Za-z0-9]/.test(rest))

/** The users mentioned in a text while it is being written. */
export class TaggedUsers {
  private users: TaggedUser[] = []

  /** Returns the text with the mention at its end completed to this user's name. */
  complete(text: string, name: string, id: number) {
    const typed = mentionAtEnd(text)
    if (typed === null) return text
    if (!this.users.some((user) => user.id === id)) this.users.push({ id, name: `@${name}` })
    return `${text.slice(0, -typed.length)}${name} `
  }

  /** Returns the beginning of a new text that answers this user. */
  answer(name: string, id: number) {
    this.users = [{ id, name: `@${name}` }]
    return `@${name} `
  }

  /** The users whose mentions are still in the text. */
  private usersIn = (text: string) => this.users.filter(({ name }) => isMentioned(name, text))

  idsIn = (text: string) => this.usersIn(text).map(({ id }) => id)

  /** The `taggedUsers` to send with the text. */
  jsonFor = (text: string) => JSON.stringify(this.usersIn(text))
}
