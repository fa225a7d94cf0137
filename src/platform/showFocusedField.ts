import { type ScrollViewInstance, TextInput } from 'react-native'

const GAP = 20

/** Scrolls the focused field above the keyboard, with a gap below it. On iOS, the list needs `scrollToOverflowEnabled`. */
export function showFocusedField(list: ScrollViewInstance | null) {
  const field = TextInput.State.currentlyFocusedInput()
  if (!list || !field) return
  // React Native's calculation is for a list that begins at the top of the screen.
  const { top } = list.getBoundingClientRect()
  list.scrollResponderScrollNativeHandleToKeyboard(field, top + GAP, true)
}
