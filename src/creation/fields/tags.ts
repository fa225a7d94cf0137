import type { EditorTagItem } from '../records'

export const MAX_TAGS = 3

/** Removes the characters that a tag can't contain. */
const cleanTag = (text: string) => text.replace(/[^a-zA-Z0-9èéàòìù]/g, '').toLowerCase()

export const hasTag = (tags: EditorTagItem[], typed: string) => tags.some(({ text }) => text === cleanTag(typed))

/** Adds a tag, unless it already exists, there are enough tags, or the text has no allowed characters. */
export function withTag(tags: EditorTagItem[], typed: string): EditorTagItem[] {
  const text = cleanTag(typed)
  if (!text || tags.length >= MAX_TAGS || hasTag(tags, typed)) return tags
  return [...tags, { text, id: Math.max(-1, ...tags.map(({ id }) => id)) + 1 }]
}

/** Each word that ends with a space becomes a tag. The rest stays in the field. */
export function withTyped(tags: EditorTagItem[], text: string) {
  const words = text.split(/\s/)
  const rest = words.pop() ?? ''
  const all = words.reduce(withTag, tags)
  return { tags: all, tagsText: all.length < MAX_TAGS ? rest : '' }
}
