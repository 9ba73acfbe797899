/*
 * Drives the school and road operations through a game built by testGame and checks the state they
 * leave behind. One helper makes that game with saving, uploading and two reward setters mocked,
 * another builds the teacher flags of a grade, and a third puts a battle on screen and reports it
 * as won. Several tests start one win short of a threshold, cross it, then repeat the call to show
 * that the reward comes only once. Delayed effects appear only after the test has moved Jest's
 * timers on.
 */
import { testGame } from '../../app/testGame'
import type { GradeTeachers } from '../../rules/school/schoolRecords'
import type { ScreenKey } from '../../rules/screenKeys'
import type { GradeValue } from '../../rules/values'
import type { State } from '../../state/state'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

/**
 * The mocks sit on the game object itself. The operations save through game.saveGame(), so they
 * reach the mock and a test can count the calls.
 */
const play = (state?: Partial<State>, answers?: Record<string, unknown>) =>
  Object.assign(testGame({ username: 'Ann', ...state }, answers), {
    saveGame: jest.fn(async () => true),
    updateBackEndData: jest.fn(async () => undefined),
    setWeeklyAchievement: jest.fn(),
    setMonthlyEventAmount: jest.fn(),
  })

/**
 * A flag is true while its teacher is still to be beaten, hence the negation: beaten(true, true)
 * leaves only bossThree true, one win short of finishing the grade.
 */
const beaten = (...teachers: boolean[]): GradeTeachers => {
  const [one = false, two = false, three = false] = teachers
  return { bossOne: !one, bossTwo: !two, bossThree: !three, finishedEntrance: false }
}
/**
 * The screen must be set first: beatTeacher reads from it which teacher was fought, and climbRoad
 * returns at once on any screen but legendaryBeasts.
 */
const win = (game: ReturnType<typeof play>, screen: string, grade: Parameters<typeof game.setBossFinished>[0]) => {
  game.update({ gameScreen: screen as ScreenKey })
  game.setBossFinished(grade)
}

it('leads from the entrance into the first grade', () => {
  const game = play()
  win(game, 'entranceOne', 'entrance')
  win(game, 'entranceTwo', 'entrance')
  // A check is 2 * grade + beaten - 1, so the first two wins in grade 0 note 0 and 1. The third
  // win notes nothing.
  expect(game.state).toMatchObject({ grade: 0, traps: 0, savedSuperChestChecks: [0, 1] })
  expect(game.checkIfTeacherFinished('entranceThree')).toEqual({ isCurrentFinished: false, willFinishNow: true, totalFinished: 2 })
  win(game, 'entranceThree', 'entrance')
  expect(game.state).toMatchObject({ grade: 1, gradeBattlesCurrentSection: 1, traps: 1, tutorialFirst: 10.5, gameScreen: 'preStory' })
  expect(game.state.savedSuperChestChecks).toEqual([0, 1])
  expect(game.state.gradeBossDisable.slice(0, 3)).toEqual([true, false, true])
  expect(game.state.storyFinished[1]).toBe(false)
  expect(game.state.explores).toBe(4)
})

it('finishes grades in their order only', () => {
  const game = play({ grade: 1, gradeOne: beaten(true, true), gradeTwo: beaten(true, true) })
  win(game, 'gradeTwoThree', 'gradeTwo')
  expect(game.state).toMatchObject({ grade: 1, traps: 0, gradeTwo: beaten(true, true, true) })
  win(game, 'gradeOneThree', 'gradeOne')
  // Grade 2 was finished early, so one win leads from 1 straight to 3 and brings 3 - 1 = 2 traps.
  // Winning again finds the flag already cleared and the reached grade unchanged.
  expect(game.state).toMatchObject({ grade: 3, traps: 2 })
  expect(game.state.gradeBossDisable.slice(0, 5)).toEqual([false, true, true, false, true])
  win(game, 'gradeOneThree', 'gradeOne')
  expect(game.state).toMatchObject({ grade: 3, traps: 2 })
  win(game, 'gradeFourOne', 'gradeFour')
  expect(game.state.savedSuperChestChecks).toEqual([8])
})

it('shows the words of a new grade, and of a new section of the road, with all that belongs to them', async () => {
  jest.useFakeTimers()
  const item = { type: 'sentences' as const, spanish: ['Yo ', 'como'], english: ['I ', 'eat'], grade: 2 }
  // All groups share one item object, so filling it in place would show in every group and
  // findIndex would give -1.
  const sentences = Array.from({ length: 15 }, () => ({ words: [item] }))
  for (const [state, screen, section] of [
    [{ grade: 1, gradeOne: beaten(true, true) }, 'gradeOneThree', 2],
    [{ grade: 'L25' }, 'legendaryBeasts', 10],
  ] as const) {
    const game = play({ ...state, sentences })
    win(game, screen, screen === 'legendaryBeasts' ? screen : 'gradeOne')
    await jest.advanceTimersByTimeAsync(100)
    expect(game.state.sentences.findIndex(({ words }) => !words[0]?.spanishSentence)).toBe(section + 1)
  }
  jest.useRealTimers()
})

it('leads back to the map from a battle met there', () => {
  const game = play({ grade: 4, gradeFour: beaten(true, true), gameScreen: 'gradeFourThree' as ScreenKey })
  // The route back is taken from these props before the grade's story opens. It keeps dialogue and
  // coordsKey, drops autoFill and adds winLose.
  game.update({ gameScreenProps: { type: 'exploreBattle', dialogue: ['Hello'], coordsKey: '3,4', autoFill: 1 } })
  game.setBossFinished('gradeFour')
  expect(game.state.gameScreen).toBe('preStory')
  expect(game.state.gameScreenProps).toEqual({ dialogue: ['Hello'], coordsKey: '3,4', winLose: 'win' })
})

it('graduates once, and never touches a grade of the road', () => {
  const game = play({ grade: 8, gradeEight: beaten(true, true) }, { 'post-class-milestone': true })
  win(game, 'gradeEightThree', 'gradeEight')
  const graduated = { grade: 'L1', traps: 4, coins: 2000, points: 6, showNativeChars: false }
  expect(game.state).toMatchObject(graduated)
  expect(game.state.titles.map(({ id }) => id)).toEqual(['graduate_institution_first_day', 'graduate_institution_first_week'])
  expect(game.state.storyFinished[9]).toBe(false)
  // The grade is now L1, no longer a number, so advance returns before it can pay out again.
  win(game, 'gradeEightThree', 'gradeEight')
  expect(game.state).toMatchObject(graduated)
})

// A trap comes when the reached level divides by 10. L400 is the cap: the level stays, but 400 %
// 10 is 0, so the trap is still given.
it.each<{ from: GradeValue; to: GradeValue; traps: number }>([
  { from: 'L8', to: 'L9', traps: 0 },
  { from: 'L9', to: 'L10', traps: 1 },
  { from: 'L400', to: 'L400', traps: 1 },
])('climbs the road from $from to $to', ({ from, to, traps }) => {
  const game = play({ grade: from })
  win(game, 'legendaryBeasts', 'legendaryBeasts')
  expect(game.state).toMatchObject({ grade: to, traps })
})

it('saves and uploads a win, unless the game has ended', async () => {
  const game = play({ grade: 'L1' })
  win(game, 'legendaryBeasts', 'legendaryBeasts')
  jest.advanceTimersByTime(9_999)
  // Forgets earlier saves, so that the count below holds only the one made when the 10 seconds are
  // up.
  game.saveGame.mockClear()
  await jest.advanceTimersByTimeAsync(1)
  expect(game.saveGame).toHaveBeenCalledTimes(1)
  expect(game.updateBackEndData).toHaveBeenCalledWith(true, false)
  win(game, 'legendaryBeasts', 'legendaryBeasts')
  game.end()
  await jest.advanceTimersByTimeAsync(10_000)
  expect(game.updateBackEndData).toHaveBeenCalledTimes(1)
})

describe('super chests', () => {
  it('keeps the checks of wins in a row, and removes those that were answered', async () => {
    const game = play({ grade: 'L4', savedSuperChestChecks: [5] }, { 'get-nft-rewards': 2 })
    // Six wins lead from L4 to L10 and note '5' and '10'. The number 5 is a teacher's check and
    // differs from the road's string '5', so both stay.
    for (let wins = 0; wins < 6; wins++) win(game, 'legendaryBeasts', 'legendaryBeasts')
    expect(game.state.savedSuperChestChecks).toEqual([5, '5', '10'])
    const answers = [game.checkForRoadSuperChests('isMainMenu'), game.checkForRoadSuperChests('isMainMenu')]
    // Both requests have already taken their list, so '15' survives. The second answer finds none
    // of its checks waiting and adds nothing: 2 chests, not 4.
    game.update({ gameScreen: 'mainMenu', savedSuperChestChecks: [...game.state.savedSuperChestChecks, '15'] })
    await Promise.all(answers)
    expect(game.state).toMatchObject({
      savedSuperChestChecks: ['15'],
      superChests: 2,
      gameScreen: 'superChest',
      gameScreenProps: { isExplore: false },
      showAlert: 'For beating 10 levels on Brightway Road, you were given 2 Super Chests!',
    })
  })

  it.each([
    { answer: 0, left: [2] },
    { answer: 1, left: [] },
  ])('answered $answer, leaves $left', async ({ answer, left }) => {
    // An answer of 0 has to end in the catch block, which logs: past the reply, the check would be
    // removed whatever the number.
    jest.spyOn(console, 'log').mockImplementation()
    const game = play({ grade: 1, savedSuperChestChecks: [2], gameScreen: 'mainMenu' }, { 'get-nft-rewards': answer })
    await game.checkForRoadSuperChests()
    expect(game.state).toMatchObject({ savedSuperChestChecks: left, superChests: answer })
    expect(game.state.showAlert).toBe(answer ? 'For beating 1 Institution Teacher, you were given a Super Chest!' : '')
  })
})

it('gives the trap of a road level once', async () => {
  const game = play({ grade: 'L26' })
  expect([await game.addTraps(), await game.addTraps()]).toEqual([true, false])
  // L27 isn't among the trap levels, so indexOf gives -1 and no flag is found there.
  game.update({ grade: 'L27' })
  expect(await game.addTraps()).toBe(false)
  expect(game.state).toMatchObject({ traps: 1, whichModal: 'rewardPopUp' })
})

it('graduates from the speech Institution with the third win of its last grade', () => {
  const game = play({ points: 0 })
  // The third win graduates; the fourth stops at the limit of three, so the rewards are counted
  // once.
  for (let wins = 0; wins < 4; wins++) game.setSpeechFinished(14)
  expect(game.state).toMatchObject({ traps: 20, coins: 10_000, points: 50 })
  expect(game.state.beasts).toMatchObject([{ name: 'Sky Phoenix', level: 70, life: 31_018 }])
  jest.advanceTimersByTime(3_000)
  expect(game.state.gameScreenProps).toEqual({ speechGraduation: true })
  game.setSpeechFinished(0, true)
  expect(game.state.speechRoadLevel).toBe(2)
})

it('explores an area once', () => {
  const game = play({ whichGrid: 3, explores: 2 })
  game.setExplored()
  // The area is already marked, so this returns before the achievement and the explores are
  // touched.
  game.setExplored()
  expect(game.state).toMatchObject({ explores: 1, animateGrid: 3 })
  expect(game.state.achievements.placesExplored).toBe(1)
})

// A tutorial moves only if it stands exactly at the value, by 1 unless a step is given; "clear"
// skips that comparison.
it.each([
  { stage: 4, value: 5, step: undefined, next: 4 },
  { stage: 5, value: 5, step: undefined, next: 6 },
  { stage: 10, value: 10, step: 0.5, next: 10.5 },
  { stage: 5, value: 'clear' as const, step: undefined, next: 999 },
])('takes the tutorial at $stage from $value to $next', ({ stage, value, step, next }) => {
  const game = play({ tutorialFirst: stage })
  game.setTutorial(value, 'tutorialFirst', step)
  expect(game.state.tutorialFirst).toBe(next)
})

it('takes over the result of the placement test', () => {
  const game = Object.assign(play(), { calculateWordData: jest.fn() })
  game.setExamResults(3)
  expect(game.state).toMatchObject({ hiddenGrade: 3, booksObj: { bookId: 10 } })
  expect(game.calculateWordData).toHaveBeenCalledWith(game.state, false, 'stayOnScreen')
})
