import { StyleSheet, View } from 'react-native'
import { GLOBAL_IS_WAITING, useGlobals } from '@/core/GlobalState'
import { LongWait } from './LongWait'

/** The spinner of `showWait`. The page below still reacts, so the user can leave instead of waiting. */
export const WaitSign = () =>
  useGlobals((get) => get(GLOBAL_IS_WAITING)) && (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <LongWait delay={200} />
    </View>
  )
