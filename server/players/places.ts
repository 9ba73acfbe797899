/*
 * Keeps one count per player, course and key, and turns the counts into ranks among real and
 * simulated players together. Numbers from the device enter through keepCounts. placesOf takes the
 * player's positive counts and adds up, for each, who is ahead in the table and among the
 * simulated careers; rankings ties a key in the table to the field of a career.
 */
import { noteWinners } from '../events/champions'
import { countBetter, countPlayers, type Ladder } from '../ladder'
import { awardsIn } from '../simulated/deeds'
import { careerOf, simulatedPlayers } from '../simulated/players'
import { keepAWhile } from '../store/cache'
import type { Store } from '../store/store'

type Career = ReturnType<typeof careerOf>
/** What players are compared by: the name in the answers, what the game uploads, and the same of a simulated player. */
const uploads: readonly [key: string, uploaded: string, simulated: keyof Career][] = [
  ['grade_number', 'grade_number', 'gradeNumber'],
  ['questions_answered_correctly', 'questionsAnsweredCorrectly', 'correct'],
  ['beast_dex', 'beastDex', 'beastDex'],
  ['words_mastered', 'wordsMastered', 'wordsMastered'],
  ['login_streak', 'dailyLoginStreak', 'loginStreak'],
  ['longest_streak', 'longestStreak', 'longestStreak'],
  ['speech_level', 'speechLevel', 'speechLevel'],
]
/** The rest is counted here. */
const awards = ['likes', 'weekly_event_wins', 'monthly_event_wins', 'exam_wins', 'league_wins', 'bosses_total', 'cw_wins'] as const
const rankings = [...uploads.map(([key, , simulated]) => [key, simulated] as const), ...awards.map(key => [key, key] as const)]

/** Notes what a game has uploaded. That is not to be trusted: anything but a number counts for nothing. */
export async function keepCounts(store: Store, player: string, language: string, uploaded: Record<string, unknown>): Promise<void> {
  // A field that is absent, NaN or infinite yields no row, so an earlier count stays as it was
  // instead of falling to zero.
  const counts = uploads.flatMap(([key, field]) => {
    const count = uploaded[field]
    return typeof count === 'number' && Number.isFinite(count) ? [{ key, count }] : []
  })
  // The where clause spares a write when nothing changed, but a lower count does replace a higher
  // one. One insert may not update the same row twice, so a key must occur only once in uploads.
  await store.query(
    `insert into counts select $1, $2, sent.key, sent.count from unnest($3::text[], $4::float8[]) as sent (key, count)
     on conflict (player, language, key) do update set count = excluded.count where counts.count <> excluded.count`,
    [player, language, counts.map(({ key }) => key), counts.map(({ count }) => count)],
  )
}

type Place = { key: string; value: number; rank: number; total: number }

const ladderOf = (language: string, key: string): Ladder<{ count: number }> => ({
  language,
  rows: 'counts where language = $1 and key = $2',
  values: [language, key],
  columns: 'count',
  order: { '(-count)': ({ count }) => -count },
})

/** A player's places among everybody in the course. Without a count there is no place. */
export async function placesOf(store: Store, player: string, language: string, now: number): Promise<Place[]> {
  await noteWinners(store, language, now)
  const rows = await store.query<{ key: string; count: number }>(
    'select key, count from counts where player = $1 and language = $2 and count > 0',
    [player, language],
  )
  // The careers don't depend on who asks, so the cache key holds the course and no player.
  const careers = await keepAWhile(store, `careers ${language}`, now, async () =>
    simulatedPlayers(language).map(simulated => ({ ...careerOf(simulated, now), ...awardsIn(simulated, now) })),
  )
  const places = rankings.map(async ([key, simulated]) => {
    const found = rows.find(row => row.key === key)
    if (!found) return []
    const ladder = ladderOf(language, key)
    // Among the careers only a greater count is ahead, so equals share a rank: with 2 players
    // ahead and careers of 80, 50 and 20 against a count of 50, the rank is 1 + 2 + 1 = 4.
    const ahead = (await countBetter(store, ladder, found)) + careers.filter(career => career[simulated] > found.count).length
    return [{ key, value: found.count, rank: 1 + ahead, total: careers.length + (await countPlayers(store, ladder, { players: [] })) }]
  })
  return (await Promise.all(places)).flat()
}
