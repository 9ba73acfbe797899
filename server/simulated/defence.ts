/*
 * Lets a simulated player answer an attack that somebody has already played. defend replays the
 * recorded questions one by one, draws the player's time and hit for each, and lowers the life of
 * the slower side until one has none left or the questions run out. The battle's id seeds the
 * draws, so the same battle ends the same way again.
 */
import { readableQuestions } from '../../src/questions/recordedQuestions'
import { createResults } from '../../src/rules/battles/arenaAnswers'
import { type AnswerRecord, WRONG_ANSWER_TIME } from '../../src/rules/battles/battleRecords'
import { percentOf } from '../../src/rules/battles/hits'
import { MINUTE } from '../../src/rules/clock'
import { quickMessages } from '../../src/rules/social/quickMessages'
import type { Battle, Outcome } from '../arena/battles'
import { answer } from './answers'
import { luckOf, pick } from './luck'
import type { SimulatedPlayer } from './players'

/**
 * The wait grows by powers between these bounds, which favours short ones: luck 0 gives 3 minutes,
 * 0.5 about 13, and near 1 almost 55.
 */
const SOONEST = 3 * MINUTE
const LATEST = 55 * MINUTE

/** How long an attack waits until the player finds the time for it. */
export const waitingTime = (id: string): number => Math.round(SOONEST * (LATEST / SOONEST) ** luckOf('wait', id))

/** Fights the defence by the game's own rules: each question goes to the faster side, and the win to whoever has more life left. */
export function defend(
  player: SimulatedPlayer,
  { id, language, record, questions }: Pick<Battle, 'id' | 'language' | 'record' | 'questions'>,
): Outcome {
  const asked = readableQuestions(questions)
  const answers: AnswerRecord[] = []
  const life = { attacker: record.a_life, defender: record.d_life }
  const won = { attacker: 0, defender: 0 }
  for (const [place, question] of asked.entries()) {
    const { time, hit } = answer(player, question, record.d_attack, 1, id, place)
    // The player's time and hit go into the fields named for an attacker, although this side
    // defends.
    answers.push({ startTime: 0, attacker: time, attack: hit, sentenceMatches: [] })
    // A tie goes to the attacker, provided that answer was right. When both are wrong, nobody
    // scores and no life is lost.
    if (time < question.attacker) {
      won.defender++
      life.attacker = Math.max(0, life.attacker - (hit ?? 0))
    } else if (question.attacker < WRONG_ANSWER_TIME) {
      won.attacker++
      life.defender = Math.max(0, life.defender - (question.attack ?? 0))
    }
    // The remaining questions stay unanswered, so `answers` can be shorter than `asked`.
    if (life.attacker === 0 || life.defender === 0) break
  }
  const a_percent = percentOf(life.attacker, record.a_life)
  const d_percent = percentOf(life.defender, record.d_life)
  // Equal percentages go to the defender.
  const winner = d_percent >= a_percent ? 'defender' : 'attacker'
  const says = quickMessages(language)[winner === 'defender' ? 'win' : 'lose']
  return {
    status: 'defended',
    winner,
    record: {
      a_percent,
      d_percent,
      a_won: won.attacker,
      d_won: won.defender,
      d_message: luckOf('talk', id) < 0.5 ? pick(says, 'words', id) : '',
      results: JSON.stringify(createResults(asked, answers)),
    },
  }
}
