import type { CourseList, WordRecord } from '../../rules/course/courseRecords'
import { removeHeaders } from './itemLists'
import { getTabGrade } from './tabGrades'

const listNames = ['vocabCommonWords', 'vocabNumbers', 'vocabVerbs', 'vocabSentences', 'vocabGrammar'] as const
type ListName = (typeof listNames)[number]
const wordLists: readonly ListName[] = ['vocabCommonWords', 'vocabNumbers', 'vocabVerbs']

/** The course as the study lists see it. */
export type StudyCourse = Record<ListName, CourseList> & {
  /** Absent in a course without an alphabet of its own. */
  vocabLetters?: CourseList
  /** The last open section. */
  vocabGrade: number
}

const LAST_SECTION = 14

const listOfScreen = new Map<string, ListName | 'vocabLetters'>([
  ['commonWords', 'vocabCommonWords'],
  ['numbers', 'vocabNumbers'],
  ['verbs', 'vocabVerbs'],
  ['sentences', 'vocabSentences'],
  ['grammar', 'vocabGrammar'],
  ['letters', 'vocabLetters'],
])

const wordsOf = (list: CourseList | undefined, section: number): readonly WordRecord[] => list?.[section]?.words ?? []
const withoutHeaders = (rows: readonly WordRecord[]) => rows.filter(row => row && !row.sectionHeader)
const downFrom = (section: number) => Array.from({ length: section + 1 }, (_, place) => section - place)

/** One section of a plain list, with its own captions. Letters have a single one. */
export function chooseSelectedGrade(course: StudyCourse, section: number, screen: string): WordRecord[] {
  const name = listOfScreen.get(screen)
  return name ? wordsOf(course[name], name === 'vocabLetters' ? 0 : section).filter(Boolean) : []
}

/** All that is open of a plain list, the newest section first. */
export const chooseAllVocab = (course: StudyCourse, grade: number, screen: string): WordRecord[] =>
  removeHeaders((screen === 'letters' ? [0] : downFrom(grade)).flatMap(section => chooseSelectedGrade(course, section, screen)))

/** One section of the five lists, or for matching of the three that hold words. */
const getGradeOnly = (course: StudyCourse, section: number, matching = false): WordRecord[] =>
  withoutHeaders((matching ? wordLists : listNames).flatMap(name => wordsOf(course[name], section)))

/** The open sections of a list; of a pack all fifteen. */
const flatten = (course: StudyCourse, name: ListName, pack = false): WordRecord[] =>
  withoutHeaders(downFrom(pack ? LAST_SECTION : course.vocabGrade).flatMap(section => wordsOf(course[name], section)))

/** Where the categories look that gather by a subject and not by the player's answers. */
const packs = new Map<string, readonly ListName[]>([
  ['Vocab Packs', ['vocabCommonWords', 'vocabVerbs']],
  ['Conjugation', ['vocabVerbs']],
  ['Grammar Packs', ['vocabGrammar']],
])
const statistics = ['Suggested', 'Worst', 'Slowest', 'Vocab Mastery', 'Last Seen', 'Last Incorrect', 'Speech', 'Hands Free', 'Matching']

/** A language without "estar" has nothing under "Estar vs Ser". */
export function isEmptyPack(course: StudyCourse, category: string, tab: string): boolean {
  const tag = tab.toLowerCase()
  const hasIt = (name: ListName) => course[name].some(({ words }) => words.some(({ tags }) => tags?.includes(tag)))
  return packs.get(category)?.some(hasIt) === false
}

/** The items behind a tab of a category, in the order of the course. */
export function chooseBrightwayVocab(course: StudyCourse, category: string, tab: string): WordRecord[] {
  const pack = packs.get(category)
  if (pack) return pack.flatMap(name => flatten(course, name, true)).filter(({ tags }) => tags?.includes(tab.toLowerCase()))
  if (!statistics.includes(category)) return []
  const section = getTabGrade(tab)
  const matching = category === 'Matching'
  if (typeof section === 'number') return getGradeOnly(course, section, matching)
  const lists = matching ? wordLists : listNames
  return lists.filter(name => section === 'all' || section === name).flatMap(name => flatten(course, name))
}
