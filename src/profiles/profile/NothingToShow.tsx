import type { PagedItems } from '@/api/PagedItems'
import nothing from '@/assets/Zurozudoderuv.webp'
import { Placeholder } from '@/components/Placeholder'
import { GLOBAL_SESSION, useGlobals } from '@/core/GlobalState'
import { useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import type { CampaignsFilter, ProfileTab } from './listsOf'

interface Props {
  tab: ProfileTab
  campaignsFilter: CampaignsFilter
  /** The tab's list. */
  items: Pick<PagedItems<unknown>, 'state' | 'subscribe'>
  /** The name of the profile's user; absent for the user's own profile. */
  name?: string
  /** The viewer isn't allowed to see the entries, even if there are any. */
  isPrivate: boolean
}

const own = {
  photos: Strings.placeholder_no_photo,
  videos: Strings.placeholder_no_video,
  published: Strings.placeholder_no_user_campaign,
  drafts: Strings.placeholder_no_user_campaign_draft,
}

/** Shown in a profile's tab instead of an empty or private list. */
export function NothingToShow({ tab, campaignsFilter, items, name, isPrivate }: Props) {
  const { items: listed } = useStateOf(items)
  const canCreate = useGlobals((get) => get(GLOBAL_SESSION))?.canCreateCampaigns
  if (isPrivate && listed?.length !== 0) {
    return (
      <Placeholder
        iconName="campaign-wallet"
        iconSize={scale(35)}
        text={Strings.formatString(Strings.placeholder_hidden_campaigns, name ?? '')}
        contentStyle={styles.block}
      />
    )
  }

  const isCampaigns = tab === 'campaigns'
  const others = isCampaigns
    ? Strings.placeholder_no_user_campaign_other_profile
    : Strings.placeholder_no_photo_other_profile
  const [buttonText, open] = isCampaigns
    ? [Strings.placeholder_no_user_campaign_button, () => Router.push('campaignCreationStart')]
    : [Strings.placeholder_no_campaign, () => Router.jump('campaignsList')]
  return (
    <Placeholder
      imageSource={nothing}
      imageSize={scale(80)}
      text={name === undefined ? own[isCampaigns ? campaignsFilter : tab] : Strings.formatString(others, name)}
      hasButton={name === undefined && (!isCampaigns || (campaignsFilter === 'published' && canCreate))}
      buttonText={buttonText}
      buttonCallback={open}
      contentStyle={styles.block}
      buttonStyle={styles.button}
    />
  )
}

const styles = ScaledSheet.create({
  block: { justifyContent: 'flex-start', paddingVertical: '40@s', backgroundColor: Colors.white },
  button: { borderWidth: 1, borderColor: Colors.blue },
})
