import { getClassPlace, organizeTotals } from '../../src/rules/contests/classCompetitions'
import type { ClassCompetitionTotals, ClassRival, ClassStudent, ClassTotals, LastPlaces } from '../../src/rules/contests/classRecords'
import type { PlaceRewardRow } from '../../src/rules/rewards/rewardRecords'
import { day, dayOf, isA, monthOf, nameOf, type Period, week, weekOf } from '../calendar/periods'
import { brackets } from '../calendar/placeRewards'
import { believed } from '../events/scores'
import type { Sender } from '../known'
import { readBeast } from '../players/beasts'
import type { Player } from '../players/players'
import { answersIn, ratingIn } from '../simulated/deeds'
import { automaticClasses, beastOf, simulatedPlayers } from '../simulated/players'
import { keepAWhile } from '../store/cache'
import type { Store } from '../store/store'
import { badgeOf } from './badges'
import { classNameOf, classSizes, isAutomatic } from './members'

const rewardsFor = (coins: readonly number[]): PlaceRewardRow[] =>
  brackets.slice(0, coins.length).map((name, place) => ({ name, rewards: { type: 'coins', amount: coins[place]! } }))
const rewards = JSON.stringify({
  daily: rewardsFor([60, 45, 35, 25, 15]),
  weekly: rewardsFor([300, 220, 170, 120, 80, 40]),
  class: rewardsFor([400, 300, 220, 150, 80]),
})

type Column = { name: string; period: Period; column: `${'daily' | 'weekly'}_class_total_${'a' | 'b'}` }

/** The running day and week, and those before: each fills a column of its own. */
function columnsAt(now: number): Column[] {
  const column = (kind: 'day' | 'week', period: Period): Column => ({
    name: nameOf(kind, period),
    period,
    column: `${kind === 'day' ? 'daily' : 'weekly'}_class_total_${isA(period) ? 'a' : 'b'}`,
  })
  const [today, thisWeek] = [dayOf(now), weekOf(now)]
  return [column('day', today), column('day', day(today.id - 1)), column('week', thisWeek), column('week', week(thisWeek.id - 1))]
}

const fill = (columns: readonly Column[], count: (column: Column) => number): ClassTotals =>
  Object.fromEntries(columns.map(column => [column.column, count(column)]))

type Row = { class: string; username: string; beast: unknown; rating: number | null; totals: Record<string, number> | null }

/** The players of each class, and those who were in it until lately, with what they have counted for it. */
async function readStudents(
  store: Store,
  language: string,
  keys: readonly string[],
  columns: readonly Column[],
): Promise<(key: string) => ClassStudent[]> {
  const rows = await store.query<Row>(
    `with counted as (
       select class, player, jsonb_object_agg(period, total) as totals from class_totals
       where language = $1 and class = any($2) and period = any($3) group by class, player)
     select m.class, p.username, g.summary -> 'curBeast' as beast, a.mmr as rating, counted.totals
     from (select class, player from class_members where language = $1 and class = any($2) union select class, player from counted) as m
     join players p on p.key = m.player and not p.banned
     left join counted on counted.player = m.player and counted.class = m.class
     left join games g on g.player = m.player and g.language = $1
     left join arena_players a on a.player = m.player and a.language = $1`,
    [language, keys, columns.map(({ name }) => name)],
  )
  return key =>
    rows
      .filter(row => row.class === key)
      .map(({ username, beast, rating, totals }) => ({
        username,
        rating: rating ?? 0,
        ...(beast ? { beast: JSON.stringify(readBeast(beast)) } : {}),
        ...fill(columns, ({ name }) => totals?.[name] ?? 0),
      }))
}

/** What each class has counted lately, by "class period". */
async function readTotals(store: Store, language: string, columns: readonly Column[]): Promise<Map<string, number>> {
  const totals = new Map<string, number>()
  // An index adds up one period after the other: nobody waits for all of them.
  for (const { name } of columns) {
    const rows = await store.query<{ class: string; total: number }>(
      `select class, sum(total)::bigint as total from (
         select class, sum(total) as total from class_totals where language = $1 and period = $2 and class is not null group by class
         union all select class, total from class_left_totals where language = $1 and period = $2) as counted group by class`,
      [language, name],
    )
    for (const row of rows) totals.set(`${row.class} ${name}`, row.total)
  }
  return totals
}

/** Every class with what it has counted, itself and its simulated players together. */
async function readRivals(store: Store, language: string, columns: readonly Column[], now: number): Promise<ClassRival[]> {
  const simulated = simulatedPlayers(language)
  const sizes = await classSizes(store, language)
  const totals = await readTotals(store, language, columns)
  const counted = [...totals.keys()].map(name => name.split(' ')[0]!)
  const classes = [...new Set([...automaticClasses, ...sizes.keys(), ...counted])]
  const names = await namesOf(store, classes)
  return classes.map((rival): ClassRival => {
    const others = simulated.filter(({ className }) => className === rival)
    const count = ({ name, period }: Column) =>
      others.reduce((total, player) => total + answersIn(player, period, now), totals.get(`${rival} ${name}`) ?? 0)
    const name = names.get(rival) ?? rival
    return { name, rating: (sizes.get(rival) ?? 0) + others.length, ...badgeOf(rival, name), ...fill(columns, count) }
  })
}

export const classCompetition = async (store: Store, language: string, key: string, now: number): Promise<ClassCompetitionTotals> =>
  (await classCompetitions(store, language, [key], now)).get(key)!

/** The competitions of some classes, by their keys: after holidays many are asked for at once. */
export async function classCompetitions(
  store: Store,
  language: string,
  keys: readonly string[],
  now: number,
): Promise<Map<string, ClassCompetitionTotals>> {
  const columns = columnsAt(now)
  const studentsOf = await readStudents(store, language, keys, columns)
  const companyOf = (key: string): ClassStudent[] =>
    simulatedPlayers(language)
      .filter(({ className }) => className === key)
      .map(player => ({
        username: player.username,
        beast: JSON.stringify(beastOf(player, now)),
        rating: ratingIn(player, 'global', monthOf(now), now).rating,
        ...fill(columns, ({ period }) => answersIn(player, period, now)),
      }))

  const classRoyale = await keepAWhile(store, `classes ${language} ${columns[0]!.name}`, now, () =>
    readRivals(store, language, columns, now),
  )
  const names = await namesOf(store, keys)
  const ends = { daily_finish: dayOf(now).end, weekly_finish: weekOf(now).end }
  return new Map(
    keys.map(key => {
      const name = names.get(key) ?? key
      const classObj = { name, ...runningSides(now), ...ends, rewards, ...badgeOf(key, name) }
      return [key, { classObj, dailyWeekly: [...studentsOf(key), ...companyOf(key)], classRoyale }]
    }),
  )
}

/**
 * What a player has reached in the day and the week that are over, in the class that he had then. Whoever has changed it since collects for
 * the old one, and nothing for the new one. `known`: the competitions of his class, by its key.
 */
export async function lastPlaces(
  store: Store,
  { key, username }: Player,
  language: string,
  now: number,
  known: ReadonlyMap<string, ClassCompetitionTotals>,
): Promise<LastPlaces> {
  const placesIn = async (kind: 'day' | 'week', period: Period) => {
    const [then] = await store.query<{ class: string | null }>(
      `select class, 1 as turn from class_totals where player = $1 and language = $2 and period = $3
       union all select class, 2 from class_members where player = $1 and language = $2 and joined < $4 order by turn limit 1`,
      [key, language, nameOf(kind, period), period.end],
    )
    if (!then?.class) return { own: 0, ofClass: 0 }
    const standings = organizeTotals(known.get(then.class) ?? (await classCompetition(store, language, then.class, now)))
    return {
      own: getClassPlace(kind === 'day' ? standings.lastDaily : standings.lastWeekly, false, username),
      ofClass: getClassPlace(standings.lastClasses, true, username, await classNameOf(store, then.class)),
    }
  }
  const yesterday = await placesIn('day', day(dayOf(now).id - 1))
  const lastWeek = await placesIn('week', week(weekOf(now).id - 1))
  return { daily: yesterday.own, weekly: lastWeek.own, class: lastWeek.ofClass }
}

/** Before a player is deleted: what he has counted for a class stays there in the periods that are over, without his name. */
export const leaveTotals = (store: Store, player: string, now: number): Promise<unknown> =>
  store.query(
    `insert into class_left_totals select language, class, period, sum(total) from class_totals
     where player = $1 and class is not null and period <> all($2) group by language, class, period
     on conflict (language, class, period) do update set total = class_left_totals.total + excluded.total`,
    [player, [nameOf('day', dayOf(now)), nameOf('week', weekOf(now))]],
  )

async function namesOf(store: Store, keys: readonly string[]): Promise<Map<string, string>> {
  const made = await store.query<{ key: string; name: string }>('select key, name from classes where key = any($1)', [
    keys.filter(key => !isAutomatic(key)),
  ])
  return new Map(made.map(({ key, name }) => [key, name]))
}

/** The sides that are being filled, as the game sends them back with its totals. */
export const runningSides = (now: number) => ({ daily_is_a: isA(dayOf(now)), weekly_is_a: isA(weekOf(now)) })

type Total = { player: string; sender: Sender; language: string; kind: 'day' | 'week'; period: Period; total: number }

/** Keeps the larger of the totals sent, for the class that the player had before the period's end, and gives what is recorded. */
export async function keepTotal(store: Store, { player, sender, language, kind, period, total }: Total): Promise<number> {
  const [kept] = await store.query<{ total: number }>(
    `insert into class_totals
     values ($1, $2, $3, $4, (select class from class_members where player = $1 and language = $2 and joined < $5))
     on conflict (player, language, period) do update set total = greatest(class_totals.total, excluded.total) returning total`,
    [player, language, nameOf(kind, period), believed(sender, 'totalCorrect', total), period.end],
  )
  return kept!.total
}
