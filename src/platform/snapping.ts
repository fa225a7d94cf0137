import type { Snapping } from './snapping.types'

export const snapping: Snapping = { list: () => undefined, item: undefined }
