import { tell } from '../../platform/tell'
import { statisticsOf } from '../../questions/choiceQuestion'
import { isDefence, type ModeProps } from '../../questions/contract'
import { type AnswerRecord, WRONG_ANSWER_TIME } from '../../rules/battles/battleRecords'
import { isArenaBattle } from '../../rules/battles/battleRules'
import type { WordRecord } from '../../rules/course/courseRecords'
import { loc } from '../../rules/texts/loc'
import type { Afterwards } from './useAfterwards'

/** The verdict is seen before the answer is heard. */
export const UNTIL_SOUND = 350

/** What the battle is told of an answered question. */
type Answered = {
  /** What the game remembers as the last answer. */
  english: string
  item?: WordRecord
  isLetters?: boolean
  record?: AnswerRecord
  byVoice?: boolean
  globalVolume: number
}

function keepForArena(host: ModeProps, record: AnswerRecord | undefined, milliseconds: number): void {
  if (!record || !isArenaBattle(host.gameScreen)) return
  if (isDefence(host.gameScreen)) host.addQuestionToArena?.(record, milliseconds, 'defense')
  else host.addQuestionToArena?.(record, milliseconds)
}

/** `milliseconds` is false where no time counts. */
export function countAnswer(
  host: ModeProps,
  { item, isLetters, byVoice }: Pick<Answered, 'item' | 'isLetters' | 'byVoice'>,
  isRight: boolean,
  milliseconds: number | false,
): void {
  if (!item) return
  const { key, kind } = statisticsOf(item, isLetters)
  if (byVoice) host.setWordData?.(key, isRight, milliseconds, kind, item, 'isVoice')
  else host.setWordData?.(key, isRight, milliseconds, kind, item)
}

/** The hit of a right answer. */
export function reportRight(host: ModeProps, answered: Answered, hit: { power: number; xp: number }, milliseconds: number): void {
  tell(loc('Correct!', host.language))
  // In a defence the battle hands over a plain sound.
  if (isDefence(host.gameScreen)) host.playCorrect?.(undefined, answered.globalVolume)
  else host.playCorrect?.(answered.english)
  keepForArena(host, answered.record, milliseconds)
  host.setCurXp?.(hit.xp)
  if (isDefence(host.gameScreen)) host.setBattleQuestions?.('unmount')
  host.attack?.(hit.power, milliseconds)
}

/** Notes what was answered instead, and sounds. `marked` tells the battle at once, where it learns it no other way. */
export function reportWrong(host: ModeProps, answered: Answered, given: string, now: number, marked = false): void {
  const { english, item, byVoice, record, globalVolume } = answered
  tell(loc('Incorrect', host.language))
  if (!host.isTraining) host.consecutiveQuestionsAnswered?.(false)
  if (item) Object.assign(item, { lastIncorrect: given, lastIncorrectDate: now, lastType: byVoice ? 'voice' : 'normal' })
  if (isDefence(host.gameScreen)) host.playIncorrect?.(undefined, globalVolume)
  else host.playIncorrect?.(english, false, marked, item)
  keepForArena(host, record, WRONG_ANSWER_TIME)
}

/** In training the player may have to answer until it is right. */
export const asksAgain = ({ isTraining, goUntilCorrect }: ModeProps): boolean => Boolean(isTraining && goUntilCorrect)

/** The battle needs a moment to take the answered question away before the next one is drawn. */
const MOMENT = 50

/** Hides the question and asks for the next one. */
export function moveOn(host: ModeProps, { after, isCurrent }: Afterwards, { wrong = false, streak = 0 } = {}): void {
  if (streak && !host.isTraining) host.consecutiveQuestionsAnswered?.(streak)
  if (!isCurrent()) return
  if (wrong) host.setBattleQuestions?.('unmount', 'incorrect')
  else if (!isDefence(host.gameScreen)) host.setBattleQuestions?.('unmount')
  if (!isDefence(host.gameScreen)) host.setBattleQuestions?.()
  else after(MOMENT, () => isCurrent() && host.setBattleQuestions?.())
}

/** After a wrong answer, once it has been seen: the same question, or the next one. */
export function goOnAfterWrong(host: ModeProps, afterwards: Afterwards, askAgain: () => void): void {
  const { attackSpeed = 0 } = host
  if (asksAgain(host)) return void afterwards.after(3 * attackSpeed, askAgain)
  host.setCurXp?.(-1)
  afterwards.after(3 * attackSpeed, () => moveOn(host, afterwards, { wrong: true }))
}
