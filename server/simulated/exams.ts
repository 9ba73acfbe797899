import { GRADUATE } from '../../src/rules/levelGates'
import type { Exam } from '../exams/schedule'
import { luckOf } from './luck'
import { careerOf, type SimulatedPlayer, simulatedPlayers } from './players'

/** In tenths of a percent. */
const ONE_RIGHT_OF_TWENTY = 50

export const examGradeOf = (player: SimulatedPlayer, { start }: Exam): number => Math.min(GRADUATE, careerOf(player, start).gradeNumber)

/** Nobody takes an exam all alone: where few are in a grade, those of the nearest ones join in. */
const FEWEST = 16

export function companyOfGrade(language: string, exam: Exam, grade: number): SimulatedPlayer[] {
  const near = simulatedPlayers(language)
    .map(player => ({ player, distance: Math.abs(examGradeOf(player, exam) - grade) }))
    .sort((one, other) => one.distance - other.distance)
  return near.filter(({ distance }, place) => distance === 0 || place < FEWEST).map(({ player }) => player)
}

/** How the player does in an exam: nothing before having found the time for it, and no score until it is finished. */
export function takeExam(player: SimulatedPlayer, { start, closes }: Exam, now: number): { score: number; seconds: number } | undefined {
  const { username, language, skill } = player
  const luck = (what: string) => luckOf(what, username, language, start)
  const begins = start + luck('begins') * 0.95 * (closes - start)
  if (luck('comes') > 0.65 + 0.3 * skill || begins > now) return undefined
  const seconds = Math.round(80 + 150 * luck('pace') * (1.2 - 0.6 * skill))
  const isFinished = begins + seconds * 1000 <= now && luck('gives up') > 0.04
  const right = Math.round(20 * (0.5 + 0.2 * skill + 0.35 * luck('form')))
  return isFinished ? { score: Math.min(20, right) * ONE_RIGHT_OF_TWENTY, seconds } : { score: 0, seconds: 0 }
}
