import { DAY } from '../../src/rules/clock'
import {
  BOSS_MEMBERS,
  type BossCategory,
  type BossesClanRow,
  type BossesMemberRow,
  type BossesWeekRecord,
  type BossRecord,
  bossCategories,
} from '../../src/rules/contests/clanRecords'
import { drawBosses } from '../calendar/bosses'
import { dayOf, type Period, week, weekOf } from '../calendar/periods'
import { bossResult } from '../simulated/clans'
import type { SimulatedPlayer } from '../simulated/players'
import type { Store } from '../store/store'
import type { Clan } from './clans'
import { companyOf, type ListedClan, listClans } from './lists'

const weakest = { attack: 650, life: 18_000 }
/** In every other week all beasts are worth the same, and more than most: so are the bosses. */
const EVEN = 4

/** A week's seven bosses, the strongest on Sunday. */
function bossesOf({ id }: Period): BossRecord[] {
  const kinds = drawBosses('boss', id)
  const times = isEven(id) ? EVEN : 1
  return bossCategories.map((_, day) => ({
    img: kinds[day]!,
    attack: Math.round(weakest.attack * (1 + 0.06 * day) * times),
    life: Math.round(weakest.life * (1 + 0.08 * day) * times),
  }))
}
const isEven = (id: number) => id % 2 === 0

export const weekRecord = (period: Period, now: number): BossesWeekRecord => ({
  phase: Math.min(6, Math.floor((now - period.start) / DAY)),
  timestamp: period.start,
  next_day: dayOf(now).end,
  even_beasts: isEven(period.id),
  bosses: JSON.stringify(bossesOf(period)),
})

/** The week that the game names by its start. Nobody asks for more than the running and the last one. */
export function weekNamed(timestamp: unknown, now: number): Period | undefined {
  const running = weekOf(now)
  return [running, week(running.id - 1)].find(({ start }) => start === Number(timestamp))
}

type Results = { [Category in BossCategory]?: number }

/** What a clan's real members have taken from a week's bosses, by their keys. */
async function readResults(store: Store, language: string, clan: string, { id }: Period): Promise<Map<string, Results>> {
  const rows = await store.query<{ player: string; category: BossCategory; result: number }>(
    'select player, category, result from clan_boss_results where language = $1 and week = $2 and clan = $3',
    [language, id, clan],
  )
  const results = new Map<string, Results>()
  for (const { player, category, result } of rows) results.set(player, { ...results.get(player), [category]: result })
  return results
}

/** The same of all clans, summed up by the clans' keys. Three accounts of today would win the week: they count from tomorrow on. */
async function sumResults(store: Store, language: string, { id, end }: Period, now: number): Promise<Map<string, Results>> {
  const today = dayOf(Math.min(now, end - 1)).start
  const sums = new Map<string, Results>()
  // One boss after the other: nobody waits for all of them.
  for (const category of bossCategories) {
    const rows = await store.query<{ clan: string; sum: number }>(
      `select clan, sum(result) as sum from clan_boss_results join players on key = player and created < $4
       where language = $1 and week = $2 and category = $3 and counts group by clan`,
      [language, id, category, today],
    )
    for (const { clan, sum } of rows) sums.set(clan, { ...sums.get(clan), [category]: sum })
  }
  return sums
}

const round = (result: number) => Math.round(10 * result) / 10
const withTotal = <Row extends object>(row: Row, results: Record<BossCategory, number>) => ({
  ...row,
  ...results,
  total: round(bossCategories.reduce((sum, category) => sum + results[category], 0)),
})

const fill = (resultOf: (category: BossCategory, day: number) => number) =>
  Object.fromEntries(bossCategories.map((category, day) => [category, resultOf(category, day)])) as Record<BossCategory, number>

type Companion = { simulated: SimulatedPlayer; joined: number }
const companyResult =
  ({ simulated, joined }: Companion, period: Period, now: number) =>
  (category: BossCategory, day: number) =>
    joined < period.start + (day + 1) * DAY ? bossResult(simulated, period, category, now) : 0

type MemberTotal = BossesMemberRow & { total: number; key: string }

/** The members and their results, the best first; nobody where there are too few. */
export async function bossMembers(store: Store, language: string, clan: Clan, period: Period, now: number): Promise<MemberTotal[]> {
  if (clan.members.length < BOSS_MEMBERS) return []
  const results = await readResults(store, language, clan.key, period)
  return clan.members
    .map(({ key, username, simulated, joined }) => {
      const resultOf = simulated
        ? companyResult({ simulated, joined }, period, now)
        : (category: BossCategory) => results.get(key)?.[category] ?? 0
      return withTotal({ key, username }, fill(resultOf))
    })
    .sort((one, other) => other.total - one.total)
}

/** All clans with what their members have taken on average, the best first: so it isn't the largest one that always wins. */
export async function bossClans(
  store: Store,
  language: string,
  period: Period,
  now: number,
  clans?: readonly ListedClan[],
): Promise<(BossesClanRow & { key: string })[]> {
  const found = (clans ?? (await listClans(store, language))).filter(({ count }) => count >= BOSS_MEMBERS)
  const sums = await sumResults(store, language, period, now)
  const company = await companyOf(store, language)
  return found
    .map(({ key, name, count }) => {
      const simulated = (company.get(key) ?? []).map(member => companyResult(member, period, now))
      const sum = (category: BossCategory, day: number) =>
        simulated.reduce((total, resultOf) => total + resultOf(category, day), sums.get(key)?.[category] ?? 0)
      return withTotal(
        { key, clan: name },
        fill((category, day) => round(sum(category, day) / count)),
      )
    })
    .sort((one, other) => other.total - one.total)
}

const older = new WeakMap<Store, Map<string, string | undefined>>()
const REMEMBERED = 12

/** How many of the last weeks each clan has won. */
export async function bossWins(store: Store, language: string, now: number): Promise<Map<string, number>> {
  const weeks = Array.from({ length: REMEMBERED }, (_, back) => week(weekOf(now).id - 1 - back))
  const nameOf = ({ id }: Period) => `bosses ${language} ${id}`
  const rows = await store.query<{ name: string; winner: string }>(
    'select name, winner from rewarded_seasons where name = any($1) and winner is not null',
    [weeks.map(nameOf)],
  )
  const noted = new Map(rows.map(({ name, winner }) => [name, winner]))
  // Before winners were noted they followed from the results, as they do where nobody has played.
  const known = older.get(store) ?? new Map<string, string | undefined>()
  older.set(store, known)
  const wins = new Map<string, number>()
  let clans: ListedClan[] | undefined
  for (const period of weeks) {
    const name = nameOf(period)
    if (!noted.has(name) && !known.has(name)) {
      clans ??= await listClans(store, language)
      known.set(name, (await bossClans(store, language, period, period.end, clans))[0]?.key)
    }
    const winner = noted.get(name) ?? known.get(name)
    if (winner) wins.set(winner, (wins.get(winner) ?? 0) + 1)
  }
  return wins
}
