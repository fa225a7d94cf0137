import type { ListStyles } from './listStyles.types'

export const listStyles: ListStyles = {
  row: undefined,
  snapping: () => undefined,
  snappingItem: undefined,
  paging: () => ({ pagingEnabled: true }),
  page: undefined,
}
