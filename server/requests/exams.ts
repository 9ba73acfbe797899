/*
 * Serves the exams: what is asked, who takes part, and the results. The server's clock picks the
 * exam through examAt, and its start identifies the round in exam_results. A player first joins,
 * which creates a row without a result, and later sends one result that fills it. Standings are
 * read from there for the players and for the listings of a class or the graduates.
 */
import type { ExamRecord } from '../../src/rules/contests/exams'
import { GRADUATE } from '../../src/rules/course/grades'
import { joinedGrade, noteWin } from '../contests/entries'
import { contestGrade, grade, listedFields, whoIsListed } from '../contests/requestFields'
import { examAt, isRoundOpen } from '../contests/rounds'
import { refuse } from '../context'
import { countForEvents } from '../events/scores'
import { questionsOf } from '../exams/questions'
import { rewards } from '../exams/rewards'
import { examPlace, examStandings } from '../exams/standings'
import { keyOf } from '../players/players'
import { course, name, optional } from './fields'
import { changes, reads } from './limits'
import { request } from './request'

/** Who takes the exam of a grade, the exam itself, and the grade. Without a grade only the clock is asked for. */
export const getExamData = request(
  'get-exam-data',
  { who: 'anyone', body: { language: course, grade: optional(grade), username: optional(name) }, limit: reads },
  async ({ body: { language, grade, username }, store, settings, now }) => {
    const exam = examAt(now, settings)
    const player = keyOf(username ?? '')
    // The grade a player has joined with wins over the one in the request, so a running exam keeps
    // its questions.
    const asked = (await joinedGrade(store, language, exam, player)) ?? contestGrade(grade ?? 0)
    // A weekly exam has the same questions for every grade, those of the one below GRADUATE.
    const questions = grade === undefined ? '[]' : questionsOf(exam, language, exam.isWeekly ? GRADUATE - 1 : asked)
    const record: ExamRecord = {
      current_event: exam.isWeekly ? 'exams' : '',
      array_of_questions: exam.isWeekly ? questions : '[]',
      current_questions: exam.isWeekly ? '[]' : questions,
      taking: String(isRoundOpen(exam, now)),
      rewards,
      nextTime: isRoundOpen(exam, now) ? exam.closes : exam.end,
    }
    // Weekly standings are asked for without a grade, the others for the grade found above.
    const rows =
      grade === undefined
        ? []
        : await examStandings(store, { language, round: exam, grade: exam.isWeekly ? undefined : asked, now }, { player })
    await noteWin(store, { language, player, now, current: exam, roundAt: time => examAt(time, settings) }, examPlace)
    return [rows, [record], String(asked)]
  },
)

/** Refuses with 401 who has joined before: without a result yet, the exam can still be taken. */
export const joinExam = request(
  'join-exam',
  { who: 'player', body: { language: course, grade }, limit: changes(), strangers: 403, more: ['className', 'percentage', 'date_joined'] },
  async ({ body, player, store, settings, now }) => {
    const exam = examAt(now, settings)
    if (!isRoundOpen(exam, now)) refuse(409)
    // A second join conflicts with the existing row, inserts nothing and returns none, which leads
    // to the 401. The first entry keeps its grade and time.
    const joined = await store.query(
      'insert into exam_results (player, language, round, grade, joined) values ($1, $2, $3, $4, $5) on conflict do nothing returning round',
      [player.key, body.language, exam.start, contestGrade(body.grade), now],
    )
    return joined.length > 0 || refuse(401)
  },
)

/** The points of an event for an exam without a mistake. */
const MOST_POINTS = 25

/** Takes one result. The same one again was only asked about twice; 401: another one stands. */
export const updateExam = request(
  'update-exam',
  {
    who: 'player',
    body: {
      percentage: { type: 'string', pattern: '^(100|\\d{1,2})\\.\\d$' },
      seconds: { type: 'integer', minimum: 0, maximum: 100_000 },
      username: name,
      language: course,
    },
    limit: changes(),
    isList: true,
    strangers: 403,
  },
  async ({ body: { percentage, seconds, username, language }, player, store, settings, now }) => {
    if (keyOf(username) !== player.key) refuse(403)
    const exam = examAt(now, settings)
    // Kept in tenths of a percent: "87.5" becomes 875. The pattern also lets "100.9" through,
    // which the limit brings down to 1000.
    const score = Math.min(1000, Math.round(Number(percentage) * 10))
    const own = [player.key, language, exam.start]
    return store.tx(async inner => {
      // The row stays locked until the end, so of two results sent at once the second waits and
      // then finds the first one submitted.
      const [stands] = await inner.query<{ score: number; seconds: number; submitted: number | null }>(
        'select score, seconds, submitted from exam_results where player = $1 and language = $2 and round = $3 for update',
        own,
      )
      // Nobody can send a first result without joining, or once the exam is final. A result that
      // stands goes on to the next line even then, so a repeated request still gets its answer.
      if (!stands || (stands.submitted === null && now >= exam.final)) return refuse(409)
      if (stands.submitted !== null) return (stands.score === score && stands.seconds === seconds) || refuse(401)
      await inner.query(
        'update exam_results set score = $4, seconds = $5, submitted = $6 where player = $1 and language = $2 and round = $3',
        [...own, score, seconds, now],
      )
      // Points follow the score: 875 gives 21.875, rounded to 22. They are counted in the same
      // transaction as the result, and a repeat returns before this point, so they count once.
      const deed = { player: player.key, language, type: 'exams', amount: Math.round((MOST_POINTS * score) / 1000) }
      // A late result belongs to the week of its exam.
      await countForEvents(inner, deed, Math.min(now, exam.closes - 1))
      return true
    })
  },
)

/** Who takes the running exams: a class, or the graduates. */
export const getSpecificExamUsers = request(
  'get-specific-exam-users',
  { who: 'anyone', body: listedFields, limit: reads },
  async ({ body, store, settings, now }) => {
    const listed = whoIsListed(body)
    return listed ? examStandings(store, { language: body.language, round: examAt(now, settings), now, ...listed }) : []
  },
)
