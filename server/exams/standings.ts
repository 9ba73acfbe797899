import type { ExamUserRow } from '../../src/exams/examHelpers'
import { type Company, findPlace, type Ladder, readLadder, type Standing, type Viewer } from '../ladder'
import { companyOfGrade, examGradeOf, takeExam } from '../simulated/exams'
import { simulatedPlayers } from '../simulated/players'
import type { Store } from '../store/store'
import type { Exam } from './schedule'

type Result = { score: number; seconds: number; grade: number }
/** Without a grade all who take the exam are compared; with a class its members. */
export type Table = { language: string; exam: Exam; grade?: number; classKey?: string; now: number }

function ladderOf({ language, exam, grade, classKey }: Table): Ladder<Result> {
  const values: unknown[] = [language, exam.start]
  const also = (sql: string, value?: unknown) => (value === undefined ? '' : ` and ${sql} $${values.push(value)}`)
  const members = 'player in (select player from class_members where language = $1 and class ='
  const ofGrade = also('grade =', grade)
  const ofClass = also(members, classKey)
  return {
    language,
    rows: `exam_results where language = $1 and exam = $2${ofGrade}${ofClass && `${ofClass})`}`,
    values,
    columns: 'score, seconds, grade',
    order: { '(-score)': ({ score }) => -score, seconds: ({ seconds }) => seconds },
  }
}

const companyIn = ({ language, exam, grade, classKey, now }: Table): Company<Result> => ({
  players: (grade === undefined ? simulatedPlayers(language) : companyOfGrade(language, exam, grade)).flatMap(player => {
    const own = grade ?? examGradeOf(player, exam)
    if (classKey !== undefined && classKey !== player.className) return []
    const result = takeExam(player, exam, now)
    return result ? [{ key: player.key, username: player.username, class: player.className, grade: own, ...result }] : []
  }),
  isAhead: (one, other) => one.score > other.score || (one.score === other.score && one.seconds < other.seconds),
})

export const examStandings = async (store: Store, table: Table, viewer?: Viewer): Promise<ExamUserRow[]> =>
  (await readLadder(store, ladderOf(table), companyIn(table), viewer)).map(examRow)

const examRow = ({ username, score, seconds, grade, rank }: Standing<Result>): ExamUserRow => ({
  ...{ username, percentage: (score / 10).toFixed(1), time: seconds, grade },
  ...(rank && { rank }),
})

/** The grade with which a player has joined an exam: who moves up on the same day stays in the ranking. */
export async function joinedGrade(store: Store, { language, exam }: Table, player: string): Promise<number | undefined> {
  const [row] = await store.query<{ grade: number }>('select grade from exam_results where player = $1 and language = $2 and exam = $3', [
    player,
    language,
    exam.start,
  ])
  return row?.grade
}

/** A player's place in the exam, or 0. */
export async function examPlace(store: Store, table: Table, player: string): Promise<number> {
  const grade = table.exam.isWeekly ? undefined : await joinedGrade(store, table, player)
  return (await findPlace(store, ladderOf({ ...table, grade }), companyIn({ ...table, grade }), player))?.rank ?? 0
}
