import { Component, type ComponentType, type Ref } from 'react'
import { FlatList, SectionList } from 'react-native'

interface Props {
  listType: string
  listRef?: Ref<never>
  /** Keys of `extraData` whose change redraws the screen, but not the list. */
  notRenderKeyNames?: string[]
  extraData?: unknown
  /** All else is the list's own. */
  [listProp: string]: unknown
}

// biome-ignore lint/suspicious/noExplicitAny: the frame's type checks what callers pass
const lists: Record<string, ComponentType<any>> = { flatList: FlatList, sectionList: SectionList }

const valueUnder = (extraData: unknown, key: string) => (extraData as Record<string, unknown> | null | undefined)?.[key]

/** A list that stays as it is while its screen flips a flag that only others show. */
export class RetractableHeaderList extends Component<Props> {
  // Whatever else comes in the same update is not drawn either: a screen sets such a flag in an update of its own.
  shouldComponentUpdate(next: Props) {
    const { extraData, notRenderKeyNames } = this.props
    if (!extraData || !notRenderKeyNames) return true
    return notRenderKeyNames.every((key) => valueUnder(extraData, key) === valueUnder(next.extraData, key))
  }

  render() {
    const { listType, listRef, notRenderKeyNames: _, ...props } = this.props
    const List = lists[listType]
    return List ? <List {...props} ref={listRef} /> : null
  }
}
