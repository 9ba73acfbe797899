import { beasts } from '../beasts/beastKinds'
import { getLegendaryBeast } from '../beasts/legendaryBeasts'
import { type Chance, chance, drawOne } from '../chance'
import { categoryNames } from '../course/categoryNames'
import { isOnRoad } from '../course/grades'
import type { PassLevel } from '../rewards/rewardRecords'
import { extractNumber } from '../texts/numberTexts'
import type { GradeValue } from '../values'
import type { GradeBattleCategory, GradeSection, StarReward } from './schoolRecords'

const STARS_OF_A_SLOT = 3
const STAGES_OF_A_ROAD = 25
/** The last section of the Institution: the first road has the number after it. */
const LAST_SCHOOL = 8

export const gradeBattleCategories: readonly GradeBattleCategory[] = ['commonWords', 'numbers', 'verbs', 'sentences', 'grammar', 'letters']

/** The title of each category. */
export const categoryTitles: Readonly<Record<GradeBattleCategory, string>> = { ...categoryNames, letters: 'Letters' }

/** 1 Easy, 2 Normal, 3 Hard. */
type Difficulty = number

/** The battle to fight next. On a road `stars` is 1 for a beaten stage, and `categoryName` the player's grade. */
export type BattleSpot = {
  category: GradeBattleCategory
  categoryName: string
  index: number
  stars: number
  beast: string
  starsToGoFor: number
}
export type NoBattleSpot = { category: 'none'; index: 0 }
/** The same as it is offered: a battle that the player chose says nothing of stars to go for. */
export type OfferedBattle =
  (Omit<BattleSpot, 'categoryName' | 'starsToGoFor'> & Partial<BattleSpot>) | (NoBattleSpot & { beast?: undefined })

const categoriesWith = (letters: boolean) => (letters ? gradeBattleCategories : gradeBattleCategories.slice(0, -1))

/** Draws an opponent for every slot that has none, in the sections themselves, so that it is drawn only once. */
export function fillInBeasts(sections: readonly GradeSection[], luck: Chance = chance): GradeSection[] {
  for (const section of sections) {
    const { maxBeastAdvantage = -1 } = section
    const pool = Object.values(beasts).filter(({ advantage }) => advantage <= maxBeastAdvantage)
    for (const category of gradeBattleCategories) {
      const kinds = section[`${category}Beasts`]
      if (kinds) section[`${category}Beasts`] = kinds.map(kind => kind || (pool.length ? drawOne(pool, luck).img : 'wolf'))
    }
  }
  return [...sections]
}

/** The stars that the next battle on a slot is worth: more than it has, and no fewer than the difficulty. */
export function getNextStars(stars: number, difficulty: Difficulty): number {
  if (stars === 0) return difficulty
  return stars === 1 && difficulty < 3 ? 2 : 3
}

/** The slot with the fewest stars. Easy finishes one category after the other, Normal and Hard take the categories in turn. */
export function findSpotToHighlight(
  section: GradeSection | null | undefined,
  grade: GradeValue,
  difficulty: Difficulty,
  useLetters: boolean,
): BattleSpot | NoBattleSpot {
  const slots = section ? categoriesWith(useLetters && !section.isBW).flatMap(category => slotsOf(section, category)) : []
  if (difficulty >= 2) slots.sort((a, b) => a.index - b.index)

  const full = section?.isBW ? 1 : STARS_OF_A_SLOT
  const fewest = Math.min(...slots.map(({ stars }) => stars))
  const slot = slots.find(({ stars }) => stars === fewest && stars < full)
  if (!slot) return { category: 'none', index: 0 }

  const { category, index, stars, beast } = slot
  const categoryName = section?.isBW ? String(grade) : ''
  return { category, categoryName, index, stars, beast, starsToGoFor: getNextStars(stars, difficulty) }
}

function slotsOf(section: GradeSection, category: GradeBattleCategory) {
  const kinds = section[`${category}Beasts`]
  if (!kinds) return []
  return (section[category] ?? []).map((stars, index) => ({ category, index, stars, beast: kinds[index] ?? '' }))
}

export type SectionStars = { totalNeeded: number; current: number }
export type StarsSummary = { gradeArray: SectionStars[]; total: number; totalPossible: number }

/** The stars won in the Institution, and how many each section needs before its teachers can be fought. */
export function getStarsObj(sections: readonly GradeSection[], useLetters: boolean, difficulty: Difficulty): StarsSummary {
  const summary: StarsSummary = { gradeArray: [], total: 0, totalPossible: 0 }
  for (const section of sections) {
    const stars = section.isBW ? [] : categoriesWith(useLetters).flatMap(category => section[category] ?? [])
    const current = stars.reduce((sum, won) => sum + won, 0)
    const possible = stars.length * STARS_OF_A_SLOT
    summary.gradeArray.push({ totalNeeded: Math.floor(possible / neededPart(difficulty)), current })
    summary.total += current
    summary.totalPossible += possible
  }
  return summary
}

/** Harder battles bring more stars, so fewer of them are asked for: one in so many. */
function neededPart(difficulty: Difficulty): number {
  if (difficulty === 3) return 4
  return difficulty === 2 ? 3 : 2
}

/** The position of the last slot that has a star. */
export const getUnlocked = (stars: readonly number[]): number =>
  Math.max(
    0,
    stars.findLastIndex(won => won !== 0),
  )

/** Gives a road section, in place, the stages that the player has beaten and the beasts that wait there. */
export function changeGradeBattlesObj(section: GradeSection, grade: GradeValue): GradeSection {
  if (!section.isBW || !isOnRoad(grade)) return section
  const firstStage = (section.id - LAST_SCHOOL - 1) * STAGES_OF_A_ROAD + 1
  const nextStage = extractNumber(grade)
  const categories = categoriesWith(false)
  const slots = STAGES_OF_A_ROAD / categories.length
  for (const [place, category] of categories.entries()) {
    const stages = Array.from({ length: slots }, (_, index) => firstStage + place * slots + index)
    section[category] = stages.map(stage => Number(stage < nextStage))
    section[`${category}Beasts`] = stages.map(stage => getLegendaryBeast(stage))
  }
  return section
}

/** How many rewards the stars have reached that wait to be collected. */
export const countUnclaimedRewards = (stars: number, rows: readonly StarReward[]): number =>
  rows.filter(({ tokens, reward }) => tokens <= stars && !reward.collected).length

/** Where the stars stand on the reward track, which has a row for every ten. */
export const createStarsObj = (stars: number): PassLevel => ({
  index: Math.floor(stars / 10),
  current: 10,
  total: 0,
  percent: (stars % 10) * 10,
  unclaimedRewards: 0,
  unclaimedExtra: 0,
  errorHappened: false,
})

/** A round number of words that a learner of this section may know. */
export const getVocabEstimation = (count?: number): number => customRoundUp(((count || 100) * 12) / 10)

function customRoundUp(number: number): number {
  let step = 500
  if (number < 1000) step = 100
  if (number < 300) step = 50
  if (number < 100) step = 10
  return Math.ceil(number / step) * step
}

export function getBackgroundFromStarsToGoFor(stars: number): 'meadow' | 'forest' | 'caves' {
  if (stars === 1) return 'meadow'
  return stars === 2 ? 'forest' : 'caves'
}
