import type { FightResult } from '../rules/battles/battleRecords'
import { now, SECOND } from '../rules/clock'
import { type ExamQuestions, type ExamRewardRow, type ExamUserRow, orderUsers } from '../rules/contests/exams'
import { GRADUATE } from '../rules/course/grades'
import { parseJson, parseList } from '../rules/json'
import type { GradeValue } from '../rules/values'
import { ask, type Where } from './ask'

export type LoadedExam = {
  questions: ExamQuestions
  /** Whoever takes the exam, the first place first. */
  users: ExamUserRow[]
  rewards: ExamRewardRow[]
  /** Whether it can be taken. Otherwise its results stand. */
  taking: boolean
  /** When that changes. */
  until: number
  /** 9 for graduates. */
  grade: number
  isWeekly: boolean
}

/** Whether others take exams of their own: in the week of exams, and among graduates, there is but one. */
export const hasGrades = ({ isWeekly, grade }: LoadedExam): boolean => !isWeekly && grade !== GRADUATE

/** The kinds of questions that an exam asks. */
const kinds = ['questions', 'sentences', 'grammar']
/** A device whose clock is ahead sees the end before the server does: so long it waits at least. */
const SHORTEST_WAIT = 30 * SECOND

export async function getExamData(where: Where, player: { grade: GradeValue; username: string }): Promise<LoadedExam> {
  const [users, [exam], grade] = await ask(where, 'get-exam-data', player)
  if (!exam) throw new Error('No exam')
  const isWeekly = exam.current_event === 'exams'
  const questions: ExamQuestions = parseList(isWeekly ? exam.array_of_questions : exam.current_questions)
  return {
    questions: questions.filter(([asked]) => asked && kinds.includes(asked.type)),
    users: orderUsers(users),
    rewards: parseList(exam.rewards),
    taking: parseJson(exam.taking) === true,
    until: Math.max(Number(exam.nextTime), now() + SHORTEST_WAIT),
    grade: Number(grade),
    isWeekly,
  }
}

/** Whether an exam can be taken now, and until when that holds. */
export async function getExamTimes(where: Where): Promise<{ taking: boolean; until: number }> {
  const [, [exam]] = await ask(where, 'get-exam-data', {})
  if (!exam) throw new Error('No exam')
  return { taking: String(exam.taking) === 'true', until: Number(exam.nextTime) }
}

export const sendJoin = (where: Where, player: { username: string; className: string | null; grade: GradeValue }): Promise<unknown> =>
  ask(where, 'join-exam', { ...player, percentage: 0, date_joined: now() }, { token: true })

/** The server takes the result for the exam that is running, so it has to know it before the next one. */
export const examResult = ({ until }: LoadedExam, percent: number, seconds: number, username: string): FightResult => ({
  id: `exam ${until}`,
  request: 'update-exam',
  fields: [percent.toFixed(1), seconds, username],
  until: until + SHORTEST_WAIT,
})

/** Who takes the running exams: a class, or the graduates. */
export const getSpecificExamUsers = (where: Where, grade: 'all' | 9, className?: string | null): Promise<ExamUserRow[]> =>
  ask(where, 'get-specific-exam-users', { grade, className })
