import { PureComponent } from 'react'
import { StyleSheet, View } from 'react-native'
import { statusBar } from '@/platform/statusBar'
import { PaddingFromTop } from '@/theme/sizes'

/** Keeps the system's status bar clear; screens that want dark signs on it ask for them later. */
export class CustomStatusBar extends PureComponent {
  componentDidMount() {
    statusBar.setStyle('light')
  }

  render() {
    return <View pointerEvents="none" style={styles.strip} />
  }
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, left: 0, right: 0, height: PaddingFromTop, zIndex: 9999 },
})
