import { useMemo, useState } from 'react'
import type { StudyCategory } from '../../rules/school/schoolRecords'
import type { StudyCourse } from './chooseVocab'
import { searchFilter } from './itemLists'
import { getCategoryRows, getItems, getListRows, getShownCount, getTabItems, type StudyRow, type Writing, withInfo } from './studyRows'

/** Which wrong answers are shown: all, the spoken ones, or the others. */
export const speechFilters = { all: 0, speech: 1, normal: 2 } as const

type ListSource = {
  screen: string
  course: StudyCourse
  writing: Writing
  /** Only of a category, with the tab and the number of rows to open. */
  category?: StudyCategory
  tab?: number
  count?: number
}

const filterRows = (rows: readonly StudyRow[], filter: number): readonly StudyRow[] =>
  filter === speechFilters.all ? rows : rows.filter(({ lastType }) => (lastType === 'voice') === (filter === speechFilters.speech))

/** The rows of a study list: the tab, and what the search or the filter leaves of it. */
export function useVocabList({ screen, course, writing, category, tab = 0, count }: ListSource) {
  const [gradeSelected, setTab] = useState(category ? tab : course.vocabGrade)
  const [asked, setItems] = useState(count)
  const [search, setSearchText] = useState('')
  const [speechFilterSelected, setFilter] = useState<number>(speechFilters.all)

  const whichSelected = category?.items[gradeSelected] ?? ''
  const ordered = useMemo(
    () => (category ? getCategoryRows(course, category.name, whichSelected, writing) : getListRows(course, screen, gradeSelected, writing)),
    [category, course, whichSelected, writing, screen, gradeSelected],
  )
  const maxValue = ordered.length
  const value = category ? getShownCount(category.name, whichSelected, maxValue, asked) : maxValue
  const tabRows = useMemo(() => (category ? withInfo(category, ordered.slice(0, value)) : ordered), [category, ordered, value])
  const shownRows = useMemo(
    () => (search ? (searchFilter(tabRows, search) as readonly StudyRow[]) : filterRows(tabRows, speechFilterSelected)),
    [tabRows, search, speechFilterSelected],
  )

  const [changes] = useState(() => ({
    setItems,
    /** The filter and the search both look at the whole tab, so each ends the other. */
    setSearch: (text: string) => {
      setSearchText(text)
      setFilter(speechFilters.all)
    },
    setSpeechFilterSelected: (filter: number) => {
      setFilter(filter)
      setSearchText('')
    },
    setGradeSelected: (next: number) => {
      setTab(next)
      setItems(undefined)
      setSearchText('')
    },
  }))

  return {
    gradeSelected,
    whichSelected,
    value,
    maxValue,
    tabRows,
    shownRows,
    search,
    speechFilterSelected,
    ...changes,
    /** The items of other tabs, for the battle. */
    getAllSections: (tabs: readonly string[]): StudyRow[] =>
      category ? tabs.flatMap(name => getItems(getTabItems(course, category.name, name, writing))) : [],
  }
}
