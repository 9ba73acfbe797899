import { GRADUATE } from '../../src/rules/course/grades'
import { countForEvents } from '../events/scores'
import type { Company } from '../ladder'
import { addAward } from '../players/awards'
import { companyOfGrade, gradeIn } from '../simulated/contests'
import { type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import type { Store } from '../store/store'
import type { Round } from './rounds'

/** Where the players of each contest stand, one row for each round, with `grade`, `score` and `won`. */
const tables = { exams: 'exam_results', theLeague: 'league_members' } as const
const awards = { exams: 'exam_wins', theLeague: 'league_wins' } as const

/**
 * Without a grade all who take part are compared; with a class its members. Whoever has come to the game since the round began shows only to
 * those who have as well (`isNew`), and in his class: a thousand new accounts would take every place.
 */
export type Table = { language: string; round: Round; grade?: number; classKey?: string; isNew?: boolean; now: number }

/** The table that a player sees. */
export async function seenBy(store: Store, table: Table, player = ''): Promise<Table> {
  const [newcomer] = await store.query('select key from players where key = $1 and created >= $2', [player, table.round.start])
  return { ...table, isNew: newcomer !== undefined }
}

/** The rows of a table, for its ladder. */
export function entriesOf({ language, round, grade, classKey, isNew }: Table) {
  const values: unknown[] = [language, round.start]
  const also = (sql: string, value?: unknown) => (value === undefined ? '' : ` and ${sql} $${values.push(value)}`)
  const members = 'player in (select player from class_members where language = $1 and class ='
  const ofGrade = also('grade =', grade)
  const ofClass = also(members, classKey)
  const table = tables[round.contest]
  const ofOthers = isNew || ofClass ? '' : ` and exists (select 1 from players where key = ${table}.player and created < $2)`
  const rows = `${table} where language = $1 and round = $2${ofGrade}${ofClass && `${ofClass})`}${ofOthers}`
  return { language, rows, values }
}

/** The simulated players of a table. `play` tells how one does in the round, or nothing before the player has joined. */
export const companyIn = <Result>(
  { language, round, grade, classKey, now }: Table,
  play: (player: SimulatedPlayer, round: Round, now: number) => Result | undefined,
): Company<Result & { grade: number }>['players'] =>
  (grade === undefined ? simulatedPlayers(language) : companyOfGrade(language, round, grade)).flatMap(player => {
    if (classKey !== undefined && classKey !== player.className) return []
    const result = play(player, round, now)
    const { key, username, className } = player
    return result ? [{ key, username, class: className, grade: grade ?? gradeIn(player, round), ...result }] : []
  })

/** The grade with which a player has joined a round: who moves up on the same day stays in the ranking. */
export async function joinedGrade(store: Store, language: string, { contest, start }: Round, player: string): Promise<number | undefined> {
  const [row] = await store.query<{ grade: number }>(
    `select grade from ${tables[contest]} where player = $1 and language = $2 and round = $3`,
    [player, language, start],
  )
  return row?.grade
}

/** The ranking in which a player stands: in the contest's own week there is but one. */
export const tableOf = async (store: Store, table: Table, player: string): Promise<Table> => ({
  ...(await seenBy(store, table, player)),
  grade: table.round.isWeekly ? undefined : await joinedGrade(store, table.language, table.round, player),
})

/** Who has only joined stands in the table, but has no place that would bring anything. */
export const earnedPlace = (found: { score: number; rank: number } | undefined): number => (found && found.score > 0 ? found.rank : 0)

type Ended = { language: string; player: string; now: number; current: Round; roundAt: (time: number) => Round }

/**
 * Counts a first place once, when its winner comes back: to the results, or to a later round for whoever left before they were sure.
 * Titles go by those won as a graduate.
 */
export async function noteWin(
  store: Store,
  { language, player, now, current, roundAt }: Ended,
  placeOf: (store: Store, table: Table, player: string) => Promise<number>,
): Promise<void> {
  const { contest } = current
  const own = [player, language]
  const [last] = await store.query<{ round: number; won: boolean }>(
    `select round, won from ${tables[contest]} where player = $1 and language = $2 and round <= $3 order by round desc limit 1`,
    [...own, now < current.final ? current.start - 1 : current.start],
  )
  if (!last || last.won) return
  const round = roundAt(last.round)
  if ((await placeOf(store, { language, round, now: round.final }, player)) !== 1) return
  await store.tx(async inner => {
    const [won] = await inner.query<{ grade: number }>(
      `update ${tables[contest]} set won = true where player = $1 and language = $2 and round = $3 and not won returning grade`,
      [...own, round.start],
    )
    if (!won) return
    await countForEvents(inner, { player, language, type: contest, amount: 0, isFirstPlace: true }, round.closes - 1)
    if (won.grade === GRADUATE) await addAward(inner, player, language, awards[contest])
  })
}
