/*
 * Draws which kind of beast turns up in an area and what it asks, both by the beast's advantage. A
 * higher one makes a kind rarer and adds more weak spots to the categories. The tables of
 * categories and difficulties stand here too, with their texts.
 */
import type { BeastKind } from '../../rules/beasts/beastRecords'
import { type Chance, chance, drawOne } from '../../rules/chance'

/** How often a kind is met in the wild, by the advantage from which the weight counts. */
const weights: readonly (readonly [fromAdvantage: number, weight: number])[] = [
  [12, 1],
  [11, 2],
  [10, 3],
  [8, 5],
  [7, 12],
  [6, 18],
  [5, 24],
  [4, 36],
  [2, 60],
]
const COMMON = 160

/**
 * The first row that fits wins, so the rows must run from high to low. An advantage of 9 misses
 * 12, 11 and 10 and stops at 8, which gives 5. Below 2, or without an advantage, `COMMON` counts.
 */
export const getRarityFromAdvantage = (advantage = 0): number => weights.find(([from]) => advantage >= from)?.[1] ?? COMMON

/** One of the kinds that live in an area. A kind that is listed twice is met twice as often. */
export function getRandomBeast(kinds: readonly BeastKind[], luck: Chance = chance): BeastKind | undefined {
  const weightOf = ({ advantage }: BeastKind) => getRarityFromAdvantage(advantage)
  // A point on the weights laid end to end. With weights of 160 and 60 and a luck of 0.8 it is
  // 176: the first kind leaves 16, the second -44, so the second is met. Luck must stay below 1,
  // or no kind brings it under zero. An empty list gives undefined.
  let left = luck() * kinds.reduce((sum, kind) => sum + weightOf(kind), 0)
  return kinds.find(kind => {
    left -= weightOf(kind)
    return left < 0
  })
}

type Category = { text: string; battle: string; study?: string }

/** What a wild beast may ask. */
export const encounterCategories = {
  commonWords: { text: 'Common Words', battle: 'commonWordsFight', study: 'commonWords' },
  verbs: { text: 'Verbs', battle: 'verbsFight', study: 'verbs' },
  numbers: { text: 'Numbers', battle: 'numbersFight', study: 'numbers' },
  sentences: { text: 'Sentences', battle: 'sentencesFight', study: 'sentences' },
  grammar: { text: 'Grammar', battle: 'grammarFight', study: 'grammar' },
  letters: { text: 'Alphabet', battle: 'lettersFight', study: 'letters' },
  speech: { text: 'Speech', battle: 'speechFight', study: 'speech' },
  worst: { text: 'Worst Vocab', battle: 'worstFight', study: 'worstVocab' },
  slowest: { text: 'Slowest Vocab', battle: 'slowestFight', study: 'slowestVocab' },
  suggested: { text: 'Suggested Vocab', battle: 'suggestedFight', study: 'suggestedVocab' },
  lastSeen: { text: 'Last Seen', battle: 'lastSeenFight', study: 'lastSeen' },
  all: { text: 'All Vocab', battle: 'allCategories' },
} as const satisfies Record<string, Category>
type EncounterCategory = keyof typeof encounterCategories

/** The rarer the beast, the more it likes the player's weak spots. */
const weakSpots: readonly (readonly [fromAdvantage: number, category: EncounterCategory])[] = [
  [4, 'suggested'],
  [5, 'worst'],
  [6, 'lastSeen'],
  [7, 'slowest'],
  [8, 'worst'],
  [9, 'worst'],
  [10, 'slowest'],
  [11, 'worst'],
  [12, 'worst'],
]

/**
 * Repeated entries raise the odds. At an advantage of 8 without letters, five weak spots join the
 * six usual entries, so 'worst', listed twice by then, has 2 chances in 11.
 */
export function drawCategory(advantage: number, withLetters: boolean, luck: Chance = chance): EncounterCategory {
  const usual: EncounterCategory[] = ['commonWords', 'commonWords', 'verbs', 'numbers', 'sentences', 'grammar']
  const special = weakSpots.filter(([from]) => advantage >= from).map(([, category]) => category)
  return drawOne([...usual, ...(withLetters ? (['letters'] as const) : []), ...special], luck)
}

const difficulties = [
  {
    name: 'Easy',
    text: 'Beasts attack slower, less xp and less rare beasts will appear.',
    textShort: 'Opponent attacks slower, but you receive less XP. (Level up slower)',
    color: '#7dff6a',
  },
  {
    name: 'Normal',
    text: 'Beasts attack faster, more xp and more rare beasts will appear.',
    textShort: 'Opponent attacks normal speed, you receive normal XP. (Level up normal)',
    color: '#ffdf7a',
  },
  {
    name: 'Hard',
    text: 'Beasts attack very fast, max xp and the most rare beasts will appear.',
    textShort: 'Opponent attacks faster, and you receive max XP. (Level up faster)',
    color: '#ff8a7a',
  },
] as const
/**
 * Difficulties count from 1, so 1 is 'Easy'. A number outside 1 to 3, such as 0, gives 'Hard'.
 */
export const getDifficultyObj = (difficulty: number) => difficulties[difficulty - 1] ?? difficulties[2]
