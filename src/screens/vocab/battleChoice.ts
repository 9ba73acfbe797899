import { sectionNames } from '../../rules/course/studyCategories'

/** What the player chose for the next battle: sections left out of a plain list, tabs taken from a category. */
type BattleChoice = { sectionsToRemove: readonly number[]; sectionsToAdd: readonly string[] }
type Action = 'add' | 'remove'

/** A plain list without a section, or with it again. */
export const changeSections = (removed: readonly number[], action: Action, section: number): number[] =>
  action === 'remove' ? [...removed, section] : removed.filter(other => other !== section)

/** The tabs of a category with one more, or without it. "All" stands for every other tab. */
export function changeTabs(added: readonly string[], action: Action, name: string, items: readonly string[]): string[] {
  if (action === 'remove') return added.filter(other => other !== name)
  return name === 'All' ? items.filter(other => other !== 'All') : [...added, name]
}

/** The study lists for speaking. */
export const isSpoken = (screen: string) => screen === 'speech' || screen === 'handsFree'
const isEverything = (added: readonly string[], items: readonly string[]) => items.includes('All') && added.length >= items.length - 1

type Category = { items: readonly string[]; selected: string; screen: string }

/** Whether a tab of a category takes part in the battle. */
export function isTabIn(name: string, added: readonly string[], { items, selected, screen }: Category): boolean {
  if (name === 'All' && (isEverything(added, items) || (isSpoken(screen) && !added.length))) return true
  return added.length ? added.includes(name) : name === selected
}

const LONGEST = 29
const OPEN = 'All Unlocked Grades'

type Shown = BattleChoice & {
  screen: string
  /** Only of a category. */
  items?: readonly string[]
  selected?: string
  search: string
  battleWithSearchResults: boolean
}

/** What the next battle is fought with. `texts` gives the tabs their names in the player's language. */
export function getSelection(shown: Shown, texts = (name: string) => name): string {
  const text = describe(shown, texts)
  return text.length > LONGEST ? `${text.slice(0, LONGEST)}...` : text
}

function describe(
  { screen, items, selected = '', search, battleWithSearchResults, sectionsToRemove, sectionsToAdd }: Shown,
  texts: (name: string) => string,
): string {
  if (!items) return sectionsToRemove.length ? `All Except: ${sectionsToRemove.join(',')}` : OPEN
  if (!sectionsToAdd.length) {
    if (isSpoken(screen)) return OPEN
    return search && battleWithSearchResults ? `search '${search}' from ${selected}.` : selected
  }
  return !isSpoken(screen) && isEverything(sectionsToAdd, items) ? 'All' : sectionsToAdd.map(texts).join(',')
}

/** The tabs whose items the battle takes: for all of them the sections of the course, so that nothing comes twice. */
export const getChosenTabs = (added: readonly string[], items: readonly string[]): readonly string[] =>
  isEverything(added, items) ? sectionNames : added
