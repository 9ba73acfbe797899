import type { CourseList, WordRecord, WordStats } from './courseRecords'
import { type StatisticsKind, statisticsKey } from './wordKeys'
import { withStatistics } from './wordStatistics'

const LONGEST_TIME = 15_000
const TIMES_KEPT = 11

const unanswered = { correct: 0, incorrect: 0, timesArray: [], vCorrect: 0, vIncorrect: 0, vTimesArray: [] }

/** `time` in milliseconds; some answers are not timed. */
type Answer = { isRight: boolean; time?: number | false; byVoice?: boolean }

/** The statistics of an item after one more answer. Only right answers leave their time. */
export function countAnswer(stats: Partial<WordStats> | undefined, { isRight, time, byVoice }: Answer, now: number): WordStats {
  const known: WordStats = { ...unanswered, ...stats, lastSeen: now }
  const right = isRight ? 1 : 0
  const wrong = 1 - right
  const withTime = (times: number[]) => (isRight && time ? [Math.min(time, LONGEST_TIME), ...times].slice(0, TIMES_KEPT) : times)
  if (byVoice) {
    const { vCorrect, vIncorrect, vTimesArray } = known
    return { ...known, vCorrect: vCorrect + right, vIncorrect: vIncorrect + wrong, vTimesArray: withTime(vTimesArray) }
  }
  const { correct, incorrect, timesArray } = known
  return { ...known, correct: correct + right, incorrect: incorrect + wrong, timesArray: withTime(timesArray) }
}

/** What a question mode has noted on an item that was answered wrong. */
const lastMistake = ({ lastIncorrect, lastIncorrectDate, lastType }: WordRecord): Partial<WordRecord> =>
  lastIncorrectDate === undefined ? {} : { lastIncorrect, lastIncorrectDate, lastType }

/** The list with the new statistics of one item. Everything but its section stays the same. */
export function showAnswer(list: CourseList, answered: WordRecord, kind: StatisticsKind, stats: WordStats): CourseList {
  const section = kind === 'letter' ? 0 : answered.grade
  const words = list[section]?.words ?? []
  const key = statisticsKey(answered, kind)
  const place = words.findIndex(item => item?.spanish && statisticsKey(item, kind) === key)
  const item = words[place]
  if (!item) return list
  const changed = [...words]
  changed[place] = withStatistics({ ...item, ...lastMistake(answered) }, stats)
  return list.map((old, index) => (index === section ? { ...old, words: changed } : old))
}
