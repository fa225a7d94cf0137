import { View } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { SceneHeader } from '@/components/SceneHeader'
import { useInstance } from '@/core/Model'
import type { SceneProps } from '@/navigation/SceneRoute'
import { CommonStyle } from '@/theme/CommonStyle'
import { CampaignFeedService } from '../CampaignFeedService'
import { campaignsOf } from '../campaignOf'
import type { CampaignCardProps } from '../cardProps'
import { openCampaign } from '../openCampaign'
import { CampaignPages } from './CampaignPages'

const openWizard = (card: CampaignCardProps) => openCampaign(card, { isWizard: true })

/** For administrators: the wizard's campaigns in one language. */
export function CampaignWizardList({ locale, scene }: { locale: string } & SceneProps) {
  const campaigns = useInstance(
    () => new PagedItems(CampaignFeedService.buildWizardListPaginator(locale), { read: campaignsOf }),
  )
  return (
    <View style={CommonStyle.flexTotal}>
      <SceneHeader title={`Wizard ${locale}`} onBack={scene.leave} />
      <CampaignPages
        campaigns={campaigns}
        onPressCard={openWizard}
        gap={20}
        isPreview
        keepPlaceholders
        showsIndicator
      />
    </View>
  )
}
