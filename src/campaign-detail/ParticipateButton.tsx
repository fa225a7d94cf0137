import { useState } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import { CustomButton, type CustomButtonProps } from '@/components/CustomButton'
import { Strings } from '@/core/Strings'
import { takePart } from '@/entries/participation'
import { requireSignIn } from '@/session/requireSignIn'

interface Props extends Pick<CustomButtonProps, 'buttonStyle' | 'textStyle'> {
  campaign: CampaignRecord
  /** Called first. If it returns true, it has opened the campaign's stories or rules instead. */
  showFirst?: (campaign: CampaignRecord) => boolean
}

/** "Participate": guests must sign in first; for other users the service is asked whether they may participate. */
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
