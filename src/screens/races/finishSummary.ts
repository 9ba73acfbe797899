import { UNFINISHED } from '../../rules/contests/raceRecords'
import { calculatePercentage, getTypeName } from '../../rules/contests/races'
import { makeNumberWord, withCommas } from '../../rules/texts/numberTexts'
import { secondsToFullTime } from '../../rules/texts/timeTexts'
import type { Placing, RaceState } from './raceState'

/** The player's finish, as its card shows it. */
export type RaceFinishSummary = {
  rank: string | number
  time: string
  bestTime: string
  /** Seconds to the best time before; below zero it is a new one. */
  difference: string
  correctIncorrect: string
  percentage: number
  allTimeCorrect: string | number
  typeName: string
  total: number
  grade: number | 'All'
  isOfficial: boolean
}

type Race = Pick<RaceState, 'type' | 'positionToWin' | 'raceGrade'>

/** Races of one kind share a best time. */
export const recordKey = ({ type, positionToWin, raceGrade }: Race): string =>
  `${type}-${positionToWin}-g${raceGrade === 14 ? 'all' : raceGrade}`

const written = (time: number): string => {
  const text = secondsToFullTime(time, time < 60 ? 3 : 1)
  return time < UNFINISHED ? `${text}s` : text
}

export function summarize(race: Race, placing: Placing, best: number | undefined, allTimeCorrect = 0): RaceFinishSummary {
  const { rank, time, correct, incorrect, isOfficial } = placing
  return {
    rank: makeNumberWord(rank),
    time: written(time),
    bestTime: best === undefined ? '-' : written(best),
    difference: best === undefined || time >= UNFINISHED ? '' : (time - best).toFixed(3),
    correctIncorrect: `${correct}/${correct + incorrect}`,
    percentage: calculatePercentage(correct, incorrect),
    allTimeCorrect: withCommas(allTimeCorrect),
    typeName: getTypeName(race.type),
    total: race.positionToWin,
    grade: race.raceGrade === 'all' || race.raceGrade === 14 ? 'All' : race.raceGrade,
    isOfficial,
  }
}

/** The best times with this one, if it is one. */
export function withRecord(records: Readonly<Record<string, unknown>>, key: string, time: number): Record<string, unknown> {
  const best = Object.hasOwn(records, key) ? Number(records[key]) : Number.POSITIVE_INFINITY
  return { ...records, ...(time < UNFINISHED && time < best && { [key]: time }) }
}
