import { PureComponent } from 'react'
import { View } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { SceneHeader } from '@/components/SceneHeader'
import type { SceneProps } from '@/navigation/SceneRoute'
import { CommonStyle } from '@/theme/CommonStyle'
import { CampaignFeedService } from '../CampaignFeedService'
import { campaignsOf } from '../campaignOf'
import type { CampaignCardProps } from '../cardProps'
import { openCampaign } from '../openCampaign'
import { CampaignPages } from './CampaignPages'

const openWizard = (card: CampaignCardProps) => openCampaign(card, { isWizard: true })

/** For administrators: the wizard's campaigns in one language. */
export class CampaignWizardList extends PureComponent<{ locale: string } & SceneProps> {
  private campaigns = new PagedItems(CampaignFeedService.buildWizardListPaginator(this.props.locale), {
    read: campaignsOf,
  })

  render() {
    return (
      <View style={CommonStyle.flexTotal}>
        <SceneHeader title={`Wizard ${this.props.locale}`} onBack={this.props.scene.leave} />
        <CampaignPages
          campaigns={this.campaigns}
          onPressCard={openWizard}
          gap={20}
          isPreview
          keepPlaceholders
          showsIndicator
        />
      </View>
    )
  }
}
