import type { EditorTagItem } from '../records'

export const MAX_TAGS = 3

/** What remains of a typed text in a tag. */
const cleanTag = (text: string) => text.replace(/[^a-zA-Z0-9èéàòìù]/g, '').toLowerCase()

export const hasTag = (tags: EditorTagItem[], typed: string) => tags.some(({ text }) => text === cleanTag(typed))

/** Unchanged when the tag is there already, or nothing of the text may stand in one. */
export function withTag(tags: EditorTagItem[], typed: string): EditorTagItem[] {
  const text = cleanTag(typed)
  if (!text || tags.length >= MAX_TAGS || hasTag(tags, typed)) return tags
  return [...tags, { text, id: Math.max(-1, ...tags.map(({ id }) => id)) + 1 }]
}

/** A space ends a tag; what follows the last one is still being typed. */
export function withTyped(tags: EditorTagItem[], text: string) {
  const words = text.split(/\s/)
  const rest = words.pop() ?? ''
  const all = words.reduce(withTag, tags)
  return { tags: all, tagsText: all.length < MAX_TAGS ? rest : '' }
}
