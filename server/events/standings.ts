/*
 * Ranks everybody in a weekly or monthly event, stored players and simulated ones together. The
 * stored scores are described as a ladder, the simulated ones are computed anew as its company,
 * and the functions of the ladder module merge both into rows, a single place or a number of
 * players. The type evenArena takes another way in all three exported functions: it has no scores
 * here and is answered from the arena's standings.
 */
import { getEventKey } from '../../src/rules/contests/events'
import { arenaStandings, countInArena, foughtPlace } from '../arena/standings'
import { nameOf, type Period } from '../calendar/periods'
import { type Company, countPlayers, findPlace, type Ladder, readLadder, type Viewer } from '../ladder'
import { deedsIn, ratingIn } from '../simulated/deeds'
import { luckOf } from '../simulated/luck'
import { type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import type { Store } from '../store/store'

/** A row of an event's ranking. The score stands in the field that belongs to the event. */
type EventRow = { username: string; class?: string; rank?: number; [field: string]: unknown }
/**
 * What a ladder row carries: score, rating and updated can decide the order, extra is only shown.
 */
type Score = { score: number; extra: number; rating: number; updated: number }
type Event = { language: string; kind: 'week' | 'month'; period: Period; type: string; now: number }

/** The fields of the score and of what stands beside it. */
function fieldsOf(kind: Event['kind'], type: string): [string, string?] {
  // For a month of correctCup this gives just m_questions_answered_correctly; exams and theLeague
  // add a second field, the same name with _first_place behind it.
  if (kind === 'week') return type === 'totalCorrect' ? ['correct', 'incorrect'] : ['points', 'first_place']
  const field = getEventKey(type) || 'points'
  return type === 'exams' || type === 'theLeague' ? [field, `${field}_first_place`] : [field]
}

function scoreOf(player: SimulatedPlayer, { type, period, now }: Event) {
  const { key, username, className, skill, language } = player
  const score = deedsIn(player, type, period, now)
  const luck = luckOf('extra', type, username, language, period.id)
  // With luck 0.5, a totalCorrect score of 1000 gets 1000 * (0.1 + 0.15) = 250 wrong answers. For
  // other types, a score of 300 with skill 0.8 gives 20 * 0.8 * 0.5 = 8.
  const extra = type === 'totalCorrect' ? score * (0.1 + 0.3 * luck) : (score / 15) * skill * luck
  const { rating } = ratingIn(player, 'global', period, now)
  return { key, username, class: className, score, extra: Math.floor(extra), rating, updated: 0 }
}

/**
 * Each key of the order is an SQL expression, and its function must give the same value for a row
 * in memory. Negated values let everything sort upwards. In a month the rating has to stand
 * between score and time.
 */
const ladderOf = ({ language, kind, period, type }: Event): Ladder<Score> => ({
  language,
  rows: 'event_scores where language = $1 and period = $2 and type = $3 and score > 0',
  values: [language, nameOf(kind, period), type],
  columns: 'score, extra, rating, updated',
  order: {
    '(-score)': ({ score }) => -score,
    ...(kind === 'month' && { '(-rating)': ({ rating }) => -rating }),
    updated: ({ updated }) => updated,
  },
})
const companyIn = (event: Event): Company<Score> => ({
  players: simulatedPlayers(event.language).flatMap(player => {
    const scored = scoreOf(player, event)
    // Stored rows need a score above 0 too, so nobody is ranked for merely existing.
    return scored.score > 0 ? [scored] : []
  }),
  // Must agree with the order of the ladder. At 500 each, a week puts neither ahead; a month
  // prefers the higher rating.
  isAhead: (one, other) => one.score > other.score || (event.kind === 'month' && one.score === other.score && one.rating > other.rating),
})

/** The week's event in the arena is ranked by the arena's own ratings. */
const arenaOf = ({ language, period, now }: Event) => ({ language, arena: 'even', season: period, now }) as const

/** Everybody who has scored in an event, the first place first: as much of it as the viewer sees. */
export async function eventStandings(store: Store, event: Event, viewer?: Viewer): Promise<EventRow[]> {
  if (event.type === 'evenArena') {
    const standings = await arenaStandings(store, arenaOf(event), viewer)
    return standings.map(({ username, class: className, rank, rating, wins, losses }) => ({
      username,
      class: className,
      rank,
      e_rating: rating,
      e_wins: wins,
      e_losses: losses,
    }))
  }
  const [scoreField, extraField] = fieldsOf(event.kind, event.type)
  const standings = await readLadder(store, ladderOf(event), companyIn(event), viewer)
  return standings.map(({ username, class: className, rank, score, extra }) => ({
    username,
    class: className,
    rank,
    [scoreField]: score,
    ...(extraField && { [extraField]: extra }),
  }))
}

/** A player's place in an event, or 0. */
export async function eventPlace(store: Store, event: Event, player: string): Promise<number> {
  if (event.type === 'evenArena') return foughtPlace(store, arenaOf(event), player)
  // Whoever isn't found in the ladder gets 0, which is no place.
  return (await findPlace(store, ladderOf(event), companyIn(event), player))?.rank ?? 0
}

export const countInEvent = (store: Store, event: Event): Promise<number> =>
  event.type === 'evenArena' ? countInArena(store, arenaOf(event)) : countPlayers(store, ladderOf(event), companyIn(event))
