import { type CampaignCardProps, hasPendingEntry, isBeforeStart, isInPhases, reservedPlaceOf } from './cardProps'
import { DraftMask } from './masks/DraftMask'
import { PendingPhotoMask } from './masks/PendingPhotoMask'
import { SuspendedMask } from './masks/SuspendedMask'
import { TimerMask } from './masks/TimerMask'
import { TimerMaskChallenge } from './masks/TimerMaskChallenge'

/** Covers the picture with the first mask that applies, if any. */
export function CardMask({ card, isMedium }: { card: CampaignCardProps; isMedium?: boolean }) {
  const { campaign, lastPhotoInfo, availableAt, isChallenge, hidePendingButton } = card
  if (lastPhotoInfo && hasPendingEntry(card))
    return <PendingPhotoMask {...lastPhotoInfo} {...{ campaign, isMedium, isChallenge, hidePendingButton }} />
  if (card.isDraft) return <DraftMask />
  if (isBeforeStart(card))
    return <TimerMask key={availableAt} dueTime={availableAt} isChallenge={isChallenge} isMedium={isMedium} />
  if (campaign && isInPhases(card))
    return (
      <TimerMaskChallenge
        key={campaign.id}
        {...lastPhotoInfo}
        campaign={campaign}
        isMedium={isMedium}
        hidePendingButton={hidePendingButton}
        onEndParticipation={card.onEndParticipation}
        reloadCallback={card.reloadCallback}
        removePlaceholderFromDetail={card.removePlaceholderFromDetail}
        hideEmptyComponent={card.hideEmptyComponent}
      />
    )
  return card.status === 'paused' && !reservedPlaceOf(campaign) ? <SuspendedMask /> : null
}
