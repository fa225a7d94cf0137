import { RefreshControl as PlatformControl } from '@/platform/RefreshControl'
import type { RefreshControlProps } from '@/platform/RefreshControl.types'
import { Colors } from '@/theme/Colors'

const colors = [Colors.accentGradientStart, Colors.accentGradientEnd, Colors.orange]

/** Pull to refresh, for every list of the app: `refreshControl={<RefreshControl refreshing={…} onRefresh={…} />}`. */
export const RefreshControl = (props: RefreshControlProps) => <PlatformControl colors={colors} {...props} />
