import type { WordRecord } from '../course/courseRecords'
import { GRADUATE } from '../course/grades'
import type { ArenaRankReward } from '../rewards/rewardRecords'
import type { ServerTime } from '../values'
import { getPosition } from './places'

/** A player in an exam's ranking. The percentage has one decimal; "0.0" stands for a player without a result. */
export type ExamUserRow = {
  username: string
  percentage: string
  /** Seconds from the first question to the last answer. */
  time: number
  /** 0 to 8, 9 for graduates. */
  grade?: number | null
  rank?: number
}
/** Who has begun an exam stands in its table, but only a result brings a place and its reward. */
export const hasResult = ({ percentage }: Pick<ExamUserRow, 'percentage'>): boolean => percentage !== '0.0'
export type ExamHeader = { header: true; username: string }

/** An exam as the server describes it. */
export type ExamRecord = {
  /** "exams" while the week's event is an exam: then everybody takes that one. */
  current_event: string
  /** JSON texts of question lists: of the event's exam, and of the grade's. */
  array_of_questions: string
  current_questions: string
  /** JSON text: whether it can be taken. Otherwise its results stand. */
  taking: string
  /** JSON text of a list of `ExamRewardRow`. */
  rewards: string
  /** When that changes. */
  nextTime: ServerTime
}
export type ExamRewardRow = ArenaRankReward

/** Of each group the first item is asked. */
export type ExamQuestions = WordRecord[][]

/** "62:05": minutes don't wrap into hours. */
export const secondsToMinutes = (seconds: number): string => `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`

const compare = (one: ExamUserRow, other: ExamUserRow): number => Number(other.percentage) - Number(one.percentage) || one.time - other.time

/** The best first. Rows far from the top bring their place with them. */
export const orderUsers = (rows: readonly ExamUserRow[]): ExamUserRow[] =>
  [...rows].sort((one, other) => (one.rank && other.rank ? one.rank - other.rank : compare(one, other)))

/** A class in one list, or in an exam of the grades in groups, each below its header. The places count on from group to group. */
export function organizeClassUsers(rows: readonly ExamUserRow[], isWeekly: boolean): (ExamUserRow | ExamHeader)[] {
  const gradeOf = ({ grade }: ExamUserRow) => (isWeekly ? 0 : (grade ?? 0))
  const ranked = [...rows]
    .sort((one, other) => gradeOf(other) - gradeOf(one) || compare(one, other))
    .map((row, place) => ({ ...row, rank: place + 1 }))
  if (isWeekly) return ranked
  const met = new Set<number | null>()
  return ranked.flatMap(row => {
    const grade = row.grade ?? null
    if (met.has(grade)) return [row]
    met.add(grade)
    return [{ header: true, username: grade === GRADUATE ? 'Graduates' : `Grade ${grade ?? 'Unknown'}` }, row]
  })
}

/** Exams pay up to the 50th place. */
export const rewardFor = (place: number | undefined, rewards: readonly ExamRewardRow[] | undefined): ExamRewardRow | undefined =>
  rewards?.find(({ name }) => place !== undefined && place <= 50 && name === getPosition(place))
