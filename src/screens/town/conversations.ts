import { inLatin } from '../../questions/latinAnswer'
import { speakersOf, taughtIn } from '../../rules/course/languages'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import { talks } from './talks'
import { hints } from './talks/hints'
import { readAnswer } from './talks/latin'
import type { TalkLine, Talks } from './talks/talkRecords'

export type Speaker = keyof Talks

type Line = {
  them: string
  /** Tells in the player's language what was said. */
  hint: string
  /** What the player is to answer, in the player's language. */
  translated: string
  /** The answers that are right. */
  you: readonly string[]
  /** The same in Latin letters, for a language with another script. */
  latin: readonly string[]
  /** One of them, complete. */
  model: string
  /** The answers are only what stands around the player's own words. */
  hasOwnWords: boolean
}

type Conversation = {
  start: string
  end: string
  finished: string
  reward: RewardItem & { type: 'points' | 'coins'; amount: number }
  conversation: Line[]
}

const readAnswers = (line: TalkLine, language: string): string[] =>
  answersOf(line).flatMap(answer => {
    const reading = readAnswer(answer, language) ?? inLatin(answer, language)
    return reading === answer ? [] : [reading]
  })

const answersOf = ([, you]: TalkLine): string[] => you.split(' / ')
const modelOf = (line: TalkLine): string => bound([answersOf(line)[0], line[2]].filter(Boolean).join(' '))
/** French puts a blank before these signs, at which no line may end. */
const bound = (text: string): string => text.replace(/ (?=[?!:;])/g, '\u00a0')

const comeBack: Record<Speaker, string> = {
  lyss: 'Wow! That was great! Come back when you graduate from this grade and we can have another conversation.',
  liam: 'You are learning fast! Come back next semester and we can have another conversation.',
}

/** One of the four conversations with Lyss or Liam, for the players of a course. */
export function getConversation(course: string, speaker: Speaker, index: number): Conversation {
  const isFirst = index === 0
  const speakers = speakersOf(course)
  const own = speakers && talks[speakers][speaker][index]
  const lines = talks[taughtIn(course)][speaker][index] ?? []
  return {
    start: isFirst && speaker === 'liam' ? "Hey, let's have a conversation!" : "Hey let's have a conversation!",
    end: isFirst ? comeBack[speaker] : 'Wow! That was great!',
    finished: 'You have already collected your rewards from this conversation, would you like to try again anyways?',
    reward: speaker === 'liam' && index === 1 ? { type: 'coins', amount: 100 } : { type: 'points', amount: 2 },
    conversation: lines.map((line, at) => {
      const ownLine = own?.[at]
      const [hint = '', translated = ''] = ownLine ? [ownLine[0], modelOf(ownLine)] : (hints[speaker][index]?.[at] ?? [])
      const latin = readAnswers(line, taughtIn(course))
      return { them: bound(line[0]), hint, translated, you: answersOf(line), latin, model: modelOf(line), hasOwnWords: line.length > 2 }
    }),
  }
}

const LAST_CONVERSATION = 3

/** The first conversation that is still to be rewarded, of those that the grade has opened; then the last one again. */
export function getCurrentConversation(grade: number, finished: readonly boolean[]): { index: number; collected: boolean } {
  const open = finished.slice(0, Math.min(grade, LAST_CONVERSATION) + 1)
  const next = open.indexOf(false)
  return next < 0 ? { index: open.length - 1, collected: true } : { index: next, collected: false }
}
