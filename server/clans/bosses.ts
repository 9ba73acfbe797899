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
import type { Store } from '../store/store'
import { type Clan, type Member, readClans } from './clans'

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

type Results = Map<string, { [Category in BossCategory]?: number }>

/** What the real members of each clan have taken from a week's bosses, by the keys of clan and player. */
async function readResults(store: Store, language: string, { id }: Period): Promise<Results> {
  const rows = await store.query<{ clan: string; player: string; category: BossCategory; result: number }>(
    'select clan, player, category, result from clan_boss_results where language = $1 and week = $2',
    [language, id],
  )
  const results: Results = new Map()
  for (const { clan, player, category, result } of rows) {
    const name = `${clan}\n${player}`
    results.set(name, { ...results.get(name), [category]: result })
  }
  return results
}

const round = (result: number) => Math.round(10 * result) / 10
const withTotal = <Row extends object>(row: Row, results: Record<BossCategory, number>) => ({
  ...row,
  ...results,
  total: round(bossCategories.reduce((sum, category) => sum + results[category], 0)),
})

function resultsOf(member: Member, clan: string, period: Period, results: Results, now: number): Record<BossCategory, number> {
  const { simulated, joined } = member
  const own = results.get(`${clan}\n${member.key}`)
  const of = (category: BossCategory, day: number) => {
    if (!simulated) return own?.[category] ?? 0
    return joined < period.start + (day + 1) * DAY ? bossResult(simulated, period, category, now) : 0
  }
  return Object.fromEntries(bossCategories.map((category, day) => [category, of(category, day)])) as Record<BossCategory, number>
}

type MemberTotal = BossesMemberRow & { total: number; key: string }

/** The members and their results, the best first; nobody where there are too few. */
export async function bossMembers(store: Store, language: string, clan: Clan, period: Period, now: number): Promise<MemberTotal[]> {
  if (clan.members.length < BOSS_MEMBERS) return []
  const results = await readResults(store, language, period)
  return clan.members
    .map(member => withTotal({ key: member.key, username: member.username }, resultsOf(member, clan.key, period, results, now)))
    .sort((one, other) => other.total - one.total)
}

/** All clans with what their members have taken on average, the best first: so it isn't the largest one that always wins. */
export async function bossClans(
  store: Store,
  language: string,
  period: Period,
  now: number,
  clans?: readonly Clan[],
): Promise<(BossesClanRow & { key: string })[]> {
  const results = await readResults(store, language, period)
  return (clans ?? (await readClans(store, language)))
    .filter(({ members }) => members.length >= BOSS_MEMBERS)
    .map(({ key, name, members }) => {
      const all = members.map(member => resultsOf(member, key, period, results, now))
      const average = (category: BossCategory) => round(all.reduce((total, result) => total + result[category], 0) / all.length)
      const averages = Object.fromEntries(bossCategories.map(category => [category, average(category)])) as Record<BossCategory, number>
      return withTotal({ key, clan: name }, averages)
    })
    .sort((one, other) => other.total - one.total)
}

const winners = new WeakMap<Store, Map<string, string | undefined>>()
const REMEMBERED = 12

/** How many of the last weeks each clan has won. */
export async function bossWins(store: Store, language: string, now: number): Promise<Map<string, number>> {
  const known = winners.get(store) ?? new Map<string, string | undefined>()
  winners.set(store, known)
  const wins = new Map<string, number>()
  let clans: Clan[] | undefined
  for (let back = 1; back <= REMEMBERED; back++) {
    const period = week(weekOf(now).id - back)
    const name = `${language} ${period.id}`
    if (!known.has(name)) {
      clans ??= await readClans(store, language)
      known.set(name, (await bossClans(store, language, period, period.end, clans))[0]?.key)
    }
    const winner = known.get(name)
    if (winner) wins.set(winner, (wins.get(winner) ?? 0) + 1)
  }
  return wins
}
