import { Strings } from '@/core/Strings'
import type { PhotoResultRecord } from '@/entries/records'
import { Card } from './Card'
import { CreditsRow, QualityRow } from './EarnedRows'
import { LevelRow } from './LevelRow'
import { RankingRows } from './RankingRows'

export const ResultsCard = ({ photo }: { photo: PhotoResultRecord }) => (
  <Card title={Strings.label_your_results}>
    <QualityRow photo={photo} />
    <CreditsRow photo={photo} />
    {!photo.isCampaignInvisible && <RankingRows photo={photo} />}
    {photo.extra_data.reached_new_level !== undefined && <LevelRow photo={photo} />}
  </Card>
)
