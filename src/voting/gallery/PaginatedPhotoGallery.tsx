import { Strings } from '@/core/Strings'
import { PaginatedPhotoItem } from './PaginatedPhotoItem'
import { VotingGallery, type VotingGalleryProps } from './VotingGallery'

const end = { glyph: 'foto_active', text: Strings.label_no_more_photos } as const
const always = () => true

/** A challenge's photos to vote for. Each vote moves on to the next photo. */
export const PaginatedPhotoGallery = (props: VotingGalleryProps) => (
  <VotingGallery
    {...props}
    Page={PaginatedPhotoItem}
    randomTitle={Strings.title_ranking_random}
    end={end}
    hasTop={false}
    movesOnAfterVote
    reportsSeen={always}
  />
)
