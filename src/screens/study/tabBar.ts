import type { Game } from '../../game/game'
import type { StudyCategory } from '../../rules/school/schoolRecords'
import { changeSections, changeTabs } from './battleChoice'
import { getContext } from './startFight'
import { ALL } from './studyRows'
import { getCategoryTabs, getListTabs, type StudyTab } from './studyTabs'

type View = Parameters<typeof getListTabs>[0] & {
  screen: string
  /** Only of a category: itself, the shown tab, and the tabs chosen for the battle. */
  category?: StudyCategory
  selected: string
  chosen: readonly string[]
}

/** The tabs of a study list, and what a press on the bar of one changes. */
export function getBattleChoice(game: Game, view: View): { tabs: StudyTab[]; pressBar: (tab: StudyTab) => void } {
  const { category, chosen, sectionsToRemove, screen, selected, grade } = view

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
    tabs: category ? getCategoryTabs(category, { screen, grade, selected, sectionsToAdd: chosen }) : getListTabs(view),
    pressBar: tab => {
      if (tab.locked) game.setCustom('showAlert', 'You must unlock this vocab to use it in battle.')
      else if (category || tab.id !== ALL) addRemoveSection(tab)
      else if (!tab.isIn) game.setCustom('sectionsToRemove', [])
    },
  }
}
