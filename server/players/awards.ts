import type { League } from '../../src/rules/contests/tournamentRecords'
import { noteWinners } from '../events/champions'
import { countForEvents } from '../events/scores'
import { isKnown, type Sender } from '../known'
import { pauseFor } from '../limits'
import { awardsIn } from '../simulated/deeds'
import { findSimulated } from '../simulated/players'
import type { Store } from '../store/store'
import { leaguesOf } from '../tournaments/fields'

/** What players collect over the years. It stands among the counts, but no game uploads it. */
const awards = [
  ...['likes', 'exam_wins', 'league_wins', 'weekly_event_wins', 'monthly_event_wins', 'cw_wins', 'cw_losses'],
  ...['gold_medals', 'silver_medals', 'bronze_medals'],
] as const
type Award = (typeof awards)[number]
type Awards = { [award in Award]?: number } & { tourny_league?: League }

const nothing: Awards = { likes: 0, exam_wins: 0, league_wins: 0, weekly_event_wins: 0, monthly_event_wins: 0 }

/** Simulated players have no counts. */
export async function addAward(store: Store, player: string, language: string, award: Award): Promise<void> {
  await store.query(
    `insert into counts select key, $2, $3, 1 from players where key = $1
     on conflict (player, language, key) do update set count = counts.count + 1`,
    [player, language, award],
  )
}

/** A like for something that the player has written, wherever it stands. Says whether it counts: those of newcomers do only for a while. */
export async function countLike(store: Store, player: string, language: string, liker: Sender, now: number): Promise<boolean> {
  if (!isKnown(liker) && (await pauseFor(store, 'likes of newcomers', player, now)) > 0) return false
  await countForEvents(store, { player, language, type: 'likes', amount: 1 }, now)
  await addAward(store, player, language, 'likes')
  return true
}

/** What each of these players has won in a course. */
export async function awardsOf(
  store: Store,
  language: string,
  players: readonly string[],
  now: number,
): Promise<(player: string) => Awards> {
  await noteWinners(store, language, now)
  const rows = await store.query<{ player: string; awards: Awards }>(
    `select player, jsonb_object_agg(key, count) as awards from counts
     where player = any($1) and language = $2 and key = any($3) group by player`,
    [players, language, awards],
  )
  const won = new Map(rows.map(row => [row.player, row.awards]))
  const leagueOf = await leaguesOf(store, language, players)
  return player => {
    const simulated = findSimulated(player, language)
    const own = simulated ? awardsIn(simulated, now) : { ...nothing, ...won.get(player) }
    return { ...own, tourny_league: leagueOf(player) }
  }
}
