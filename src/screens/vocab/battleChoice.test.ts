import { brightwayButtons } from '../../rules/course/studyCategories'
import { changeSections, changeTabs, getChosenTabs, getSelection, isTabIn } from './battleChoice'

const [, worst] = brightwayButtons
const items = worst!.items
const others = items.filter(name => name !== 'All')
const packs = brightwayButtons.find(({ name }) => name === 'Vocab Packs')!.items
const plain = { screen: 'commonWords', search: '', battleWithSearchResults: true, sectionsToRemove: [], sectionsToAdd: [] }
const category = { ...plain, screen: 'brightwayVocab', items, selected: 'Verbs' }

it.each([
  [plain, 'All Unlocked Grades'],
  [{ ...plain, sectionsToRemove: [3, 1] }, 'All Except: 3,1'],
  [category, 'Verbs'],
  [{ ...category, search: 'ser' }, "search 'ser' from Verbs."],
  [{ ...category, search: 'ser', battleWithSearchResults: false }, 'Verbs'],
  [{ ...category, sectionsToAdd: ['Grade 1', 'Verbs'] }, 'Grade 1,Verbs'],
  [{ ...category, sectionsToAdd: others }, 'All'],
  [{ ...category, items: packs, sectionsToAdd: packs.slice(1) }, 'Kitchen,Clothing,Hobby,House,...'],
  [{ ...category, screen: 'speech' }, 'All Unlocked Grades'],
])('names the vocabulary of the next battle: %#', (shown, text) => {
  expect(getSelection(shown)).toBe(text)
})

it('cuts the names of the tabs as the player reads them', () => {
  const names = new Map([
    ['Kitchen', 'Cocina'],
    ['Clothing', 'Ropa'],
  ])
  const shown = { ...category, items: packs, sectionsToAdd: ['Kitchen', 'Clothing'] }
  expect(getSelection(shown, name => names.get(name) ?? name)).toBe('Cocina,Ropa')
})

it('takes sections and tabs out and in again', () => {
  expect(changeSections([3], 'remove', 1)).toEqual([3, 1])
  expect(changeSections([3, 1], 'add', 3)).toEqual([1])
  expect(changeTabs([], 'add', 'All', items)).toEqual(others)
  expect(changeTabs(others, 'remove', 'All', items)).toEqual(others)
  expect(changeTabs(['Verbs'], 'add', 'Numbers', items)).toEqual(['Verbs', 'Numbers'])
})

it('fights with each section once when every tab is chosen', () => {
  expect(getChosenTabs(others, items)).toHaveLength(15)
  expect(getChosenTabs(packs.slice(1), packs)).toHaveLength(packs.length - 1)
})

it.each([
  ['brightwayVocab', [], ['Verbs']],
  ['speech', [], ['All', 'Verbs']],
  ['brightwayVocab', ['Numbers'], ['Numbers']],
  ['brightwayVocab', others, items],
])('marks what takes part on %s with %j chosen', (screen, added, marked) => {
  expect(items.filter(name => isTabIn(name, added, { items, selected: 'Verbs', screen }))).toEqual(marked)
})
