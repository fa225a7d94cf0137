import { View } from 'react-native'
import { DashboardStyle } from '@/theme/sheets/DashboardStyle'

/** The gap below each photo card. */
export const FeedSeparator = () => <View style={DashboardStyle.separator} />
