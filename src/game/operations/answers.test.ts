/*
 * Feeds answers into a test game and checks what they leave behind: counts per word, totals,
 * goals, streaks and the history of wrong answers. `play` puts mocks in place of saveGame and
 * setAchievements, so that a test can count the calls without storing anything.
 */
import { testGame } from '../../app/testGame'
import { now } from '../../rules/clock'
import type { WordRecord } from '../../rules/course/courseRecords'
import type { GoalRecord } from '../../rules/rewards/questRecords'
import type { State } from '../../state/state'
import { CancelNotification } from '../reminders'

// Jest lifts this above the imports. The mocked module has no other export, so code that calls
// another one in these tests would fail.
jest.mock('../reminders', () => ({ CancelNotification: jest.fn() }))

function play(state?: Partial<State>) {
  const watched = { saveGame: jest.fn(async () => true), setAchievements: jest.fn() }
  const game = Object.assign(testGame(state), watched)
  return { game, ...watched }
}

/**
 * The grade is the index in the course list: this verb belongs in vocabVerbs[1], the sentence
 * below in sentences[0].
 */
const verb: WordRecord = { type: 'questions', which: 'verbs', english: 'to eat', spanish: 'comer', grade: 1 }
const sentence: WordRecord = { type: 'sentences', english: ['I ', 'eat'], spanish: ['Yo ', 'como'], grade: 0 }

it('counts an answer and shows it in a new course list', () => {
  const { game } = play({ vocabVerbs: [{ words: [] }, { words: [verb] }], sentences: [{ words: [sentence] }] })
  const before = game.state.vocabVerbs
  game.setWordData('comer', true, 700, 'word', verb)
  // A wrong answer comes without a time, so timesArray keeps only the 700. One right out of two
  // gives 50 percent.
  game.setWordData('comer', false, false, 'word', verb)
  game.setWordData('Yo como', true, 700, 'sentence', sentence, 'isVoice')
  expect(game.state.wordData.comer).toMatchObject({ correct: 1, incorrect: 1, timesArray: [700], lastSeen: now() })
  expect(game.state.vocabVerbs[1]?.words[0]).toMatchObject({ ...verb, percent: 50, vPercent: 0 })
  expect(game.state.sentences[0]?.words[0]).toMatchObject({ percent: 0, vPercent: 100 })
  // The list held before must stay untouched, as the change belongs in a new one.
  expect(before[1]?.words[0]).toEqual(verb)
})

it('knows a word that every object knows, and leaves no trace of a training', () => {
  const { game } = play({ vocabLetters: null })
  // Every plain object inherits a property of this name, so a lookup that does not ask for an own
  // key would find a function instead of no record.
  game.setWordData('constructor', true, 500, 'word', { ...verb, spanish: 'constructor' })
  game.setWordData('a', true, 500, 'letter', { ...verb, which: 'letters', spanish: 'a' })
  game.update({ isTraining: true })
  game.setWordData('comer', true, 500, 'word', verb)
  expect(game.state.wordData).toEqual({ constructor: expect.objectContaining({ correct: 1 }) })
  expect(game.state.letterData).toHaveProperty('a')
})

// Five answers are added. 8 + 5 would be 13 but stops at the 10 needed, and the reminder is
// cancelled. 2 + 5 gives 7. A goal whose time is up stays at 8, though the totals still rise by 5.
it.each([
  { completed: 8, left: 1_000, reaches: 10, cancels: 1 },
  { completed: 2, left: 1_000, reaches: 7, cancels: 0 },
  { completed: 8, left: -1_000, reaches: 8, cancels: 0 },
])('brings a goal from $completed to $reaches of 10 with $left ms left', ({ completed, left, reaches, cancels }) => {
  // The mock is shared by all cases, so calls of an earlier one would be counted too.
  jest.mocked(CancelNotification).mockClear()
  const { game, setAchievements } = play({ voiceSwitch: true })
  game.update({ goal: { name: 'Ten', amountNeeded: 10, completed, until: now() + left } as GoalRecord })
  game.addToArrayOfLoaded(['a', 'b', 'c', 'd', 'e'])
  expect(game.state).toMatchObject({ questionsAnsweredCorrectly: 5, actions: 5, goal: { completed: reaches } })
  expect(CancelNotification).toHaveBeenCalledTimes(cancels)
  expect(setAchievements.mock.calls).toEqual([
    ['questionsAnsweredCorrectly', 5],
    ['voiceQuestionsAnsweredCorrectly', 5],
  ])
})

// Landing on 50 saves, while a jump from 48 to 53 passes it without saving. `false` stands for a
// wrong answer, which ends the streak but keeps the longest one.
it.each([
  { streak: 49, count: 1, becomes: 50, saves: 1 },
  { streak: 48, count: 5, becomes: 53, saves: 0 },
  { streak: 48, count: false as const, becomes: 0, saves: 1 },
])('takes a streak of $streak to $becomes', ({ streak, count, becomes, saves }) => {
  const { game, saveGame } = play({ currentStreak: streak, longestStreak: 50 })
  game.consecutiveQuestionsAnswered(count)
  expect(game.state).toMatchObject({
    currentStreak: becomes,
    longestStreak: Math.max(50, becomes),
    questionsAnsweredIncorrectly: count === false ? 1 : 0,
  })
  expect(saveGame).toHaveBeenCalledTimes(saves)
})

it('keeps wrong answers to study them again', () => {
  const { game } = play()
  game.playIncorrect('to eat', true, false, verb)
  game.playIncorrect(undefined, true, true, sentence)
  // The same verb again must not be listed twice, and an undefined text leaves the last one in
  // place.
  game.playIncorrect(undefined, true, false, verb)
  expect(game.state).toMatchObject({ lastAnswerEnglish: 'to eat', incorrect: true, incorrectHistory: [verb, sentence] })
  game.organizeIncorrectHistory()
  expect(game.state.incorrectHistoryList.vocabVerbs?.[1]?.words).toEqual([verb])
  expect(game.state.incorrectHistoryList.sentences?.[0]?.words).toEqual([sentence])
})

// For questions the right answer joins both parts, for matching it is the pair. Grammar swaps the
// roles: there "chosen" is the right answer and "b" the wrong one.
it.each([
  { type: 'questions' as const, second: 'be', right: 'b... be', wrong: 'chosen' },
  { type: 'matching' as const, right: 'pair', wrong: 'chosen' },
  { type: 'grammar' as const, right: 'chosen', wrong: 'b' },
])('notes a wrong answer of the kind $type', ({ type, second, right, wrong }) => {
  const { game } = play()
  game.confuseHero(true, 'b', 'letter b', 'chosen', type, 'pair', [], 2, second)
  game.confuseHero(false)
  expect(game.state.heroConfused).toBe(false)
  expect(game.state.incorrectArray).toEqual([
    { correctEnglish: 'letter b', correctSpanish: right, incorrectSpanish: wrong, grade: 2, sentenceMatches: [], type },
  ])
})
