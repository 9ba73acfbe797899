import { hasOwnList } from '../questions/contract'
import { launchOf } from '../rules/battles/battleLaunch'
import { type BattleKey, battleKeys, type ScreenKey, screenKeys } from '../rules/screenKeys'
import type { State } from './state'

export type QuestionMode = 'Questions' | 'Matching' | 'Sentences' | 'Grammar' | 'ArenaQuestions'
type PlainKey = Exclude<ScreenKey, BattleKey | 'blankScreen'>
/** What fills the room for the screen. Where nothing does, the bars around it stay, so the player can leave. */
type Place = { screen: PlainKey } | { battle: BattleKey; mode?: QuestionMode } | 'empty'

type Routed = Pick<
  State,
  'gameScreen' | 'gameScreenProps' | 'battling' | 'battleQuestions' | 'voiceSwitch' | 'lastBrightwayType' | 'battleVocab' | 'language'
>

/** Question modes by the number drawn for the question: each up to a number, that one included. */
type Ranges = readonly (readonly [upTo: number, mode: QuestionMode])[]
const ranges = {
  words: [
    [4, 'Questions'],
    [Infinity, 'Matching'],
  ],
  verbs: [
    [4, 'Questions'],
    [5, 'Matching'],
  ],
  letters: [[Infinity, 'Questions']],
  sentences: [[Infinity, 'Sentences']],
  grammar: [[Infinity, 'Grammar']],
  arena: [
    [11, 'Questions'],
    [15, 'Matching'],
    [20, 'Sentences'],
  ],
  mixed: [
    [10, 'Questions'],
    [14, 'Matching'],
    [17, 'Sentences'],
    [20, 'Grammar'],
  ],
} as const satisfies Record<string, Ranges>

/** Every other battle mixes all modes. */
const battleRanges: { [Key in BattleKey]?: Ranges } = {
  numbersFight: ranges.words,
  commonWordsFight: ranges.words,
  verbsFight: ranges.verbs,
  lettersFight: ranges.letters,
  sentencesFight: ranges.sentences,
  grammarFight: ranges.grammar,
  arenaBattleAttack: ranges.arena,
}

/** Some clan bosses ask from one category only. */
const bossRanges = new Map<unknown, Ranges>([
  ['common_words', ranges.words],
  ['numbers', ranges.words],
  ['verbs', ranges.words],
  ['sentences', ranges.sentences],
  ['grammar', ranges.grammar],
])

const itemModes = new Map<unknown, QuestionMode>([
  ['questions', 'Questions'],
  ['commonWords', 'Questions'],
  ['numbers', 'Questions'],
  ['verbs', 'Questions'],
  ['sentences', 'Sentences'],
  ['grammar', 'Grammar'],
])

const isBattle = (key: string): key is BattleKey => (battleKeys as readonly string[]).includes(key)

/** Chooses what to draw for the state: a screen, or the battle with the mode that asks the current question. */
export function route(state: Routed): Place {
  const { gameScreen: key, battling, battleQuestions, language } = state
  if (!isBattle(key)) {
    if (battling && (key === 'grammar' || key === 'speech' || key === 'handsFree')) return 'empty'
    return { screen: key !== 'blankScreen' && screenKeys.includes(key) ? key : 'mainMenu' }
  }
  if (key === 'arenaBattleDefend') return { battle: key, mode: 'ArenaQuestions' }
  if (!battling || battleQuestions === 'unmount') return { battle: key }
  const mode = hasOwnList(key) ? modeOfItem(state) : modeOfDraw(state, key)
  if (!mode) return 'empty'
  // Thai grammar is asked as multiple choice.
  return { battle: key, mode: mode === 'Grammar' && language === 'Thai' ? 'Questions' : mode }
}

function modeOfDraw({ battleQuestions, gameScreenProps, voiceSwitch }: Routed, key: BattleKey): QuestionMode | undefined {
  const boss = key === 'clanBossesBattle' ? bossRanges.get(launchOf(gameScreenProps).attackName) : undefined
  const mode = (boss ?? battleRanges[key] ?? ranges.mixed).find(([upTo]) => Number(battleQuestions) <= upTo)?.[1]
  // Pairs can't be matched by speaking.
  return mode === 'Matching' && voiceSwitch ? 'Questions' : mode
}

function modeOfItem({ battleQuestions, battleVocab, lastBrightwayType }: Routed): QuestionMode | undefined {
  if (lastBrightwayType?.name === 'Matching') return 'Matching'
  return itemModes.get(battleVocab?.[Number(battleQuestions)]?.type)
}
