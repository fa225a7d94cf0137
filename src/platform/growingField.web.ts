import { StyleSheet, type TextStyle } from 'react-native'

const styles = StyleSheet.create({ field: { fieldSizing: 'content' } as TextStyle })

export const growingField: TextStyle | undefined = styles.field
