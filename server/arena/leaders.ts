/*
 * Gathers the rows from which titles are judged: the player's current places, the number of
 * Verbathlon finals, and a row for each arena title held. The arena titles are worked out anew on
 * each call from the first places of the finished seasons, so nothing about them is stored here.
 */
import type { LeaderRow } from '../../src/rules/rewards/titleCheck'
import { monthOf } from '../calendar/periods'
import { placesOf } from '../players/places'
import type { Player } from '../players/players'
import type { Store } from '../store/store'
import { finalsOf } from '../verbathlon/heats'
import { finishedSeasons } from './seasons'

/** The player's places in the rankings of the course. */
export async function leaderRows(store: Store, player: Player, language: string, now: number): Promise<LeaderRow[]> {
  const places = (await placesOf(store, player.key, language, now)).map(({ key, rank, value }) => ({
    key,
    rank,
    ...(key === 'bosses_total' && { bosses_total: value }),
  }))
  const topTens = await finalsOf(store, player, language)
  return [
    ...places,
    { key: 'verbathlon_top_tens', rank: 0, verbathlon_top_tens: topTens },
    ...(await championRows(store, player, language, now)),
  ]
}

/** Titles for the winners of the arena's past seasons. */
async function championRows(store: Store, { username }: Player, language: string, now: number): Promise<LeaderRow[]> {
  const winners = (await finishedSeasons(store, language, monthOf(now))).map(({ topTen }) => topTen[0])
  const winsOf = (name?: string) => winners.filter(winner => winner?.username === name).length
  const best = Math.max(...winners.map(winner => winner?.rating ?? 0))
  // Ties share a title: after winners A, B, A, B both hold `most_arena_wins`. The check for more
  // than 0 wins matters before any season has ended, when `every` on the empty list is true for
  // everybody.
  const holds = {
    last_arena_wins: winners[0]?.username === username,
    most_arena_wins: winsOf(username) > 0 && winners.every(winner => winsOf(winner?.username) <= winsOf(username)),
    highest_arena_rating: winners.some(winner => winner?.username === username && winner.rating === best),
  }
  // A title that isn't held gives no row at all.
  return Object.entries(holds).flatMap(([key, isHeld]) => (isHeld ? [{ key, rank: 1 }] : []))
}
