import { type AnswerRecord, WRONG_ANSWER_TIME } from '../../src/rules/battles/battleRecords'
import { getHeroHit } from '../../src/rules/battles/hits'
import { luckOf } from './luck'
import type { SimulatedPlayer } from './players'

/** What a good answer takes in seconds, and what the game makes of it. */
const kinds: Readonly<Record<string, { seconds: number; power: number }>> = {
  questions: { seconds: 2.6, power: 1 },
  grammar: { seconds: 4, power: 1.3 },
  sentences: { seconds: 7.5, power: 2.4 },
  matching: { seconds: 7, power: 3 },
}
const arena = { key: 'arenaBattleAttack', voiceSwitch: false, isIos: false }

type Answer = { time: number; hit?: number }

/** How the player answers a question: the better, the quicker and the more often right. `pace` above 1 takes more time. */
export function answer(
  { skill }: SimulatedPlayer,
  { which }: AnswerRecord,
  attack: number,
  pace: number,
  ...seed: (string | number)[]
): Answer {
  if (luckOf('wrong', ...seed) < 0.22 - 0.18 * skill) return { time: WRONG_ANSWER_TIME }
  const { seconds, power } = kinds[which ?? 'questions'] ?? kinds.questions!
  const time = Math.round(1000 * seconds * pace * (1.5 - 0.8 * skill) * (0.7 + 0.7 * luckOf('time', ...seed)))
  return { time, hit: getHeroHit(attack, power, time, arena, () => luckOf('hit', ...seed)) }
}
