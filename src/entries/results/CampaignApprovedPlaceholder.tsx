import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { CampaignApprovedPlaceholderStyle as looks } from '@/theme/sheets/CampaignApprovedPlaceholderStyle'

export const CampaignApprovedPlaceholder = () => (
  <>
    <PlaceholderAnimated style={looks.textTitlePlaceholder} />
    <PlaceholderAnimated style={looks.imagePlaceholder} />
    <PlaceholderAnimated style={looks.textDescPlaceholder} />
    <PlaceholderAnimated style={looks.cardPlaceholder} />
    <PlaceholderAnimated style={looks.cardPlaceholder} />
  </>
)
