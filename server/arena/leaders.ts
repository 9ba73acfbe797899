import type { LeaderRow } from '../../src/quests/titleCheck'
import { monthOf } from '../calendar/periods'
import type { Context } from '../context'
import type { Player } from '../players/players'
import { careerOf, simulatedPlayers } from '../simulated/players'
import { finishedSeasons } from './standings'

type Career = ReturnType<typeof careerOf>
/** The rankings whose first place holds a title: what the game uploads, and the same of a simulated player. */
const rankings: readonly [title: string, uploaded: string, simulated: keyof Career][] = [
  ['grade_number', 'grade_number', 'gradeNumber'],
  ['questions_answered_correctly', 'questionsAnsweredCorrectly', 'correct'],
  ['beast_dex', 'beastDex', 'beastDex'],
  ['words_mastered', 'wordsMastered', 'wordsMastered'],
  ['login_streak', 'dailyLoginStreak', 'loginStreak'],
  ['longest_streak', 'longestStreak', 'longestStreak'],
  ['speech_level', 'speechLevel', 'speechLevel'],
]

/** The player's places in the rankings of the course. */
export async function leaderRows(context: Context, player: Player, language: string, now: number): Promise<LeaderRow[]> {
  // What a game has uploaded is not to be trusted: anything but a number counts for nothing.
  const ahead = await context.store.query<{ uploaded: string; own: number; ahead: number }>(
    `with counts as (
       select g.player, k.uploaded, case when jsonb_typeof(g.summary -> k.uploaded) = 'number' then (g.summary ->> k.uploaded)::float8 else 0 end as count
       from games g cross join unnest($1::text[]) as k(uploaded) where g.language = $2
     )
     select own.uploaded, own.count as own, count(others.player) as ahead
     from counts own left join counts others on others.uploaded = own.uploaded and others.count > own.count
     where own.player = $3 group by own.uploaded, own.count`,
    [rankings.map(([, uploaded]) => uploaded), language, player.key],
  )
  const careers = simulatedPlayers(language).map(simulated => careerOf(simulated, now))
  const places = rankings.flatMap(([key, uploaded, simulated]) => {
    const found = ahead.find(row => row.uploaded === uploaded)
    if (!found?.own) return []
    return [{ key, rank: 1 + found.ahead + careers.filter(career => career[simulated] > found.own).length }]
  })
  return [...places, ...(await championRows(context, player, language, now))]
}

/** Titles for the winners of the arena's past seasons. */
async function championRows(context: Context, { username }: Player, language: string, now: number): Promise<LeaderRow[]> {
  const winners = (await finishedSeasons(context, language, monthOf(now))).map(({ topTen }) => topTen[0])
  const winsOf = (name?: string) => winners.filter(winner => winner?.username === name).length
  const best = Math.max(...winners.map(winner => winner?.rating ?? 0))
  const holds = {
    last_arena_wins: winners[0]?.username === username,
    most_arena_wins: winsOf(username) > 0 && winners.every(winner => winsOf(winner?.username) <= winsOf(username)),
    highest_arena_rating: winners.some(winner => winner?.username === username && winner.rating === best),
  }
  return Object.entries(holds).flatMap(([key, isHeld]) => (isHeld ? [{ key, rank: 1 }] : []))
}
