import { MINUTE } from '../../src/rules/clock'
import { convertGradeToNumber } from '../../src/rules/grades'
import { GRADUATE } from '../../src/rules/levelGates'
import type { GradeValue } from '../../src/rules/records'
import { refuse } from '../context'
import { countForEvents } from '../events/scores'
import { questionsOf } from '../exams/questions'
import { rewards } from '../exams/rewards'
import { examAt, isOpen } from '../exams/schedule'
import { examStandings, joinedGrade } from '../exams/standings'
import { noteWin } from '../exams/wins'
import { keyOf } from '../players/players'
import { anything, course, name, optional, request } from '../request'

const grade = {
  anyOf: [
    { type: 'integer', minimum: 0, maximum: GRADUATE },
    { type: 'string', pattern: '^L\\d+$' },
  ],
}
/** Whoever is on the road takes the exam of the graduates. */
const examGrade = (grade: GradeValue): number => Math.min(GRADUATE, convertGradeToNumber(grade))

type Asked = { language: string; grade?: GradeValue; username?: string }

/** Who takes the exam of a grade, the exam itself, and the grade. Without a grade only the clock is asked for. */
export const getExamData = request<Asked>(
  'anyone',
  { language: course, grade: optional(grade), username: optional(name) },
  async ({ body: { language, grade, username }, store, settings, now }) => {
    const exam = examAt(now, settings.examMinutes * MINUTE)
    const player = keyOf(username ?? '')
    const table = { language, exam, now }
    const asked = (await joinedGrade(store, table, player)) ?? examGrade(grade ?? 0)
    const questions = grade === undefined ? '[]' : questionsOf(exam, language, exam.isWeekly ? GRADUATE - 1 : asked)
    const record = {
      current_event: exam.isWeekly ? 'exams' : '',
      array_of_questions: exam.isWeekly ? questions : '[]',
      current_questions: exam.isWeekly ? '[]' : questions,
      taking: String(isOpen(exam, now)),
      rewards,
      nextTime: isOpen(exam, now) ? exam.closes : exam.end,
    }
    const rows = grade === undefined ? [] : await examStandings(store, { ...table, grade: exam.isWeekly ? undefined : asked }, { player })
    if (now >= exam.final && rows.find(({ rank }) => rank === 1)?.username === username) await noteWin(store, exam, language, player)
    return [rows, [record], String(asked)]
  },
)

/** Refuses with 401 who has joined before: without a result yet, the exam can still be taken. */
export const joinExam = request<{ language: string; grade: GradeValue }>(
  'player',
  { language: course, grade },
  async ({ body, player, store, settings, now }) => {
    const exam = examAt(now, settings.examMinutes * MINUTE)
    if (!isOpen(exam, now)) refuse(409)
    const joined = await store.query(
      'insert into exam_results (player, language, exam, grade, joined) values ($1, $2, $3, $4, $5) on conflict do nothing returning exam',
      [player.key, body.language, exam.start, examGrade(body.grade), now],
    )
    return joined.length > 0 || refuse(401)
  },
)

/** The points of an event for an exam without a mistake. */
const MOST_POINTS = 25

type Result = { percentage: string; seconds: number; username: string; language: string }

/** Takes one result. The same one again was only asked about twice; 401: another one stands. */
export const updateExam = {
  ...request<Result>(
    'player',
    {
      percentage: { type: 'string', pattern: '^(100|\\d{1,2})\\.\\d$' },
      seconds: { type: 'integer', minimum: 0, maximum: 100_000 },
      username: name,
      language: course,
    },
    async ({ body: { percentage, seconds, username, language }, player, store, settings, now }) => {
      if (keyOf(username) !== player.key) refuse(403)
      const exam = examAt(now, settings.examMinutes * MINUTE)
      const score = Math.min(1000, Math.round(Number(percentage) * 10))
      const own = [player.key, language, exam.start]
      return store.tx(async inner => {
        const [stands] = await inner.query<{ score: number; seconds: number; submitted: number | null }>(
          'select score, seconds, submitted from exam_results where player = $1 and language = $2 and exam = $3 for update',
          own,
        )
        if (!stands || (stands.submitted === null && now >= exam.final)) return refuse(409)
        if (stands.submitted !== null) return (stands.score === score && stands.seconds === seconds) || refuse(401)
        await inner.query(
          'update exam_results set score = $4, seconds = $5, submitted = $6 where player = $1 and language = $2 and exam = $3',
          [...own, score, seconds, now],
        )
        const deed = { player: player.key, language, type: 'exams', amount: Math.round((MOST_POINTS * score) / 1000) }
        // A late result belongs to the week of its exam.
        await countForEvents(inner, deed, Math.min(now, exam.closes - 1))
        return true
      })
    },
  ),
  isList: true,
}

type Listed = { language: string; grade: 'all' | number; className?: string | null }

/** Who takes the running exams: a class, or the graduates. */
export const getSpecificExamUsers = request<Listed>(
  'anyone',
  { language: course, grade: { enum: ['all', GRADUATE] }, className: optional(anything) },
  async ({ body: { language, grade, className }, store, settings, now }) => {
    const exam = examAt(now, settings.examMinutes * MINUTE)
    const classKey = keyOf(String(className ?? ''))
    if (grade === 'all' && !classKey) return []
    return examStandings(store, { language, exam, now, ...(grade === 'all' ? { classKey } : { grade }) })
  },
)
