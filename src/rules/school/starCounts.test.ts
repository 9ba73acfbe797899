/*
 * Checks the star rules against the real starting sections and reward track, so a change to that
 * data can break the expected numbers here as well. Several of the tested functions write into the
 * section they are given, and the tests share one `gradeBattlesArray`; whatever gets changed is
 * therefore cloned first.
 */
import { beasts } from '../beasts/beastKinds'
import type { GradeSection } from './schoolRecords'
import { getRewardBeast, gradeBattlesArray, starRewards } from './starBattles'
import {
  changeGradeBattlesObj,
  countUnclaimedRewards,
  createStarsObj,
  fillInBeasts,
  findSpotToHighlight,
  getNextStars,
  getStarsObj,
  getUnlocked,
  getVocabEstimation,
} from './starCounts'

const EASY = 1
const NORMAL = 2
const HARD = 3

/**
 * Ids double as positions, 0 to 14; the cast would hide the undefined that any other number gives.
 */
const newSection = (id: number) => structuredClone(gradeBattlesArray[id]) as GradeSection
const full = (id: number) => {
  const section = newSection(id)
  // Letters stay at 0, so a full section has no battle left without letters but still offers one
  // with them.
  for (const category of ['commonWords', 'numbers', 'verbs', 'sentences', 'grammar'] as const) section[category]?.fill(3)
  return section
}

it('draws each opponent once, none too strong for its section', () => {
  const sections = gradeBattlesArray.map(section => structuredClone(section))
  fillInBeasts(sections)
  // A snapshot is needed because fillInBeasts changes `sections` itself; comparing them with
  // themselves would prove nothing.
  const drawn = structuredClone(sections)
  for (const { maxBeastAdvantage = 0, lettersBeasts = [] } of sections) {
    for (const kind of lettersBeasts) expect(beasts[kind]?.advantage).toBeLessThanOrEqual(maxBeastAdvantage)
  }
  expect(fillInBeasts(sections)).toEqual(drawn)
})

it('chooses the next battle by difficulty', () => {
  const section = newSection(0)
  expect(findSpotToHighlight(section, 0, EASY, false)).toMatchObject({ category: 'commonWords', index: 0, starsToGoFor: 1 })
  section.commonWords = [1, 0, 0, 0]
  expect(findSpotToHighlight(section, 0, EASY, false)).toMatchObject({ category: 'commonWords', index: 1 })
  // Normal orders the slots by index first, so the empty slot 0 of numbers comes before the empty
  // slot 1 of commonWords.
  expect(findSpotToHighlight(section, 0, NORMAL, false)).toMatchObject({ category: 'numbers', index: 0, starsToGoFor: 2 })

  const almost = full(8)
  almost.grammar = [3, 3, 3, 3, 3, 3, 3, 0]
  expect(findSpotToHighlight(almost, 8, NORMAL, false)).toMatchObject({ category: 'grammar', index: 7, starsToGoFor: 2 })
  expect(findSpotToHighlight(full(8), 8, NORMAL, false)).toEqual({ category: 'none', index: 0 })
  expect(findSpotToHighlight(full(8), 8, NORMAL, true)).toMatchObject({ category: 'letters', index: 0 })
  expect(findSpotToHighlight(undefined, 8, NORMAL, true)).toEqual({ category: 'none', index: 0 })
})

it('rebuilds a road section from the stage that the player has reached', () => {
  const road = changeGradeBattlesObj(newSection(9), 'L3')
  expect(findSpotToHighlight(road, 'L3', EASY, true)).toMatchObject({ category: 'commonWords', index: 2, categoryName: 'L3' })
  // With stages 1 and 2 beaten, Hard looks at the first slot of each category: commonWords has
  // stage 1 there, numbers stage 6, which is still open.
  expect(findSpotToHighlight(road, 'L3', HARD, true)).toMatchObject({ category: 'numbers', index: 0 })

  // Section 12 starts at stage (12 - 8 - 1) * 25 + 1 = 76. The player stands at 100, so that
  // stage, the last of grammar, is not yet beaten.
  const fourth = changeGradeBattlesObj(newSection(12), 'L100')
  expect([fourth.commonWords, fourth.grammar]).toEqual([
    [1, 1, 1, 1, 1],
    [1, 1, 1, 1, 0],
  ])
  expect(fourth.grammarBeasts?.[4]).toBe('goldenpegasus')
  expect(changeGradeBattlesObj(newSection(9), 3)).toEqual(gradeBattlesArray[9])
})

// Grade 2 has 5 slots in 5 categories, 75 stars in all: Easy asks for half, rounded down to 37.
// With letters there are 90, and Hard asks for a quarter, 22.
it.each([
  { difficulty: EASY, letters: false, needed: [30, 30, 37, 37, 45, 45, 52, 52, 60], possible: 780 },
  { difficulty: NORMAL, letters: false, needed: [20, 20, 25, 25, 30, 30, 35, 35, 40], possible: 780 },
  { difficulty: HARD, letters: true, needed: [18, 18, 22, 22, 27, 27, 31, 31, 36], possible: 936 },
])('asks for $needed stars at difficulty $difficulty', ({ difficulty, letters, needed, possible }) => {
  const { gradeArray, total, totalPossible } = getStarsObj([full(0), ...gradeBattlesArray.slice(1)], letters, difficulty)
  expect(gradeArray.map(({ totalNeeded }) => totalNeeded)).toEqual([...needed, 0, 0, 0, 0, 0, 0])
  expect([total, gradeArray[0]?.current, totalPossible]).toEqual([60, 60, possible])
})

it('has a reward for every ten stars, each to be collected for itself', () => {
  const rows = structuredClone([...starRewards])
  expect([countUnclaimedRewards(25, rows), countUnclaimedRewards(930, rows)]).toEqual([2, 93])
  for (const row of rows) if (row.level === 6) row.reward.collected = true
  expect(rows[68]?.reward).toMatchObject({ type: 'collar', collar: { name: 'Crocodile Tooth Collar' } })
  // Collecting level 6 lowers the count by one only, though level 69 holds the same collar.
  expect(countUnclaimedRewards(930, rows)).toBe(92)
  expect(createStarsObj(25)).toMatchObject({ index: 2, percent: 50 })
  expect(getRewardBeast('constructor')).toMatchObject({ title: 'Lv40 Rare White Pegasus', details: { img: 'pegasus', level: 1 } })
})

// The count grows by a fifth and is rounded up, in steps that widen with size: 833 gives 999.6 and
// so 1000, 834 gives 1000.8 and already 1500. Zero counts as 100.
it.each([
  [0, 150],
  [8, 10],
  [9, 20],
  [50, 60],
  [84, 150],
  [200, 250],
  [833, 1000],
  [834, 1500],
])('estimates %i items as %i', (count, estimate) => expect(getVocabEstimation(count)).toBe(estimate))

it('goes for more stars than a slot has', () => {
  // Rows are the stars a slot has, columns the difficulties. At three stars nothing more can be
  // won, so that case is left out.
  expect([0, 1, 2].map(stars => [EASY, NORMAL, HARD].map(difficulty => getNextStars(stars, difficulty)))).toEqual([
    [1, 2, 3],
    [2, 2, 3],
    [3, 3, 3],
  ])
  // Gaps do not matter: the last star counts, and a list without stars gives 0, not -1.
  expect([getUnlocked([0, 0]), getUnlocked([1, 0, 2, 0])]).toEqual([0, 2])
})
