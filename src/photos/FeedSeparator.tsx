import { View } from 'react-native'
import { DashboardStyle } from '@/theme/sheets/DashboardStyle'

/** Below each card. */
export const FeedSeparator = () => <View style={DashboardStyle.separator} />
