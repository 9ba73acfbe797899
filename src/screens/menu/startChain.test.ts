/*
 * Opens the main menu on a test game and checks what startChain changes in its state. The helper
 * `open` drives the fake clock past the delayed request for messages and then waits for the new
 * period to begin. The pop-ups are started without being awaited, so their effects are seen
 * because the clock's advance lets pending promises run. Tests with a second visit call startChain
 * again on the same game.
 */
import { testGame } from '../../app/testGame'
import { DAY } from '../../rules/clock'
import type { State } from '../../state/state'
import { startChain } from './startChain'

const TODAY = Date.UTC(2026, 0, 1)
const answers = { 'get-server-time': TODAY }

/** Opens the menu and waits until the day has begun. */
async function open(state: Partial<State>) {
  const game = testGame(
    { gameScreen: 'mainMenu', username: 'Ada', xp: 100, tutorialFirst: 999, brightwayRoadStoryFinished: [], ...state },
    answers,
  )
  // startChain compares this setting with the text "false", not with a boolean, before it shows
  // the first walkthrough.
  game.remote.update({ store: { alternate_main_screen_2: 'false' } })
  // The spy has to be in place before the chain starts. The messages are due after 1,000 ms, so
  // 1,100 ms must see exactly one request.
  const asked = jest.spyOn(game, 'setMessages')
  const done = startChain(game)
  await jest.advanceTimersByTimeAsync(1_100)
  await done
  expect(asked).toHaveBeenCalledTimes(1)
  return game
}

const beast = (level: number) => ({ ...testGame().state.curBeast, level })

// Tutorial stage 0 counts as being in a story, which holds back the super chest, but the day still
// begins and the streak becomes 1.
it('shows a new player the way, and nothing that is due', async () => {
  const { state } = await open({ tutorialFirst: 0, superChests: 1 })
  expect(state).toMatchObject({ showWalkthrough: 'mainMenuToBattle', gameScreen: 'mainMenu', modalClear: false, dailyLoginStreak: 1 })
})

it('plays the story of a road stage once, and gives its trap on the next visit', async () => {
  const game = await open({ grade: 'L26', brightwayRoadStoryFinished: [false, true], traps: 0, superChests: 1 })
  expect(game.state).toMatchObject({ gameScreen: 'story', traps: 0, isModalVisible: false })

  game.update({ gameScreen: 'mainMenu' })
  for (let visit = 0; visit < 2; visit++) {
    const done = startChain(game)
    await jest.advanceTimersByTimeAsync(1_100)
    await done
  }
  // The super chest waits while the reward is on the screen.
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', traps: 1, whichModal: 'rewardPopUp' })
  // The number comes out of the grade itself: "L26" gives 26.
  expect(game.state.achievements.levelsCompleted).toBe(26)
})

// The unseen story is taken from a game that really played it, so the test doesn't depend on how
// it is stored.
it('begins with the ceremony of a grade again that was closed before its scene', async () => {
  const closed = testGame({ grade: 3 })
  closed.playStory(3)
  const { unseenStory } = closed.state
  expect((await open({ grade: 3, unseenStory })).state.gameScreen).toBe('preStory')
})

// Levels 20 and 19 lie on either side of the limit that clears the tutorial. Of the three beasts
// two share an image, so the dex counts 2.
it.each<[Partial<State>, Partial<State>]>([
  [{ tutorialFirst: 4 }, { tutorialFirst: 6 }],
  [{ tutorialFirst: 7, curBeast: beast(20) }, { tutorialFirst: 999 }],
  [{ tutorialFirst: 7, curBeast: beast(19) }, { tutorialFirst: 7 }],
  [{ grade: 'L1', brightwayRoadStoryFinished: [true] }, { gameScreen: 'mainMenu' }],
  [{ beasts: [beast(1), beast(2), { ...beast(1), img: 'tiger' }] }, { beastDex: 2 }],
  [
    { gameScreen: 'battleOnline', superChests: 1 },
    { gameScreen: 'battleOnline', modalClear: false },
  ],
  [{ superChests: 1 }, { gameScreen: 'superChest' }],
])('opening the menu with %j gives %j', async (before, after) => {
  expect((await open(before)).state).toMatchObject(after)
})

it('begins a new day once, and goes on with the streak', async () => {
  const game = await open({ dailyLogin: TODAY - 1, dailyLoginStreak: 4, nextDay: TODAY - 1, dailyStoreRewardCollected: true })
  expect(game.state).toMatchObject({ dailyLoginStreak: 5, nextDay: TODAY + DAY - 1, dailyStoreRewardCollected: false })
  // Set again by hand: if the same day began twice, this would fall back to false.
  game.update({ dailyStoreRewardCollected: true })
  void startChain(game)
  await jest.advanceTimersByTimeAsync(1_100)
  expect(game.state).toMatchObject({ dailyLoginStreak: 5, dailyStoreRewardCollected: true })
})
