import { getVocabGrade } from '../../rules/course/grades'
import { brightwayButtons, speechButton } from '../../rules/course/studyCategories'
import type { StudyCategory } from '../../rules/school/schoolRecords'
import { screenOpenerOf } from '../../rules/screenProps'
import type { State } from '../../state/state'
import { isSpoken } from './battleChoice'
import { showGradeTab } from './tabGrades'

export type Opened = {
  /** Nothing for a plain list. */
  category?: StudyCategory
  tab: number
  count?: number
  toBattle: boolean
  showHelp: boolean
}

type View = Pick<State, 'gameScreen' | 'gameScreenProps' | 'totalItems' | 'grade'>

/** What the list's opener asks for. Whoever names no category, as a wild beast does, gets the usual one. */
export function openCategory({ gameScreen, gameScreenProps, totalItems, grade }: View): Opened {
  const handed = screenOpenerOf<'brightwayVocab'>(gameScreenProps)
  const flags = { toBattle: Boolean(handed.toBattle), showHelp: Boolean(handed.showHelp) }
  const usual = gameScreen === 'brightwayVocab' ? brightwayButtons[0] : isSpoken(gameScreen) ? speechButton : undefined
  if (!usual) return { ...flags, toBattle: false, tab: 0 }
  const category = Array.isArray(handed.items) ? (handed as unknown as StudyCategory) : usual
  const name = category.items[Number(handed.tab)]
  // The tab of the last visit may belong to another category, or to a grade that isn't there yet.
  const isThere = name !== undefined && (gameScreen === 'brightwayVocab' || showGradeTab(name, getVocabGrade(grade)))
  return { ...flags, category, tab: isThere ? Number(handed.tab) : 0, count: totalItems }
}
