import { monthOf, type Period, weekOf } from '../calendar/periods'
import { keepRating } from '../events/scores'
import { ratingIn } from '../simulated/deeds'
import { findSimulated } from '../simulated/players'
import type { Store } from '../store/store'
import { turnOnce } from '../store/turns'

export type Arena = 'global' | 'even' | 'class'
export const FIRST_RATING = 1200

/** The even arena is a week's event; the others have a season each month. */
export const seasonOf = (arena: Arena, now: number): Period => (arena === 'even' ? weekOf(now) : monthOf(now))

export async function joinArena(store: Store, player: string, language: string, arena: Arena, now: number): Promise<void> {
  await store.query('insert into arena_members values ($1, $2, $3, $4) on conflict do nothing', [player, language, arena, now])
  await store.query('insert into arena_ratings values ($1, $2, $3, $4, $5) on conflict do nothing', [
    ...[player, language, arena, seasonOf(arena, now).id, FIRST_RATING],
  ])
}

/** So many at once: nobody else waits for all who play. */
const PORTION = 2000

/** Everybody who had joined an arena begins its new season with the first rating. */
export async function openSeason(store: Store, language: string, arena: Arena, season: Period, now: number): Promise<void> {
  if (season.end <= now) return
  await turnOnce(store, `arena ${language} ${arena}`, String(season.id), async () => {
    let last: string | null = ''
    while (last !== null) {
      const [portion]: { last: string | null }[] = await store.query(
        `with portion as (
           select player from arena_members where language = $1 and arena = $2 and player > $5 order by player limit ${PORTION}
         ), added as (insert into arena_ratings select player, $1, $2, $3, $4 from portion on conflict do nothing)
         select max(player) as last from portion`,
        [language, arena, season.id, FIRST_RATING, last],
      )
      last = portion!.last
    }
  })
}

/** The rating of a player, real or simulated, in the running season. */
async function ratingOf(store: Store, player: string, language: string, arena: Arena, now: number): Promise<number> {
  const season = seasonOf(arena, now)
  const simulated = findSimulated(player, language)
  if (simulated) return ratingIn(simulated, arena, season, now).rating
  const [row] = await store.query<{ rating: number }>(
    'select rating from arena_ratings where language = $1 and arena = $2 and season = $3 and player = $4',
    [language, arena, season.id, player],
  )
  return row?.rating ?? FIRST_RATING
}

/** What a new battle tells of each side. */
export async function standingOf(store: Store, player: string, language: string, arena: Arena, now: number) {
  const [row] = await store.query<{ mmr: number }>('select mmr from arena_players where player = $1 and language = $2', [player, language])
  const rating = await ratingOf(store, player, language, arena, now)
  return { rating, mmr: row?.mmr ?? (await ratingOf(store, player, language, 'global', now)) }
}

/** The most that one battle can move: for a win against somebody far ahead. */
const HIGHEST_STAKE = 32

/** `counting`: the players whose place it may change, both unless it is said. The members of a class are among themselves. */
type Settled = { language: string; arena: Arena; winner: string; loser: string; counting?: readonly string[]; now: number }

/** Moves the ratings after a battle, more for a surprise than for what was to be expected. Gives the points that both sides move by. */
export async function settle(
  store: Store,
  { language, arena, winner, loser, counting = [winner, loser], now }: Settled,
): Promise<{ w_points: number; l_points: number }> {
  const [high, low] = [await ratingOf(store, winner, language, arena, now), await ratingOf(store, loser, language, arena, now)]
  const points = Math.max(1, Math.round(HIGHEST_STAKE / (1 + 10 ** ((high - low) / 400))))
  const season = seasonOf(arena, now).id
  const isMoved = (player: string) => arena === 'class' || counting.includes(player)
  const sides = [
    { player: winner, moves: points, won: 1 },
    { player: loser, moves: -points, won: 0 },
  ].filter(({ player }) => isMoved(player))
  // Always in the same order, or two battles between the same players could wait for each other.
  for (const { player, moves, won } of sides.sort((one, other) => (one.player < other.player ? -1 : 1))) {
    // Of the two sides only real players have a row.
    await store.query(
      `insert into arena_ratings select key, $2, $3, $4, $5, $6, 1 - $6 from players where key = $1
       on conflict (language, arena, season, player) do update set rating = arena_ratings.rating + $7,
         wins = arena_ratings.wins + excluded.wins, losses = arena_ratings.losses + excluded.losses`,
      [player, language, arena, season, FIRST_RATING + moves, won, moves],
    )
    if (arena !== 'global') continue
    await keepRating(store, player, language, now)
    await store.query('update arena_players set mmr = greatest(0, mmr + $3) where player = $1 and language = $2', [player, language, moves])
  }
  return { w_points: isMoved(winner) ? points : 0, l_points: isMoved(loser) ? points : 0 }
}
