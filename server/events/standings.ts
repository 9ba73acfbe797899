import { getEventKey } from '../../src/rankings/rankPositionHelpers'
import { arenaStandings } from '../arena/standings'
import { nameOf, type Period } from '../calendar/periods'
import { deedsIn } from '../simulated/deeds'
import { luckOf } from '../simulated/luck'
import { type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import type { Store } from '../store/store'

/** A row of an event's ranking. The score stands in the field that belongs to the event. */
type EventRow = { username: string; class?: string; [field: string]: unknown }
type Score = { username: string; class?: string; score: number; extra: number }
type Event = { language: string; kind: 'week' | 'month'; period: Period; type: string; now: number }

/** The fields of the score and of what stands beside it. */
function fieldsOf(kind: Event['kind'], type: string): [string, string?] {
  if (kind === 'week') return type === 'totalCorrect' ? ['correct', 'incorrect'] : ['points', 'first_place']
  const field = getEventKey(type) || 'points'
  return type === 'exams' || type === 'theLeague' ? [field, `${field}_first_place`] : [field]
}

function scoreOf(player: SimulatedPlayer, { type, period, now }: Event): Score {
  const { username, className, skill, language } = player
  const score = deedsIn(player, type, period, now)
  const luck = luckOf('extra', type, username, language, period.id)
  const extra = type === 'totalCorrect' ? score * (0.1 + 0.3 * luck) : (score / 15) * skill * luck
  return { username, class: className, score, extra: Math.floor(extra) }
}

/** Everybody who has scored in an event, the first place first. */
export async function eventStandings(store: Store, event: Event): Promise<EventRow[]> {
  const { language, kind, period, type, now } = event
  if (type === 'evenArena') {
    const standings = await arenaStandings(store, { language, arena: 'even', season: period, now })
    return standings.map(({ username, class: className, rating, wins, losses }) => ({
      ...{ username, class: className, e_rating: rating, e_wins: wins, e_losses: losses },
    }))
  }
  const scores = await store.query<Score>(
    `select p.username, coalesce(k.name, c.class) as class, s.score, s.extra
     from event_scores s join players p on p.key = s.player
     left join class_members c on c.player = s.player and c.language = s.language
     left join classes k on k.key = c.class
     where s.language = $1 and s.period = $2 and s.type = $3 and s.score > 0 order by s.score desc, s.updated`,
    [language, nameOf(kind, period), type],
  )
  const company = simulatedPlayers(language).map(player => scoreOf(player, event))
  const [scoreField, extraField] = fieldsOf(kind, type)
  return [...scores, ...company.filter(({ score }) => score > 0)]
    .sort((one, other) => other.score - one.score)
    .map(({ username, class: className, score, extra }) => ({
      username,
      class: className ?? undefined,
      [scoreField]: score,
      ...(extraField && { [extraField]: extra }),
    }))
}

export const placeIn = (rows: readonly { username: string }[], username: string): number =>
  rows.findIndex(row => row.username.toLowerCase() === username.toLowerCase()) + 1
