import { type ComponentType, memo, type Ref } from 'react'
import { FlatList, SectionList } from 'react-native'

interface Props {
  listType: string
  listRef?: Ref<never>
  /** Keys of `extraData`. The list doesn't rerender if only these change. */
  notRenderKeyNames?: string[]
  extraData?: unknown
  data?: unknown
  sections?: unknown
  /** All other props go to the list. */
  [listProp: string]: unknown
}

// biome-ignore lint/suspicious/noExplicitAny: `RetractableHeaderScrollable` checks the types
const lists: Record<string, ComponentType<any>> = { flatList: FlatList, sectionList: SectionList }

function changedKeys(before: object, after: object) {
  return Object.keys({ ...before, ...after }).filter(
    (key) => before[key as keyof object] !== after[key as keyof object],
  )
}

function List({ listType, listRef, notRenderKeyNames: _, ...props }: Props) {
  const ListComponent = lists[listType]
  return ListComponent ? <ListComponent {...props} ref={listRef} /> : null
}

/** A list that doesn't rerender when its screen only changes a flag that the list doesn't use. */
export const RetractableHeaderList = memo(List, ({ extraData, notRenderKeyNames, data, sections }, next) => {
  if (!extraData || !notRenderKeyNames) return false
  // React may render the flag's change and new rows together.
  if (data !== next.data || sections !== next.sections) return false
  const changed = changedKeys(extraData, next.extraData ?? {})
  return changed.length > 0 && changed.every((key) => notRenderKeyNames.includes(key))
})
