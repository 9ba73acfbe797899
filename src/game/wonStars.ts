import type { GradeBattleCategory, GradeSection } from '../rules/school/schoolRecords'
import { gradeBattleCategories } from '../rules/school/starCounts'
import type { Game } from './game'

/** The slot whose battle has just been won, with its new stars and those it had before. */
export type WonStars = { currentGradeIndex: number; category: GradeBattleCategory; index: number; starsToGoFor: number; stars: number }

/** Keeps the stars of a battle as soon as it is won: the game may be closed before the player comes back here. */
export function keepStars(game: Game, item: unknown): void {
  const sections = structuredClone(game.state.gradeBattlesArray)
  if (addStars(sections, item)) game.setCustom('gradeBattlesArray', sections, 'saveGame')
}

/** Writes the stars of a won battle into its slot. A slot that the player's sections don't have changes nothing. */
export function addStars(sections: readonly GradeSection[], item: unknown): WonStars | undefined {
  const { currentGradeIndex = -1, category, index = -1, starsToGoFor = 0, stars = 0 } = (item ?? {}) as Partial<WonStars>
  const slots = gradeBattleCategories.includes(category!) ? sections[currentGradeIndex]?.[category!] : undefined
  if (!slots || slots[index] === undefined) return undefined
  slots[index] = starsToGoFor
  return { currentGradeIndex, category: category!, index, starsToGoFor, stars }
}
