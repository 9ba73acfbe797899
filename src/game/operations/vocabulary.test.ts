/*
 * Exercises the vocabulary operations through a test game whose state each case sets, then reads
 * the result from the return value or from the state. Saving and the recalculation of word data
 * are replaced by mocks, so the cases can count those calls without running them.
 */
import { testGame } from '../../app/testGame'
import type { CourseList } from '../../rules/course/courseRecords'
import type { State } from '../../state/state'

const play = (state?: Partial<State>) =>
  Object.assign(testGame(state), { saveGame: jest.fn(async () => true), calculateWordData: jest.fn(async () => {}) })

/**
 * Sections without a number get 0: `stars(3, 3, 1)` gives 3, 3 and 1 for sections 0 to 2 and 0 for
 * sections 3 to 14.
 */
const stars = (...won: number[]) => Object.fromEntries(Array.from({ length: 15 }, (_, section) => [section, won[section] ?? 0]))
const playAndLearn = { type: 'playAndLearn', item: { currentGradeIndex: 2 } }

// Where the head start counts, the further of the two wins: grade 3 with 6 opens 6, but 'L25' with
// 8 opens 9. A `playAndLearn` launch overrides both, so grade 5 falls to its index 2.
it.each<{ state: Partial<State>; section: number }>([
  { state: { grade: 3, hiddenGrade: 6 }, section: 6 },
  { state: { grade: 5, hiddenGrade: 0 }, section: 5 },
  { state: { grade: 'L25', hiddenGrade: 8 }, section: 9 },
  { state: { grade: 'L26' }, section: 10 },
  { state: { grade: 'L400' }, section: 14 },
  { state: { grade: 1, gameScreen: 'clanBossesBattle' }, section: 14 },
  { state: { grade: 1, hiddenGrade: 3, gameScreen: 'explore' }, section: 0 },
  { state: { grade: 2, gameScreen: 'explore' }, section: 2 },
  { state: { grade: 5, gameScreen: 'verbsFight', gameScreenProps: playAndLearn }, section: 2 },
  { state: { gameScreen: 'speechInstitution', speechInstitution: stars(3, 3, 1) }, section: 2 },
  { state: { gameScreen: 'speechInstitution', speechInstitution: stars(...Array(15).fill(3)) }, section: 14 },
])('opens the course up to section $section for $state', ({ state, section }) => {
  expect(play(state).getVocabGrade()).toBe(section)
})

const course: CourseList = Array.from({ length: 15 }, (_, grade) => ({
  words: [{ type: 'questions', english: `${grade}`, spanish: `${grade}`, grade }],
}))

it('narrows a study battle to the sections that the player keeps', () => {
  const game = play({ grade: 4, vocabNumbers: course })
  // Leaving out all five open sections yields an empty list, which must not be stored; the next
  // call stops earlier, at its mode.
  game.modifyBattleVocab('normal', [0, 1, 2, 3, 4], 'numbers')
  game.modifyBattleVocab('brightway', [1], 'numbers')
  expect(game.state.currentBattleVocab).toBeUndefined()
  game.modifyBattleVocab('normal', [1, 3], 'numbers')
  // Sections 5 to 14 are closed at grade 4, and 1 and 3 are left out.
  expect(game.state.currentBattleVocab).toEqual([course[0], course[2], course[4]])
})

it('serves the last mistakes in place of the course only in their own category', () => {
  const game = play({ vocabNumbers: course, incorrectHistoryList: { vocabNumbers: [] }, gameScreen: 'brightwayVocab' })
  expect(game.getVocab('numbers')).toBe(course)
  game.update({ gameScreenProps: { id: 9 } })
  expect(game.getVocab('numbers')).toEqual([])
  // `toBe` demands the same array twice: a category without a list gets one shared empty array,
  // not a new one per call.
  expect(game.getVocab('letters')).toBe(game.getVocab('letters'))
})

// Word data is recalculated only when the head start rises above the section open before: 3 to 6
// does so, 3 to 0 doesn't, and 8 keeps the 3.
it.each([
  { chosen: 6, hiddenGrade: 6, merges: 1 },
  { chosen: 0, hiddenGrade: 0, merges: 0 },
  { chosen: 8, hiddenGrade: 3, merges: 0 },
])('takes the head start $chosen', ({ chosen, hiddenGrade, merges }) => {
  const game = play({ grade: 1, hiddenGrade: 3 })
  game.setHiddenGrade(chosen)
  expect(game.state.hiddenGrade).toBe(hiddenGrade)
  expect(game.saveGame).toHaveBeenCalled()
  expect(game.calculateWordData).toHaveBeenCalledTimes(merges)
})

// Both limits are inclusive: 24 of 40 is exactly 60 percent and still counts as weak, 25 of 40 is
// 62.5 and doesn't, and 39 answers are too few.
it.each([
  { right: 24, wrong: 16, hiddenGrade: 3, offered: true },
  { right: 25, wrong: 15, hiddenGrade: 3, offered: false },
  { right: 0, wrong: 39, hiddenGrade: 3, offered: false },
  { right: 24, wrong: 16, hiddenGrade: 0, offered: false },
  { right: 24, wrong: 16, hiddenGrade: 3, showedChangeSkillLevel: true, offered: false },
])('offers an easier start after $right right and $wrong wrong answers: $offered', ({ right, wrong, offered, ...state }) => {
  const game = play({ questionsAnsweredCorrectly: right, questionsAnsweredIncorrectly: wrong, ...state })
  game.checkToShowSkillLevelModal()
  expect(game.state.whichModal).toBe(offered ? 'changeSkillLevel' : '')
})
