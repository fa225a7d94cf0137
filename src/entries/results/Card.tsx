import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { FontStyle } from '@/theme/FontStyle'
import { CampaignApprovedStyle as looks } from '@/theme/sheets/CampaignApprovedStyle'

/** A section of the results with its title. */
export const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={looks.card}>
    <Text accessibilityRole="header" style={[FontStyle.text_medium_19_l24, looks.textWhite]}>
      {title}
    </Text>
    {children}
  </View>
)
