import type { Game } from '../../game/game'
import { getOpenSection, getVocabGrade } from '../../rules/course/grades'
import { sectionNames } from '../../rules/course/studyCategories'
import type { StudyCategory } from '../../rules/school/schoolRecords'
import type { GradeValue } from '../../rules/values'
import { changeSections, changeTabs, isTabIn } from './battleChoice'
import { getContext } from './startFight'
import { ALL } from './studyRows'
import { getHowToMessage, showGradeTab } from './tabGrades'

/** A tab of a study list. */
export type StudyTab = {
  name: string
  /** Its section in a plain list, its place in a category. */
  id: number
  locked?: boolean
  /** Whether it takes part in the battle: the colour of its bar. */
  isIn: boolean
}

const SEES_ALL_FROM_XP = 130

const sections = [{ name: 'All', id: ALL }, ...sectionNames.map((name, id) => ({ name, id }))]

type ListView = { xp: number; vocabGrade: number; grade: GradeValue; hiddenGrade: number; sectionsToRemove: readonly number[] }

/** The tabs of a plain list. What the player has opened stays open, whatever section is played. */
export function getListTabs({ xp, vocabGrade, grade, hiddenGrade, sectionsToRemove }: ListView): StudyTab[] {
  const last = Math.max(vocabGrade, getOpenSection(grade, hiddenGrade))
  return sections
    .filter(({ id }) => id !== ALL || xp >= SEES_ALL_FROM_XP)
    .map(({ name, id }) => {
      if (id === ALL) return { name, id, isIn: !sectionsToRemove.length }
      // A battle of an early section leaves out what the player has opened since.
      return { name, id, locked: id > last, isIn: id <= vocabGrade && !sectionsToRemove.includes(id) }
    })
}

type CategoryView = {
  screen: string
  grade: GradeValue
  selected: string
  sectionsToAdd: readonly string[]
  /** The tabs for which the course has nothing. The others keep their numbers. */
  empty?: readonly string[]
}

/** The tabs of a category. For speaking, those of later grades aren't there yet. */
export function getCategoryTabs({ items }: StudyCategory, { screen, grade, selected, sectionsToAdd, empty }: CategoryView): StudyTab[] {
  return items
    .map((name, id) => ({ name, id, isIn: isTabIn(name, sectionsToAdd, { items, selected, screen }) }))
    .filter(({ name }) => !empty?.includes(name))
    .filter(({ name }) => screen === 'brightwayVocab' || showGradeTab(name, getVocabGrade(grade)))
}

/** What a locked tab says. */
export const howToUnlock = (section: number) => ({ text: getHowToMessage(section), go: 'playAndLearn' })

type View = Parameters<typeof getListTabs>[0] & {
  screen: string
  /** Only of a category: itself, the shown tab, and the tabs chosen for the battle. */
  category?: StudyCategory
  selected: string
  chosen: readonly string[]
  empty?: readonly string[]
}

/** The tabs of a study list, and what a press on the bar of one changes. */
export function getStudyTabs(game: Game, view: View): { tabs: StudyTab[]; pressBar: (tab: StudyTab) => void } {
  const { category, chosen, empty, sectionsToRemove, screen, selected, grade } = view

  const addRemoveSection = ({ name, id, isIn }: StudyTab) => {
    if (getContext(game.state.gameScreenProps).type === 'exploreBattle') {
      game.setCustom('showAlert', 'You cannot filter vocabulary in explore mode.')
      return
    }
    const action = isIn ? 'remove' : 'add'
    if (category) game.setCustom('sectionsToAdd', changeTabs(chosen, action, name, category.items))
    else game.setCustom('sectionsToRemove', changeSections(sectionsToRemove, action, id))
  }

  return {
    tabs: category ? getCategoryTabs(category, { screen, grade, selected, sectionsToAdd: chosen, empty }) : getListTabs(view),
    pressBar: tab => {
      if (tab.locked) game.setCustom('showAlert', 'You must unlock this vocab to use it in battle.')
      else if (category || tab.id !== ALL) addRemoveSection(tab)
      else if (!tab.isIn) game.setCustom('sectionsToRemove', [])
    },
  }
}
