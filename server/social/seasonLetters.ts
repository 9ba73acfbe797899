/*
 * Pays the winners of finished seasons, weeks and months in one language. For each kind of contest
 * `seasonsOwed` compares the last finished number with the rows of `rewarded_seasons`, the kind's
 * own function works out the letters, and `writeLetters` records the season and sends them in one
 * transaction. Those rows, named by kind, language and number, are what keeps a season from being
 * paid twice.
 */
import { STILL_COUNTS } from '../../src/rules/clock'
import { WON_BOSSES_PRIZE, WON_SEASON_PRIZE } from '../../src/rules/contests/clanWars'
import { getPosition } from '../../src/rules/contests/places'
import { finishedSeason, seasonRewards } from '../arena/seasons'
import { monthOf, week, weekOf } from '../calendar/periods'
import { seasonNumber } from '../calendar/season'
import { bossClans } from '../clans/bosses'
import { findClan, leaderOf, roles } from '../clans/clans'
import { cycle, SEASON } from '../clans/cycle'
import { firstSeason, seasonAt, seasonTable, standingIn } from '../clans/seasons'
import { findPlayer } from '../players/players'
import type { Settings } from '../settings'
import type { Store } from '../store/store'
import { turnOnce } from '../store/turns'
import { missedInClasses, missedInMonth, missedInWeek } from './missedPrizes'
import { type Letter, sendRewards } from './rewardLetters'

type Place = { store: Store; settings: Settings }

const clanTitles: Readonly<Record<number, string>> = {
  [roles.leader]: 'clan_season_winner_leader',
  [roles.admin]: 'clan_season_winner_admin',
  [roles.member]: 'clan_season_winner',
}

/** `winner`: a clan's key, where its victories are counted. */
type Result = { letters: Letter[]; winner?: string }
/**
 * `last` is the newest number that may be paid and `first` the oldest, or 1 where it is left out.
 * Numbers below `first` are passed over without a record.
 */
type Kind = { name: string; last: number; first?: number; resultOf: (season: number) => Promise<Result> }

/** Writes to the winners of every season that is over, however long nobody has played. Each has its letters once. */
export async function writeSeasonLetters(place: Place, language: string, now: number): Promise<void> {
  const { store, settings } = place
  // The kinds differ in how long they wait. In week 30 the events and classes of week 28 are the
  // newest to be paid, because prizes of week 29 can still be collected by playing.
  const kinds: Kind[] = [
    { name: 'arena', last: seasonNumber(monthOf(now)) - 1, resultOf: season => arenaLetters(store, language, season) },
    // The last attacks may still be on their way.
    { name: 'bosses', last: weekOf(now - STILL_COUNTS).id - 1, resultOf: id => bossLetters(store, language, id) },
    {
      name: 'clans',
      last: seasonAt(now, settings) - 1,
      first: firstSeason(settings),
      resultOf: id => clanLetters(place, language, id, now),
    },
    // Whoever plays in the week or the month after collects there.
    { name: 'week', last: weekOf(now).id - 2, resultOf: async id => ({ letters: await missedInWeek(store, language, id, now) }) },
    { name: 'month', last: monthOf(now).id - 2, resultOf: async id => ({ letters: await missedInMonth(store, language, id, now) }) },
    { name: 'classes', last: weekOf(now).id - 2, resultOf: async id => ({ letters: await missedInClasses(store, language, id) }) },
  ]
  // The kinds take their turns one after another, and so do the seasons within a kind. `resultOf`
  // is awaited before `writeLetters` begins, so its transaction isn't held open while the
  // standings are read.
  for (const { name, last, first = 1, resultOf } of kinds) {
    await turnOnce(store, `${name} letters ${language}`, String(last), async () => {
      for (const season of await seasonsOwed(store, `${name} ${language}`, last))
        if (season >= first) await writeLetters(store, `${name} ${language} ${season}`, await resultOf(season), now)
    })
  }
}

/** All since the first one that was paid: some may have passed while nobody was there. */
async function seasonsOwed(store: Store, kind: string, last: number): Promise<number[]> {
  // The pattern is anchored at both ends, so only names of exactly this kind and language with a
  // number behind them count. The names that `writeLetters` gets must keep this form, or paid
  // seasons would look unpaid.
  const rows = await store.query<{ season: number }>(
    `select substring(name from '\\d+$')::integer as season from rewarded_seasons where name ~ ('^' || $1 || ' \\d+$')`,
    [kind],
  )
  const paid = new Set(rows.map(({ season }) => season))
  // With 3 and 5 paid and 6 as the last, the range is 3 to 6 and leaves 4 and 6. With nothing paid
  // yet the range is `last` alone, so a new language isn't paid for its whole past.
  const first = Math.min(last, ...paid)
  return Array.from({ length: last - first + 1 }, (_, place) => first + place).filter(season => !paid.has(season))
}

const writeLetters = (store: Store, season: string, { letters, winner }: Result, now: number): Promise<void> =>
  store.tx(async inner => {
    // When the name is already there, the insert returns no row and no letters go out. When the
    // sending fails, the record is undone with it and the season stays owed. A season without
    // letters is recorded too, so it isn't worked out again.
    const isFirst = await inner.query('insert into rewarded_seasons (name, winner) values ($1, $2) on conflict do nothing returning name', [
      season,
      winner,
    ])
    if (isFirst.length > 0) await sendRewards(inner, letters, now)
  })

async function arenaLetters(store: Store, language: string, season: number): Promise<Result> {
  const { topTen, date_ending } = await finishedSeason(store, language, season)
  const letters: Letter[] = []
  for (const { username, rank = 0 } of topTen) {
    const player = await findPlayer(store, username)
    const amount = seasonRewards[getPosition(rank)]
    // The standings know only usernames. A player created after the season's end can't have taken
    // part and merely bears the name, so no prize goes there.
    if (!player || !amount || player.created > date_ending) continue
    const message = `The arena's season ${season} is over. Congratulations on place ${rank}!`
    letters.push({ to: { language, key: player.key, username }, reward: { message, amount } })
  }
  return { letters }
}

async function clanLetters(place: Place, language: string, season: number, now: number): Promise<Result> {
  const table = await seasonTable(place, language, season, now)
  // The higher rating wins, and the wins decide between equal ratings: 1500 with 12 wins comes
  // before 1500 with 10. An empty table leaves `best` undefined, and no letters follow.
  const [best] = [...table.clans.values()].sort((one, other) => other.rating - one.rating || other.wins - one.wins)
  const clan = best && (await findClan(place.store, language, best.key))
  // Another clan may have the winner's name by now.
  if (clan && standingIn(table, clan).wins < best.wins) return { letters: [] }
  const leader = clan && leaderOf(clan)
  // The season ends where the first cycle of the next one starts. Whoever joined at that moment or
  // later gets nothing.
  const { start: end } = cycle((season + 1) * SEASON, place.settings)
  // Without a clan the list is empty, so `clan!` is reached only when there is one. The title for
  // leaders goes to the player whom `leaderOf` names, whatever role is stored there.
  const letters = (clan?.members ?? [])
    .filter(({ simulated, joined }) => !simulated && joined < end)
    .map(({ key, username, role }) => ({
      to: { language, key, username },
      reward: {
        message: `${clan!.name} has won the season of the clan wars!`,
        amount: WON_SEASON_PRIZE,
        win_type: clanTitles[key === leader?.key ? roles.leader : role],
      },
    }))
  return { letters }
}

async function bossLetters(store: Store, language: string, id: number): Promise<Result> {
  const { end } = week(id)
  // The first clan in the list counts as the winner, so this relies on the order in which
  // `bossClans` returns them.
  const [best] = await bossClans(store, language, week(id), end)
  const members = (best && (await findClan(store, language, best.key)))?.members ?? []
  // These members need not have fought themselves. If the clan can't be found any more the list is
  // empty, and the winners come from the results of the week alone.
  const here = members.filter(({ simulated, joined }) => !simulated && joined < end)
  // Who has left since has won it all the same.
  const left = await store.query<{ key: string; username: string }>(
    `select distinct key, username from clan_boss_results join players on key = player
     where language = $1 and week = $2 and clan = $3 and counts and key <> all($4)`,
    [language, id, best?.key ?? null, here.map(({ key }) => key)],
  )
  // The query leaves out the keys in `here`, so nobody gets two letters. Without a best clan it
  // compares with null and finds no one, so this message, which would then lack a name, reaches
  // nobody.
  const reward = { message: `${best?.clan} has won the week of the clan bosses!`, amount: WON_BOSSES_PRIZE, win_type: 'clan_bosses_winner' }
  const letters = [...here, ...left].map(({ key, username }) => ({ to: { language, key, username }, reward }))
  // Of the kinds here only this one hands on a winner, which `writeLetters` stores beside the
  // season's name.
  return { letters, winner: best?.key }
}
