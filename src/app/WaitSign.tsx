import { StyleSheet, View } from 'react-native'
import { GLOBAL_IS_WAITING, useGlobals } from '@/core/GlobalState'
import { LongWait } from './LongWait'

/** What `showWait` shows. The page below stays in use: whoever doesn't want to wait can leave. */
export const WaitSign = () =>
  useGlobals((get) => get(GLOBAL_IS_WAITING)) && (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <LongWait patience={200} />
    </View>
  )
