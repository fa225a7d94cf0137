import type { InsightRecord, SocialScoreHelpRecord, SocialScoreRecord } from '../../src/social-score/records.ts'
import { requireFound, route } from '../routes.ts'
import { item, SERVICE } from '../world/pictures.ts'
import { insightsOf, isPeriod, networkOf, scoreOf } from '../world/social-score.ts'
import { localized } from '../world/texts.ts'

const scores = '/api/users-social-scores/scores'

route<SocialScoreRecord>('GET', `${scores}/:id`, ({ world, params }) =>
  scoreOf(requireFound(world.account(params.id), 'user')),
)

/** `part` is a network, for its score, or a period, for the insights. */
route<SocialScoreRecord | InsightRecord[]>('GET', `${scores}/:part/:id`, ({ world, params }) => {
  const { part = '', id } = params
  const account = requireFound(world.account(id), 'user')
  return isPeriod(part) ? insightsOf(account, part) : scoreOf(account, requireFound(networkOf(part), 'network'))
})

route<InsightRecord[]>('GET', `${scores}/:period/:filter/:id`, ({ world, params }) => {
  const { period = '', filter = '', id } = params
  const network = requireFound(networkOf(filter), 'network')
  return insightsOf(
    requireFound(world.account(id), 'user'),
    requireFound(isPeriod(period) ? period : null, 'period'),
    network,
  )
})

const pages: [title: string, page: string, look: Partial<SocialScoreHelpRecord>][] = [
  [
    localized('What is the Social Power?', 'Cos’è il Social Power?', '¿Qué es el Social Power?'),
    'social_power',
    { iconName: 'social-power', iconBackgroundColor: '#7B4BFF' },
  ],
  [
    localized('How do I link a network?', 'Come collego un social?', '¿Cómo conecto una red social?'),
    'linking',
    { iconName: 'link', iconBackgroundColor: '#1877F2' },
  ],
  [
    localized('Why has my score fallen?', 'Perché il mio punteggio è sceso?', '¿Por qué ha bajado mi puntuación?'),
    'trend',
    { iconName: 'statistics', iconColor: '#F42757' },
  ],
  [
    localized('What do I get for it?', 'Cosa ci guadagno?', '¿Qué gano con ello?'),
    'prizes',
    { imageUrl: item('gift'), iconBackgroundColor: '#E6E8F0' },
  ],
]

route<SocialScoreHelpRecord[]>('GET', '/api/settings/social-score-help', () =>
  pages.map(([title, page, look]) => ({ title, linkUrl: `${SERVICE}/en/how_it_works/${page}`, iconName: '', ...look })),
)
