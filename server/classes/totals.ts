import type { ClassCompetitionTotals, ClassRival, ClassStudent, ClassTotals } from '../../src/rankings/classRecords'
import type { PlaceRewardRow } from '../../src/rules/records'
import { day, dayOf, isA, monthOf, nameOf, type Period, week, weekOf } from '../calendar/periods'
import { brackets } from '../calendar/placeRewards'
import type { Context } from '../context'
import { answersIn, ratingIn } from '../simulated/deeds'
import { automaticClasses, beastOf, simulatedPlayers } from '../simulated/players'
import type { Store } from '../store/store'
import { badgeOf } from './badges'
import { classNameOf, isAutomatic } from './members'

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
  const [today, thisWeek] = [dayOf(now), weekOf(now)]
  const side = (period: Period) => (isA(period) ? 'a' : 'b')
  return [
    ...[today, day(today.id - 1)].map(period => ({
      name: nameOf('day', period),
      period,
      column: `daily_class_total_${side(period)}` as const,
    })),
    ...[thisWeek, week(thisWeek.id - 1)].map(period => ({
      name: nameOf('week', period),
      period,
      column: `weekly_class_total_${side(period)}` as const,
    })),
  ]
}

const fill = (columns: readonly Column[], count: (column: Column) => number): ClassTotals =>
  Object.fromEntries(columns.map(column => [column.column, count(column)]))

type Row = { class: string; username: string; beast: unknown; rating: number | null; period: string | null; total: number | null }
type Student = { class: string; username: string; beast?: string; rating: number; totals: Map<string, number> }

/** Everybody in the course who belongs to a class, with what they have counted lately. */
async function readStudents({ store }: Context, language: string, columns: readonly Column[]): Promise<Student[]> {
  const rows = await store.query<Row>(
    `select m.class, p.username, g.summary -> 'curBeast' as beast, a.mmr as rating, t.period, t.total
     from class_members m join players p on p.key = m.player
     left join games g on g.player = m.player and g.language = m.language
     left join arena_players a on a.player = m.player and a.language = m.language
     left join class_totals t on t.player = m.player and t.language = m.language and t.period = any($2)
     where m.language = $1`,
    [language, columns.map(({ name }) => name)],
  )
  const students = new Map<string, Student>()
  for (const { class: key, username, beast, rating, period, total } of rows) {
    const student = students.get(username) ?? {
      ...{ class: key, username, rating: rating ?? 0, totals: new Map() },
      ...(beast ? { beast: JSON.stringify(beast) } : {}),
    }
    if (period) student.totals.set(period, total ?? 0)
    students.set(username, student)
  }
  return [...students.values()]
}

export async function classCompetition(context: Context, language: string, key: string, now: number): Promise<ClassCompetitionTotals> {
  const columns = columnsAt(now)
  const students = await readStudents(context, language, columns)
  const simulated = simulatedPlayers(language)
  const name = await classNameOf(context.store, key)

  const own: ClassStudent[] = students
    .filter(student => student.class === key)
    .map(({ username, beast, rating, totals }) => ({ username, beast, rating, ...fill(columns, column => totals.get(column.name) ?? 0) }))
  const company: ClassStudent[] = simulated
    .filter(({ className }) => className === key)
    .map(player => ({
      username: player.username,
      beast: JSON.stringify(beastOf(player, now)),
      rating: ratingIn(player, 'global', monthOf(now), now).rating,
      ...fill(columns, ({ period }) => answersIn(player, period, now)),
    }))

  const classes = new Set([...automaticClasses, key, ...students.map(student => student.class)])
  const names = await namesOf(context, [...classes])
  const rivals = [...classes].map((rival): ClassRival => {
    const real = students.filter(student => student.class === rival)
    const others = simulated.filter(({ className }) => className === rival)
    const count = ({ name, period }: Column) =>
      real.reduce((total, { totals }) => total + (totals.get(name) ?? 0), 0) +
      others.reduce((total, player) => total + answersIn(player, period, now), 0)
    const rivalName = names.get(rival) ?? rival
    return { name: rivalName, rating: real.length + others.length, ...badgeOf(rival, rivalName), ...fill(columns, count) }
  })

  const classObj = {
    name,
    ...runningSides(now),
    daily_finish: dayOf(now).end,
    weekly_finish: weekOf(now).end,
    rewards,
    ...badgeOf(key, name),
  }
  return { classObj, dailyWeekly: [...own, ...company], classRoyale: rivals }
}

async function namesOf({ store }: Context, keys: string[]): Promise<Map<string, string>> {
  const made = await store.query<{ key: string; name: string }>('select key, name from classes where key = any($1)', [
    keys.filter(key => !isAutomatic(key)),
  ])
  return new Map(made.map(({ key, name }) => [key, name]))
}

/** The sides that are being filled, as the game sends them back with its totals. */
export const runningSides = (now: number) => ({ daily_is_a: isA(dayOf(now)), weekly_is_a: isA(weekOf(now)) })

/** Keeps the larger of the totals sent, and gives what is recorded. */
export async function keepTotal(
  store: Store,
  { player, language, period, total }: Record<'player' | 'language' | 'period', string> & { total: number },
): Promise<number> {
  const [kept] = await store.query<{ total: number }>(
    `insert into class_totals values ($1, $2, $3, $4)
     on conflict (player, language, period) do update set total = greatest(class_totals.total, excluded.total) returning total`,
    [player, language, period, total],
  )
  return kept!.total
}
