import { useState } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import { CustomButton, type CustomButtonProps } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { takePart } from '@/entries/participation'
import { requireSignIn } from '@/session/requireSignIn'

interface Props extends Pick<CustomButtonProps, 'buttonStyle' | 'textStyle'> {
  campaign: CampaignRecord
  /** Shows what the campaign asks for instead, and answers whether it did. */
  showFirst?: (campaign: CampaignRecord) => boolean
}

/** "Participate": a guest signs in first, a member's right to take part is asked of the service. */
export function ParticipateButton({ campaign, showFirst, buttonStyle, textStyle }: Props) {
  const [isLoading, setLoading] = useState(false)
  const press = () =>
    requireSignIn(async () => {
      if (isLoading || showFirst?.(campaign)) return
      setLoading(true)
      try {
        await takePart(campaign)
      } finally {
        setLoading(false)
      }
    })
  return (
    <CustomButton
      type="primary"
      text={Strings.label_participate_campaign}
      textStyle={textStyle}
      buttonStyle={buttonStyle}
      loading={isLoading}
      onPress={press}
    />
  )
}
