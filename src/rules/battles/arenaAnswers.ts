import type { AnswerRecord, ArenaResultRow } from './battleRecords'

/** The question as the match list shows it. */
function getQuestion({ which, englishAnswerArray, title, answerArray, answer }: AnswerRecord): string | undefined {
  if (which === 'sentences') return englishAnswerArray
  if (which === 'grammar') return title
  if (which !== 'matching') return answer
  if (!Array.isArray(answerArray)) return 'Unknown'
  return answerArray
    .map(({ english }) => `${english}, `)
    .reverse()
    .join('')
}

/** Both sides' answers to the same questions, as far as both have answered. */
export const createResults = (attacker: readonly AnswerRecord[], defender: readonly AnswerRecord[]): ArenaResultRow[] =>
  attacker.slice(0, defender.length).map((attack, place) => ({
    answer: getQuestion(attack),
    answerSpanish: attack.answerSpanish,
    a_speed: attack.attacker,
    a_attack: attack.attack,
    d_speed: (defender[place] as AnswerRecord).attacker,
    d_attack: defender[place]?.attack,
  }))

/** How many answers there are and what the last one did. */
export function getAttackDetails(answers: readonly AnswerRecord[] | null | undefined): { attackNumber: number; attack: number } | false {
  if (!answers?.length) return false
  return { attackNumber: answers.length, attack: Math.floor(answers.at(-1)?.attack ?? 0) }
}

/** Writes the damage onto the last answer itself. */
export function setAttack(answers: readonly AnswerRecord[], attack: number): void {
  const last = answers.at(-1)
  if (last) last.attack = attack
}
