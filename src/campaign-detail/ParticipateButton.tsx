import { PureComponent } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import { CustomButton, type CustomButtonProps } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { takePart } from '@/entries/participation'
import { forMembers } from '@/session/forMembers'

interface Props extends Pick<CustomButtonProps, 'buttonStyle' | 'textStyle'> {
  campaign: CampaignRecord
  /** Shows what the campaign asks for instead, and answers whether it did. */
  showFirst?: (campaign: CampaignRecord) => boolean
}

/** "Participate": a guest signs in first, a member's right to take part is asked of the service. */
export class ParticipateButton extends PureComponent<Props, { loading: boolean }> {
  state = { loading: false }

  private press = () =>
    forMembers(async () => {
      const { campaign, showFirst } = this.props
      if (this.state.loading || showFirst?.(campaign)) return
      this.setState({ loading: true })
      try {
        await takePart(campaign)
      } finally {
        this.setState({ loading: false })
      }
    })

  render() {
    const { buttonStyle, textStyle } = this.props
    return (
      <CustomButton
        type="primary"
        text={Strings.label_participate_campaign}
        textStyle={textStyle}
        buttonStyle={buttonStyle}
        loading={this.state.loading}
        onPress={this.press}
      />
    )
  }
}
