import { StyleSheet } from 'react-native'

export const SpinnerStyle = StyleSheet.create({
  containerStyle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
