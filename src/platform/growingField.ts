import type { TextStyle } from 'react-native'

/** Makes a text field of several lines as high as its text. On phones it is so by itself. */
export const growingField: TextStyle | undefined = undefined
