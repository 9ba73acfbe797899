import type { WordRecord } from '../../rules/course/courseRecords'
import { searchFilter } from './itemLists'
import { createColorObj, createItemObj } from './masteryTargets'
import { getHowToMessage, getTabGrade, showGradeTab } from './tabGrades'

const row = (spanish: string): WordRecord => ({ type: 'questions', english: spanish, grade: 0, spanish })
const names = (rows: readonly WordRecord[]) => rows.map(({ spanish }) => spanish).join(' ')

it('measures the figures of an item by its targets', () => {
  expect(createItemObj('sentences', ['Tengo un ', 'gato ', 'gris'])).toMatchObject({ title: 'Sentence', speed: '6.5' })
  const targets = createItemObj('questions', 'sol')
  const [green, red] = ['rgb(17, 212, 0)', 'red']
  expect(createColorObj({ percent: 80, speed: '3.4', total: 9 }, targets)).toEqual({ percent: green, speed: green, total: red })
  expect(createColorObj({ percent: false, speed: 'n/a' }, targets)).toEqual({ percent: red, speed: red, total: red })
  expect(createColorObj({ vPercent: 90, vSpeed: 5.4, vTotal: 10 }, targets, true).speed).toBe(green)
})

it('knows the tabs and how to open them', () => {
  expect([getTabGrade('Grade 3'), getTabGrade('Brightway Pack 2'), getTabGrade('Verbs'), getTabGrade('All')]).toEqual([
    3,
    10,
    'vocabVerbs',
    'all',
  ])
  expect([showGradeTab('Brightway Pack 1', 8), showGradeTab('Brightway Pack 1', 9), showGradeTab('All', 0)]).toEqual([false, true, true])
  expect(getHowToMessage(1)).toContain('A level 8 beast')
  expect(getHowToMessage(9)).toContain('graduate')
  expect(getHowToMessage(14)).toContain('level 126 on')
})

it('finds words without their accents, the shortest first', () => {
  const rows = [row('águila'), row('ágil'), row('sol')]
  expect(names(searchFilter(rows, 'AGU'))).toBe('águila')
  expect(names(searchFilter(rows, 'ag'))).toBe('ágil águila')
  expect(names(searchFilter(rows, 'ag '))).toBe('ágil águila')
  expect(searchFilter(rows, '')).toBe(rows)
  // As it is written as well: with its article, or in characters.
  const written = [
    { ...row('Tisch'), shown: '(der) Tisch' },
    { ...row('いぬ'), shown: '犬《いぬ》' },
  ]
  expect([names(searchFilter(written, 'der T')), names(searchFilter(written, '犬'))]).toEqual(['Tisch', 'いぬ'])
})

it('finds sentences across their parts', () => {
  const sentence = { ...row(''), spanish: ['¿Dónde ', 'está ', 'mi ', 'pasaporte?'], english: ['Where ', 'is my ', 'passport?'] }
  const rows = [sentence, row('sol')]
  expect([searchFilter(rows, 'esta mi'), searchFilter(rows, 'is my pass'), searchFilter(rows, 'luna')]).toEqual([
    [sentence],
    [sentence],
    [],
  ])
})
