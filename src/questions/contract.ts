import type { AnswerRecord } from '../rules/battles/battleRecords'
import type { CourseList, WordRecord } from '../rules/course/courseRecords'
import type { StatisticsKind } from '../rules/course/wordKeys'

/** What a question is drawn from. The server's simulated players hand over the same. */
export type QuestionSource = {
  /** The battle's screen key. */
  gameScreen?: string
  gameScreenProps?: Record<string, unknown> | false
  language: string
  /** The highest course section that the battle draws from. */
  grade?: number
  vocabCommonWords?: CourseList
  vocabNumbers?: CourseList
  vocabVerbs?: CourseList
  vocabGrammar?: CourseList
  vocabLetters?: CourseList | null
  sentences?: CourseList
  /** The part of one list that the player chose for this battle. */
  currentBattleVocab?: CourseList | null
  /** The items of a battle with a list of its own. */
  brightwayQuestions?: readonly WordRecord[] | false
  /** The number drawn for the question; with a list of its own, the place of the asked item in it. */
  battleQuestions?: number | 'unmount'
  questionCount?: number
  lastAnswerEnglish?: string
  studyDifficulty?: number
  /** Draw from every section up to `grade`. */
  allVocab?: boolean
  mixInLetters?: boolean
  speechRoadLevel?: number
  voiceSwitch?: boolean
  isTraining?: boolean
  masteredVocabOnly?: boolean
  alreadyMastered?: Readonly<Record<string, unknown>>
  showNativeChars?: boolean
  /** A ready question, the asked item first. */
  question?: readonly WordRecord[]
  /** What an attacker was asked, to be asked again. */
  arenaQuestion?: AnswerRecord
}

type Verdict = 'correct' | 'incorrect'

/** What the modes tell a battle. */
type BattleCallbacks = {
  attack: (power: number, milliseconds: number) => void
  setCurXp: (change: number) => void
  setWordData: (
    key: string,
    right: boolean,
    milliseconds: number | false,
    kind: StatisticsKind,
    item?: WordRecord,
    voice?: 'isVoice',
  ) => void
  confuseHero: (
    confused: true,
    shown: string,
    english: string,
    chosen: string,
    kind: 'questions' | 'matching' | 'sentences' | 'grammar',
    matching?: string,
    sentenceMatches?: WordRecord['sentenceMatches'],
    grade?: number,
    secondForm?: string,
  ) => void
  consecutiveQuestionsAnswered: (count: number | false) => void
  setCorrect?: (correct: true) => void
  setBattleQuestions: (step?: 'unmount', verdict?: Verdict) => void
  addQuestionToArena: (record: AnswerRecord, milliseconds: number, side?: 'defense') => void
  setCustom: (name: 'masteredVocabOnly' | 'voiceSwitch', value: false) => void
  /** A matching board and a defence pass a plain sound effect here, which takes a volume first. */
  playCorrect: (english?: string, globalVolume?: number) => void
  playIncorrect: (english?: string, silent?: boolean | number, marked?: boolean, item?: WordRecord) => void
}

/** Takes the verdict of an exam or a race; the last value is how many steps a race counts. */
type SetAs = (verdict: Verdict, question: string, rightAnswer: string, given: string, observing?: null, weight?: number) => void

/** How an answer is taken and shown. */
export type AnswerSettings = {
  pause?: boolean | number
  pauseTime?: number
  attackSpeed?: number
  goUntilCorrect?: boolean
  battling?: boolean
  playTtsAudio?: boolean
  muteTts?: boolean
  /** The voice that reads the study language aloud. */
  defaultLanguage?: string
  /** The language in which the microphone listens. */
  voice?: string
  sleepMode?: boolean
  preVerbsObj?: Readonly<Record<string, unknown>>
  /** A race shows the course the other way round. */
  usesOppositeLanguage?: boolean
  isTextSmall?: boolean
  isDash?: boolean
  /** How the watched racer answered. */
  showAnswer?: string
  addToArrayOfLoaded?: (answered: unknown[]) => void
  setAs?: SetAs
}

/** What a host hands to a question mode. A battle passes its callbacks; an exam or a race a question and `setAs`. */
export type ModeProps = QuestionSource & AnswerSettings & Partial<BattleCallbacks>

/** These battles ask from a list of their own. */
export const hasOwnList = (gameScreen?: string): boolean =>
  gameScreen === 'brightwayFight' || gameScreen === 'speechFight' || gameScreen === 'handsFreeFight'

/** Answers are spoken only where a battle asks anew. */
export const isSpoken = ({ voiceSwitch, question, gameScreen }: QuestionSource): boolean =>
  Boolean(voiceSwitch) && !question && !isDefence(gameScreen)

export const isDefence = (gameScreen?: string): boolean => gameScreen === 'arenaBattleDefend'
