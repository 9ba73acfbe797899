/*
 * Turns the name of a tab into the section or course list behind it, decides whether a grade may
 * see that tab, and words the advice for a locked section. Sections below 9 belong to the
 * Institution, and the packs are numbered on from there.
 */
import { INSTITUTION } from '../../rules/levelGates'

const categoryLists = new Map([
  ['Common Words', 'vocabCommonWords'],
  ['Numbers', 'vocabNumbers'],
  ['Verbs', 'vocabVerbs'],
  ['Sentences', 'vocabSentences'],
  ['Grammar', 'vocabGrammar'],
])
const FIRST_PACK = 9

/** The section behind a tab such as "Grade 3" or "Brightway Pack 2". */
function gradeOfTab(tab: string): number | undefined {
  const [, name, number] = /^(Grade|Brightway Pack) (\d+)$/.exec(tab) ?? []
  if (!name) return undefined
  // Packs count from 1: "Brightway Pack 2" is 2 + 9 - 1 = section 10.
  return name === 'Grade' ? Number(number) : Number(number) + FIRST_PACK - 1
}

export const getTabGrade = (tab: string): number | string => gradeOfTab(tab) ?? categoryLists.get(tab) ?? 'all'

/**
 * A name without a number counts as 0, so it shows from grade 0 on.
 */
export const showGradeTab = (tab: string, grade: number): boolean => (gradeOfTab(tab) ?? 0) <= grade

/** How to open a locked section. */
export function getHowToMessage(grade: unknown): string {
  if (typeof grade !== 'number' || Number.isNaN(grade)) return 'You must advance in the game to unlock this vocab.'
  if (grade < FIRST_PACK) {
    const level = (INSTITUTION[grade - 1] ?? 0) + 3
    return `You must advance to grade ${grade} in the Institution to unlock this vocab.\n\nA level ${level} beast is recommended to defeat the teachers to get to this grade.`
  }
  if (grade === FIRST_PACK) return 'You must graduate from the Institution to unlock this vocab.'
  // Section 10 gives 1 * 25 + 1 = level 26; from section 14 on it stays at 126.
  const stage = Math.min(grade - FIRST_PACK, 5) * 25 + 1
  return `You must advance to level ${stage} on Brightway Road to unlock this vocab.`
}
