import type { LeaderRow } from '../../src/quests/titleCheck'
import { monthOf } from '../calendar/periods'
import type { Context } from '../context'
import { placesOf } from '../players/places'
import type { Player } from '../players/players'
import { finishedSeasons } from './standings'

/** The player's places in the rankings of the course. */
export async function leaderRows(context: Context, player: Player, language: string, now: number): Promise<LeaderRow[]> {
  const places = (await placesOf(context, player, language, now)).map(({ key, rank }) => ({ key, rank }))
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
