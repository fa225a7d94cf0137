import type { TextStyle } from 'react-native'

/** Makes a multiline text field as high as its text. Phones do that by default. */
export const growingField: TextStyle | undefined = undefined
