import { WON_BOSSES_PRIZE, WON_SEASON_PRIZE } from '../../src/rules/contests/clanWars'
import { getPosition } from '../../src/rules/contests/places'
import { finishedSeason, seasonRewards } from '../arena/seasons'
import { monthOf, week, weekOf } from '../calendar/periods'
import { seasonNumber } from '../calendar/season'
import { bossClans } from '../clans/bosses'
import { findClan, leaderOf, roles } from '../clans/clans'
import { firstSeason, seasonAt, seasonTable, standingIn } from '../clans/seasons'
import { turnWars } from '../clans/turning'
import { findPlayer } from '../players/players'
import type { Settings } from '../settings'
import type { Store } from '../store/store'
import { type Receiver, sendReward } from './rewardLetters'

type Place = { store: Store; settings: Settings }
type Letter = { to: Receiver; reward: Parameters<typeof sendReward>[2] }

const clanTitles: Readonly<Record<number, string>> = {
  [roles.leader]: 'clan_season_winner_leader',
  [roles.admin]: 'clan_season_winner_admin',
  [roles.member]: 'clan_season_winner',
}

/** Writes to the winners of the seasons that have ended. It happens once, when somebody of the course next looks for letters. */
export async function writeSeasonLetters(place: Place, language: string, now: number): Promise<void> {
  const arena = seasonNumber(monthOf(now)) - 1
  await once(place.store, `arena ${language} ${arena}`, () => arenaLetters(place.store, language, arena), now)
  const bosses = weekOf(now).id - 1
  await once(place.store, `bosses ${language} ${bosses}`, () => bossLetters(place.store, language, bosses), now)
  const clans = seasonAt(now, place.settings) - 1
  if (clans >= firstSeason(place.settings))
    await once(place.store, `clans ${language} ${clans}`, () => clanLetters(place, language, clans, now), now)
}

const written = new WeakMap<Store, Set<string>>()

async function once(store: Store, name: string, lettersOf: () => Promise<Letter[]>, now: number): Promise<void> {
  const known = written.get(store) ?? new Set()
  written.set(store, known)
  if (known.has(name)) return
  const letters = await lettersOf()
  await store.tx(async inner => {
    const isFirst = await inner.query('insert into rewarded_seasons values ($1) on conflict do nothing returning name', [name])
    if (isFirst.length > 0) for (const { to, reward } of letters) await sendReward(inner, to, reward, now)
  })
  known.add(name)
}

async function arenaLetters(store: Store, language: string, season: number): Promise<Letter[]> {
  const { topTen, date_ending } = await finishedSeason(store, language, season)
  const letters: Letter[] = []
  for (const { username, rank = 0 } of topTen) {
    const player = await findPlayer(store, username)
    const amount = seasonRewards[getPosition(rank)]
    if (!player || !amount || player.created > date_ending) continue
    const message = `The arena's season ${season} is over. Congratulations on place ${rank}!`
    letters.push({ to: { language, key: player.key, username }, reward: { message, amount } })
  }
  return letters
}

async function clanLetters(place: Place, language: string, season: number, now: number): Promise<Letter[]> {
  await turnWars(place, language, now)
  const table = await seasonTable(place, language, season, now)
  const [best] = [...table.clans.values()].sort((one, other) => other.rating - one.rating || other.wins - one.wins)
  const clan = best && (await findClan(place.store, language, best.key))
  // Another clan may have the winner's name by now.
  if (clan && standingIn(table, clan).wins < best.wins) return []
  const leader = clan && leaderOf(clan)
  return (clan?.members ?? [])
    .filter(({ simulated }) => !simulated)
    .map(({ key, username, role }) => ({
      to: { language, key, username },
      reward: {
        message: `${clan!.name} has won the season of the clan wars!`,
        amount: WON_SEASON_PRIZE,
        win_type: clanTitles[key === leader?.key ? roles.leader : role],
      },
    }))
}

async function bossLetters(store: Store, language: string, id: number): Promise<Letter[]> {
  const { end } = week(id)
  const [best] = await bossClans(store, language, week(id), end)
  const members = (best && (await findClan(store, language, best.key)))?.members ?? []
  const reward = { message: `${best?.clan} has won the week of the clan bosses!`, amount: WON_BOSSES_PRIZE, win_type: 'clan_bosses_winner' }
  return members
    .filter(({ simulated, joined }) => !simulated && joined < end)
    .map(({ key, username }) => ({ to: { language, key, username }, reward }))
}
