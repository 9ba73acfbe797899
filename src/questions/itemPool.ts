import { type Chance, drawOne, getRandomInt } from '../rules/chance'
import type { CourseList, WordRecord } from '../rules/course/courseRecords'
import { getUnmasteredWords, removeSectionHeaders } from './answerOptions'
import type { QuestionSource } from './contract'

/** The items of some sections of a list, without captions. */
export const itemsOf = (list: CourseList | null | undefined, from: number, to: number): WordRecord[] =>
  removeSectionHeaders((list ?? []).slice(Math.max(0, from), to + 1).flatMap(section => section?.words ?? []))

/** These battles always draw from all sections. */
const wideBattles: readonly unknown[] = ['theLeagueBattle', 'clanBossesBattle', 'arenaBattleAttack', 'speechFight']

/** The items up to a section. Every other draw takes that section alone, so that new words come up often enough. */
export function drawSections(source: QuestionSource, list: CourseList, section: number, luck: Chance): WordRecord[] {
  const { gameScreen, currentBattleVocab, allVocab, speechRoadLevel } = source
  const coin = gameScreen === 'speechInstitution' ? (speechRoadLevel ? 0 : 1) : getRandomInt(0, 1, luck)
  const alone = coin === 1 && !wideBattles.includes(gameScreen) && !allVocab && !currentBattleVocab
  const last = currentBattleVocab?.length ? Math.min(section, currentBattleVocab.length - 1) : section
  const items = itemsOf(list, alone ? last : 0, last)
  return items.length ? items : itemsOf(list, 0, last)
}

const LAST_PLACEMENT_SECTION = 8

/** A placement test goes a section further every five questions. `first` is the number of the first one. */
export const placementSection = (questionCount: number, first = 1): number =>
  Math.min(LAST_PLACEMENT_SECTION, Math.floor((questionCount - first) / 5))

/** What to draw from: the player's part of a list, or else the whole one. A placement test asks one section at a time. */
export function chooseItems(source: QuestionSource, whole: CourseList | undefined, first: number, luck: Chance): WordRecord[] {
  const { gameScreen, currentBattleVocab, grade = 0, questionCount = first } = source
  const list = currentBattleVocab ?? whole ?? []
  if (gameScreen !== 'placementTest') return drawSections(source, list, grade, luck)
  const section = placementSection(questionCount, first)
  return itemsOf(list, section, section)
}

export type Unmastered = { item?: WordRecord; allMastered: boolean }

/** In a training on what isn't mastered yet: one such item, or the news that none is left. */
export function getUnmasteredCorrect(
  { isTraining, masteredVocabOnly, alreadyMastered = {} }: QuestionSource,
  pool: readonly WordRecord[],
  luck: Chance,
): Unmastered {
  if (!isTraining || !masteredVocabOnly) return { allMastered: false }
  const left = getUnmasteredWords(pool, alreadyMastered)
  return left.length ? { item: drawOne(left, luck), allMastered: false } : { allMastered: true }
}

/** On the easiest level these battles show fewer answers. */
const easyBattles: readonly unknown[] = [
  'commonWordsFight',
  'numbersFight',
  'sentencesFight',
  'grammarFight',
  'verbsFight',
  'allCategories',
  'brightwayFight',
  'speechFight',
]
export const isEasy = ({ gameScreen, studyDifficulty }: QuestionSource): boolean =>
  studyDifficulty === 1 && easyBattles.includes(gameScreen)
