import { type ComponentType, memo, type Ref } from 'react'
import { FlatList, SectionList } from 'react-native'

interface Props {
  listType: string
  listRef?: Ref<never>
  /** Keys of `extraData` whose change redraws the screen, but not the list. */
  notRenderKeyNames?: string[]
  extraData?: unknown
  data?: unknown
  sections?: unknown
  /** All else is the list's own. */
  [listProp: string]: unknown
}

// biome-ignore lint/suspicious/noExplicitAny: the frame's type checks what callers pass
const lists: Record<string, ComponentType<any>> = { flatList: FlatList, sectionList: SectionList }

/** The keys whose values differ. */
function changedKeys(before: object, after: object) {
  return Object.keys({ ...before, ...after }).filter(
    (key) => before[key as keyof object] !== after[key as keyof object],
  )
}

function List({ listType, listRef, notRenderKeyNames: _, ...props }: Props) {
  const Drawn = lists[listType]
  return Drawn ? <Drawn {...props} ref={listRef} /> : null
}

/** A list that stays as it is while its screen flips a flag that only others show. */
export const RetractableHeaderList = memo(List, ({ extraData, notRenderKeyNames, data, sections }, next) => {
  if (!extraData || !notRenderKeyNames) return false
  // React may put the flag and rows that have just arrived into one update.
  if (data !== next.data || sections !== next.sections) return false
  const changed = changedKeys(extraData, next.extraData ?? {})
  return changed.length > 0 && changed.every((key) => notRenderKeyNames.includes(key))
})
