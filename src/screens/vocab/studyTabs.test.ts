/*
 * Checks which tabs a study list offers, which are locked and which take part in the battle. Plain
 * lists go through getListTabs with one shared view that cases override in part; categories go
 * through getCategoryTabs, which drops tabs by pack and by screen.
 */
import { brightwayButtons, speechButton } from '../../rules/course/studyCategories'
import { getCategoryTabs, getListTabs } from './studyTabs'

const [, worst] = brightwayButtons

describe('the tabs of a plain list', () => {
  const view = { xp: 130, vocabGrade: 3, grade: 3, hiddenGrade: 0, sectionsToRemove: [1] }
  it('come with "All" from 130 XP on', () => {
    // "All" is in only while no section is removed, and here section 1 is.
    expect(getListTabs(view)[0]).toEqual({ name: 'All', id: 100, isIn: false })
    expect(getListTabs({ ...view, xp: 129 })[0]?.name).toBe('Grade 0')
  })
  it('are locked behind the open sections', () => {
    const tabs = getListTabs(view)
    // "All" carries no locked field, so it passes as open.
    expect(tabs.filter(({ locked }) => !locked).map(({ id }) => id)).toEqual([100, 0, 1, 2, 3])
    expect(tabs.filter(({ isIn }) => isIn).map(({ id }) => id)).toEqual([0, 2, 3])
  })
  it.each([
    { opened: 'on the road', progress: { grade: 'L51' as const }, locked: 3 },
    { opened: 'in the Institution', progress: { grade: 5 }, locked: 9 },
    { opened: 'by a head start', progress: { grade: 0, hiddenGrade: 6 }, locked: 8 },
  ])('stay open whatever section is played: $opened', ({ progress, locked }) => {
    const tabs = getListTabs({ ...view, ...progress })
    expect(tabs.filter(tab => tab.locked)).toHaveLength(locked)
    // Taking part depends on vocabGrade 3 and the removed section 1, not on progress, so only the
    // locks move between these cases.
    expect(tabs.filter(({ isIn }) => isIn).map(({ id }) => id)).toEqual([0, 2, 3])
  })
})

it('leaves out packs that the course has nothing for, and keeps the numbers of the rest', () => {
  const category = { name: 'Grammar Packs', id: 4, info: '', items: ['Adjectives', 'Estar vs Ser', 'Gender'] }
  const view = { grade: 2, selected: 'Adjectives', sectionsToAdd: [], screen: 'brightwayVocab', empty: ['Estar vs Ser'] }
  // Places are numbered before the filter runs, so "Gender" keeps 2.
  expect(getCategoryTabs(category, view).map(({ name, id }) => [name, id])).toEqual([
    ['Adjectives', 0],
    ['Gender', 2],
  ])
})

it('hides what can not be spoken yet', () => {
  const view = { grade: 2, selected: 'All', sectionsToAdd: [] }
  expect(getCategoryTabs(speechButton, { ...view, screen: 'speech' }).at(-1)?.name).toBe('Grade 2')
  // This screen skips the grade check, so even grade 2 gets the whole category.
  expect(getCategoryTabs(worst!, { ...view, screen: 'brightwayVocab' })).toHaveLength(21)
})
