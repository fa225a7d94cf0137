import type { ReactElement } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import type { RefreshControlProps } from '@/platform/RefreshControl.types'
import { LoadFailed } from './LoadFailed'
import { RefreshControl } from './RefreshControl'

interface Props {
  onRetry: () => void
  /** The loaded screen's own. */
  refreshControl?: ReactElement<RefreshControlProps>
}

/** `LoadFailed` for a screen that can be pulled down when it is loaded: pulling this page also tries again. */
export const LoadFailedPage = ({ onRetry, refreshControl }: Props) => (
  <ScrollView
    contentContainerStyle={styles.content}
    refreshControl={refreshControl ?? <RefreshControl refreshing={false} onRefresh={onRetry} />}
  >
    <LoadFailed onRetry={onRetry} />
  </ScrollView>
)

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
