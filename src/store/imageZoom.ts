import { type ActionOf, ActionTypes } from './ActionTypes'
import type { AppAction } from './RootState'

export interface ImageZoomData {
  /** The picture's size in its list. */
  width: number
  height: number
  source: string
  /** Page position of the picture's top-left corner when the gesture began. */
  imageX: number
  imageY: number
  /** How far the gesture has moved since. */
  dx: number
  dy: number
  newScale: number
}

export interface ImageZoomState {
  show: boolean
  /** The fingers were lifted: the overlay moves the picture back to its place. */
  startAnimation: boolean
  data: ImageZoomData | null
}

export type ImageZoomAction =
  ActionOf<'SET_IMAGE_ZOOM', { data: ImageZoomData }> | ActionOf<'ANIMATION_HIDE_IMAGE_ZOOM' | 'HIDE_IMAGE_ZOOM'>

export const setImageZoom = (data: ImageZoomData): ImageZoomAction => ({ type: ActionTypes.SET_IMAGE_ZOOM, data })
export const animationHideImageZoom = (): ImageZoomAction => ({ type: ActionTypes.ANIMATION_HIDE_IMAGE_ZOOM })
export const hideImageZoom = (): ImageZoomAction => ({ type: ActionTypes.HIDE_IMAGE_ZOOM })

const initialState: ImageZoomState = { show: false, startAnimation: false, data: null }

export function imageZoom(state = initialState, action: AppAction): ImageZoomState {
  switch (action.type) {
    case ActionTypes.SET_IMAGE_ZOOM:
      return { show: true, startAnimation: false, data: action.data }
    case ActionTypes.ANIMATION_HIDE_IMAGE_ZOOM:
      return { ...state, startAnimation: true }
    case ActionTypes.HIDE_IMAGE_ZOOM:
      return { ...state, show: false }
    default:
      return state
  }
}
