/*
 * Pins down the order in which words and comments are listed, the grades behind the tabs, the
 * colours of an item's figures and the search. The sorting cases build rows that differ in few
 * figures and compare the sorted words joined into one string, so a failure shows the whole order
 * at once.
 */
import type { WordRecord } from '../rules/course/courseRecords'
import type { CommentRecord } from '../rules/social/messageRecords'
import {
  createColorObj,
  createItemObj,
  getHowToMessage,
  getTabGrade,
  searchFilter,
  showGradeTab,
  sortByLastSeen,
  sortByMastery,
  sortByPercent,
  sortBySuggested,
  sortComments,
} from './itemLists'

/**
 * One text serves as both english and spanish, so a row is known by its name. Figures left out
 * stay undefined, and a percent of false goes with rows that were never answered.
 */
const row = (spanish: string, correct?: number, incorrect?: number, percent?: number | false, timesArray?: number[]): WordRecord => ({
  type: 'questions',
  english: spanish,
  grade: 0,
  spanish,
  correct,
  incorrect,
  percent,
  timesArray,
})
const names = (rows: readonly WordRecord[]) => rows.map(({ spanish }) => spanish).join(' ')

it('puts the weakest first and never answered ones last', () => {
  const header = { ...row('header', undefined, undefined, 0), sectionHeader: true }
  // 'fast' and 'slow' share counts and percent, so their times alone part them: 9000 goes before
  // 1000. 'rare' goes before both with fewer answers, though its time is the shortest.
  const rows = [row('new', 0, 0, false), row('fast', 4, 4, 50, [1000]), row('slow', 4, 4, 50, [9000]), row('rare', 1, 1, 50, [1]), header]
  expect(names(sortByPercent(rows))).toBe('header rare slow fast new')
})

it('suggests what is answered seldom, often wrong or slowly', () => {
  const rows = [row('known', 10, 2, 85, [1500]), row('weak', 1, 1, 50), row('timeless', 1, 1, 50, []), row('new', 0, 0, false)]
  const sorted = sortBySuggested(rows)
  expect(names(sorted)).toBe('new weak timeless known')
  // 'weak' and 'timeless' differ only in their times: a missing list gives 10 points, an empty one
  // 6. A row never answered has no points and still comes first.
  expect(sorted.map(({ points }) => points)).toEqual([undefined, 10, 6, 1])
})

it('puts what is nearly mastered before the rest, and what is mastered last', () => {
  const rows = [
    row('mastered', 9, 1, 90, [2500]),
    row('new', 0, 0, false),
    row('nearly', 7, 1, 88, [2500]),
    row('begun', 2, 0, 100, [2500]),
  ]
  // The percent alone doesn't decide: 'begun' has 100 after two answers and stands behind 'nearly'
  // with 88 after eight.
  expect(names(sortByMastery(rows))).toBe('nearly begun new mastered')
})

it('takes a missing date for never', () => {
  const rows = [{ ...row('seen'), lastSeen: 5 }, row('unseen')]
  expect(names(sortByLastSeen(rows))).toBe('unseen seen')
  // The look-up goes through the rows handed in, so the sort must write the 0 into them and not
  // just into copies.
  expect(rows.find(({ spanish }) => spanish === 'unseen')?.lastSeen).toBe(0)
  expect(sortByLastSeen('nothing')).toEqual([])
})

it('measures the figures of an item by its targets', () => {
  expect(createItemObj('sentences', ['Tengo un ', 'gato ', 'gris'])).toMatchObject({ title: 'Sentence', speed: '6.5' })
  const targets = createItemObj('questions', 'sol')
  const [green, red] = ['rgb(17, 212, 0)', 'red']
  expect(createColorObj({ percent: 80, speed: '3.4', total: 9 }, targets)).toEqual({ percent: green, speed: green, total: red })
  expect(createColorObj({ percent: false, speed: 'n/a' }, targets)).toEqual({ percent: red, speed: red, total: red })
  // With the last argument true the figures are read from the names that begin with v.
  expect(createColorObj({ vPercent: 90, vSpeed: 5.4, vTotal: 10 }, targets, true).speed).toBe(green)
})

it('knows the tabs and how to open them', () => {
  expect([getTabGrade('Grade 3'), getTabGrade('Brightway Pack 2'), getTabGrade('Verbs'), getTabGrade('All')]).toEqual([
    3,
    10,
    'vocabVerbs',
    'all',
  ])
  // Pack 2 gives 10 above, and pack 1 stays shut at grade 8 and opens at 9: packs count on from
  // the eighth grade.
  expect([showGradeTab('Brightway Pack 1', 8), showGradeTab('Brightway Pack 1', 9), showGradeTab('All', 0)]).toEqual([false, true, true])
  expect(getHowToMessage(1)).toContain('A level 8 beast')
  expect(getHowToMessage(9)).toContain('graduate')
  expect(getHowToMessage(14)).toContain('level 126 on')
})

it('finds words without their accents, the shortest first', () => {
  const rows = [row('águila'), row('ágil'), row('sol')]
  expect(names(searchFilter(rows, 'AGU'))).toBe('águila')
  expect(names(searchFilter(rows, 'ag'))).toBe('ágil águila')
  // An empty search must hand back the very same array, not a copy of it.
  expect(searchFilter(rows, '')).toBe(rows)
})

describe('comments', () => {
  const comment = (id: number, likes: number, timestamp: number, parent_id?: number, author = 'ann'): CommentRecord => ({
    id,
    likes,
    timestamp,
    parent_id,
    author,
    comment: '',
    users_liked: '',
  })
  // Comment 5 answers a comment 99 that isn't in the list and is left out; comment 1 stands here
  // twice and is shown once.
  const comments = [
    comment(1, 3, 10),
    comment(2, 5, 20),
    comment(3, 0, 30, 1),
    comment(4, 0, 40, 1),
    comment(5, 9, 50, 99),
    comment(1, 3, 10),
  ]
  const ids = (rows: readonly CommentRecord[]) => rows.map(({ id }) => id)

  it('stand by likes or date, replies under theirs', () => {
    // Comment 2 leads both times, having more likes and a later date than 1. The flag shows in the
    // replies: the newest is first without it, the oldest with it.
    expect(ids(sortComments(comments))).toEqual([2, 1, 4, 3])
    expect(ids(sortComments(comments, true))).toEqual([2, 1, 3, 4])
  })

  it('rise with an own answer', () => {
    // 'Bob' and 'bob' count as one author. His reply lifts comment 1 above 2, which has more
    // likes.
    expect(ids(sortComments([...comments, comment(6, 8, 60, 1, 'Bob')], false, 'bob'))).toEqual([1, 6, 4, 3, 2])
  })
})
