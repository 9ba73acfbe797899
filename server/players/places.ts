import type { Context } from '../context'
import { careerOf, simulatedPlayers } from '../simulated/players'
import type { Player } from './players'

type Career = ReturnType<typeof careerOf>
/** What players are compared by: the name in the answers, what the game uploads, and the same of a simulated player. */
const rankings: readonly [key: string, uploaded: string, simulated: keyof Career][] = [
  ['grade_number', 'grade_number', 'gradeNumber'],
  ['questions_answered_correctly', 'questionsAnsweredCorrectly', 'correct'],
  ['beast_dex', 'beastDex', 'beastDex'],
  ['words_mastered', 'wordsMastered', 'wordsMastered'],
  ['login_streak', 'dailyLoginStreak', 'loginStreak'],
  ['longest_streak', 'longestStreak', 'longestStreak'],
  ['speech_level', 'speechLevel', 'speechLevel'],
]

export type Place = { key: string; value: number; rank: number; total: number }

/** The player's places among everybody in the course. Without a count there is no place. */
export async function placesOf({ store }: Pick<Context, 'store'>, player: Player, language: string, now: number): Promise<Place[]> {
  // What a game has uploaded is not to be trusted: anything but a number counts for nothing.
  const rows = await store.query<{ uploaded: string; own: number; ahead: number; total: number }>(
    `with counts as (
       select g.player, k.uploaded, case when jsonb_typeof(g.summary -> k.uploaded) = 'number' then (g.summary ->> k.uploaded)::float8 else 0 end as count
       from games g cross join unnest($1::text[]) as k(uploaded) where g.language = $2
     )
     select own.uploaded, own.count as own, count(*) filter (where others.count > own.count) as ahead, count(*) as total
     from counts own join counts others on others.uploaded = own.uploaded
     where own.player = $3 group by own.uploaded, own.count`,
    [rankings.map(([, uploaded]) => uploaded), language, player.key],
  )
  const careers = simulatedPlayers(language).map(simulated => careerOf(simulated, now))
  return rankings.flatMap(([key, uploaded, simulated]) => {
    const found = rows.find(row => row.uploaded === uploaded)
    if (!found?.own) return []
    const ahead = found.ahead + careers.filter(career => career[simulated] > found.own).length
    return [{ key, value: found.own, rank: 1 + ahead, total: found.total + careers.length }]
  })
}
