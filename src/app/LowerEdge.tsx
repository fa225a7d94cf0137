import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { screen } from '@/platform/screen'
import { Colors } from '@/theme/Colors'
import { container, isOnBlack } from './sceneNavigator'

/** Continues a black page below the app's window, behind Android's navigation bar. */
export function LowerEdge() {
  const [isBlack, setIsBlack] = useState(false)
  useEffect(() => container.addListener('state', () => setIsBlack(isOnBlack())), [])
  return isBlack && <View style={styles.edge} />
}

const height = screen.navigationBarHeight

const styles = StyleSheet.create({
  edge: { position: 'absolute', left: 0, right: 0, bottom: -height, height, backgroundColor: Colors.totalBlack },
})
