import { ATTACK_HANDICAP } from '../../rules/battles/answerSpeed'
import { type ArenaResultRow, WRONG_ANSWER_TIME } from '../../rules/battles/battleRecords'
import { SECOND } from '../../rules/clock'

/** A longer time stands for a wrong answer. */
const LONGEST = 999_999_999

export type AnswerText = { speed: string; attack: string; isWrong: boolean; isFaster: boolean }

function textOf(time: number, attack: number | undefined, other: number): AnswerText {
  const isWrong = time >= WRONG_ANSWER_TIME
  return {
    speed: time > LONGEST ? 'Incorrect' : (time / SECOND - ATTACK_HANDICAP).toFixed(3),
    // Only the faster side has hit.
    attack: attack && !(other < time) ? String(Math.round(attack)) : '',
    isWrong,
    isFaster: !isWrong && time < other,
  }
}

/** How both sides have answered a question. */
export const answerTexts = ({ a_speed, a_attack, d_speed, d_attack }: ArenaResultRow): { attacker: AnswerText; defender: AnswerText } => ({
  attacker: textOf(a_speed, a_attack, d_speed),
  defender: textOf(d_speed, d_attack, a_speed),
})
