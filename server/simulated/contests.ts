import { GRADUATE } from '../../src/rules/course/grades'
import type { Round } from '../contests/rounds'
import { luckOf } from './luck'
import { careerOf, type SimulatedPlayer, simulatedPlayers } from './players'

export const gradeIn = (player: SimulatedPlayer, { start }: Round): number => Math.min(GRADUATE, careerOf(player, start).gradeNumber)

/** Nobody competes all alone: where few are in a grade, those of the nearest ones join in. */
const FEWEST = 16

export function companyOfGrade(language: string, round: Round, grade: number): SimulatedPlayer[] {
  const near = simulatedPlayers(language)
    .map(player => ({ player, distance: Math.abs(gradeIn(player, round) - grade) }))
    .sort((one, other) => one.distance - other.distance)
  return near.filter(({ distance }, place) => distance === 0 || place < FEWEST).map(({ player }) => player)
}

/** When the player finds the time to take part; not every time. */
function beginOf({ username, language, skill }: SimulatedPlayer, { start, closes }: Round): number | undefined {
  if (luckOf('comes', username, language, start) > 0.65 + 0.3 * skill) return undefined
  return start + luckOf('begins', username, language, start) * 0.95 * (closes - start)
}

/** In tenths of a percent. */
const ONE_RIGHT_OF_TWENTY = 50

/** How the player does in an exam: nothing before having begun, and no score until it is finished. */
export function takeExam(player: SimulatedPlayer, exam: Round, now: number): { score: number; seconds: number } | undefined {
  const { username, language, skill } = player
  const luck = (what: string) => luckOf(what, username, language, exam.start)
  const begins = beginOf(player, exam)
  if (begins === undefined || begins > now) return undefined
  const seconds = Math.round(80 + 150 * luck('pace') * (1.2 - 0.6 * skill))
  const isFinished = begins + seconds * 1000 <= now && luck('gives up') > 0.04
  const right = Math.round(20 * (0.5 + 0.2 * skill + 0.35 * luck('form')))
  return isFinished ? { score: Math.min(20, right) * ONE_RIGHT_OF_TWENTY, seconds } : { score: 0, seconds: 0 }
}

const BOSSES = 7

/** How far the player has come with the bosses of the League: each one is a little harder, and not everybody has time for all. */
export function fightBosses(player: SimulatedPlayer, round: Round, now: number) {
  const { username, language } = player
  const luck = (what: string) => luckOf(what, username, language, round.start)
  const joined = beginOf(player, round)
  if (joined === undefined || joined > now) return undefined
  const strength = 0.75 + 0.45 * luckOf('strength', username, language) + 0.25 * luck('league form')
  const pause = ((round.closes - joined) / (BOSSES + 1)) * (0.2 + 0.75 * luck('pause'))
  const planned = Math.ceil(BOSSES * (0.35 + luck('patience')))
  const fought = Math.min(BOSSES, planned, Math.floor((now - joined) / pause))
  const scores = Array.from({ length: BOSSES }, (_, boss) => {
    if (boss >= fought) return 0
    const taken = strength - 0.13 * boss + 0.2 * luck(`boss ${boss}`)
    return Math.round(1000 * Math.min(1, Math.max(0.08, taken)))
  })
  return {
    scores,
    score: scores.reduce((sum, score) => sum + score, 0),
    reached: Math.floor(joined + fought * pause),
    joined: Math.floor(joined),
  }
}
