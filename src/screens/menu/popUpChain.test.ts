/*
 * Runs the chain of pop-ups on a test game with canned server answers and looks at what the player
 * ends up seeing. `settled` is a player for whom nothing is due, so each case adds only the state
 * that makes its own step due. The rows of `due` stand in the order of the steps in popUpChain.ts
 * and serve twice: for the order of turns and for what happens when the player has moved on
 * meanwhile. The last tests take the server away.
 */
import { testGame } from '../../app/testGame'
import { alerts } from '../../kit/frames/alerts'
import { MINUTE } from '../../rules/clock'
import type { State } from '../../state/state'
import { checkPopUp } from './popUpChain'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual<object>('../../platform/identity'), getToken: async () => 'token' }))
/**
 * The server's time in these tests. Limits lie a millisecond beside it or exactly on it, so a
 * changed comparison in a step shows up here.
 */
const TODAY = Date.UTC(2026, 0, 1)
/** Nothing is due for this player. */
const settled: Partial<State> = {
  gameScreen: 'mainMenu',
  username: 'Ada',
  xp: 900,
  class: 'Foxes',
  dailyBrightwayPointsReward: TODAY + MINUTE,
  completedFirstInviteFriend: true,
}
/**
 * The lists of results arrive as JSON text, and a single row is enough for showResults to count
 * them as not empty.
 */
const rows = JSON.stringify([{ username: 'Bo' }])
const answers = {
  'get-server-time': TODAY,
  'get-ranks': { arenaRank: { rank: 3 }, classCompObject: { daily_is_a: true, weekly_is_a: false } },
  'place-in-class': '204',
  'get-last-arena-season': { top_ten: rows },
  'get-last-weeks-results': { top_ten: rows },
  'get-last-months-results': { top_ten: rows },
}

async function open(state: Partial<State>, change: object = {}, meanwhile?: Partial<State>) {
  const game = testGame({ ...settled, ...state }, { ...answers, ...change })
  // The chain gets a copy of the state, so what is due is judged by the moment of opening, while
  // isFree and the windows use the live state.
  const done = checkPopUp(game, { ...game.state })
  // The chain is still waiting for the server's time here, so this change lands before the first
  // step is looked at.
  if (meanwhile) game.update(meanwhile)
  await done
  const { isModalVisible, whichModal, gameScreen, showTitleAnimation } = game.state
  // An open window counts first, then a screen other than the menu, then the title being animated.
  // Undefined means that nothing was shown.
  return { game, shown: isModalVisible ? whichModal : gameScreen === 'mainMenu' ? showTitleAnimation?.id : gameScreen }
}

const title = (id: string, attack: string) => ({ id, title: id, requirements: '', attack, life: 0 })
const offer = { key: 'fairy', expiration: TODAY + 1 } as State['currentOffers'][number]

/** In the order in which they have their turn. */
const due: [shown: string, state: Partial<State>][] = [
  ['onlineRewards', { dailyBrightwayPointsReward: '2026-01-01T23:59:59.999Z' }],
  ['superChest', { superChests: 1 }],
  ['rateApp', { showRateApp: true }],
  ['showOffer', { currentOffers: [offer] }],
  ['FirstInviteFriend', { completedFirstInviteFriend: false }],
  ['best', { titles: [title('good', '5%'), title('best', '20%')] }],
  ['arenaResults', { nextArenaSeasonEnd: TODAY - 5 * MINUTE - 1 }],
  ['weeklyEventsResults', { nextWeeklyEventEnd: TODAY - 1 }],
  ['monthlyEventsResults', { nextMonthlyEventEnd: TODAY - 1 }],
  ['backEndNotSaved', { backEndNotSaved: TODAY - 1 }],
]

// Each row is tried alone and then together with all rows after it. Place 8, for example, makes
// the monthly results and the account reminder due at once, and the monthly results must win.
it.each(due.map(([shown, state], place) => ({ shown, state, place })))(
  'shows $shown before all that follow',
  async ({ shown, state, place }) => {
    expect((await open(state)).shown).toBe(shown)
    const later = Object.assign(
      {},
      ...due
        .slice(place)
        .map(([, state]) => state)
        .reverse(),
    )
    const { game, shown: first } = await open(later)
    expect(first).toBe(shown)
    // The chain stops at the first thing it shows, so it doesn't reach the line that sets
    // modalClear.
    expect(game.state.modalClear).toBe(false)
  },
)

// These sit just on the quiet side of a condition: 300 xp is not above 300, and an arena season
// that ended exactly five minutes ago is still being counted. A reminder of 0 is none at all.
it.each<Partial<State>>([
  { xp: 300, dailyBrightwayPointsReward: 0 },
  { superChests: 1, ignoreSuperChests: true },
  { nextArenaSeasonEnd: TODAY - 5 * MINUTE },
  { backEndNotSaved: 0 },
  { backEndNotSaved: TODAY - 1, accountCreated: true },
  { grade: 0, class: '' },
])('has nothing to show for %j', async state => {
  const { game, shown } = await open(state)
  expect(shown).toBeUndefined()
  expect(game.state.modalClear).toBe(true)
})

// Finding a class uses up the turn, as findClass doesn't answer "nothing". The two super chests
// therefore wait for another opening.
it.each(['', '007'])('finds a class for a player who has none ("%s"), and nothing else', async className => {
  const { game, shown } = await open({ grade: 1, class: className, superChests: 2 })
  expect(game.state).toMatchObject({ class: '204', animateRankings: true })
  expect(shown).toBeUndefined()
})

it('notes the place in the League of whoever slept while its results stood', async () => {
  const { game } = await open({ dailyBrightwayPointsReward: 0 }, { 'get-ranks': { theLeagueRank: { rank: 12, reward: 35 } } })
  expect(game.state).toMatchObject({ achievements: { theLeagueTopRank: 12 }, weeklyEventsAchievements: { theLeagueTopRank: 12 } })
})

// One animation plays, yet both titles get their mark, because showTitle stores the whole updated
// object before it plays the best.
it('marks all new titles as seen and shows the best', async () => {
  const { game } = await open({ titles: [title('good', '5%'), title('best', '20%')] })
  expect(game.state.viewedTitlesObject).toEqual({ good: 1, best: 1 })
})

// An empty list stores next_season_end as the new end and answers "nothing", so the account
// reminder still gets its turn.
it('goes on when a list of results has no rows, and asks again for the next ones', async () => {
  const state = { nextWeeklyEventEnd: TODAY - 1, backEndNotSaved: TODAY - 1 }
  const { game, shown } = await open(state, { 'get-last-weeks-results': { top_ten: '[]', next_season_end: TODAY + MINUTE } })
  expect(shown).toBe('backEndNotSaved')
  expect(game.state.nextWeeklyEventEnd).toBe(TODAY + MINUTE)
})

// The server's next end is TODAY + MINUTE. With the game's own reset at TODAY it is later, so the
// results wait; once both are equal, they are shown.
it('shows the results of an event only when the next one has begun in the game', async () => {
  const state = { nextWeeklyEventEnd: TODAY - 1, weeklyEventsReset: TODAY }
  const results = { 'get-last-weeks-results': { top_ten: rows, next_season_end: TODAY + MINUTE } }
  expect((await open(state, results)).shown).toBeUndefined()
  expect((await open({ ...state, weeklyEventsReset: TODAY + MINUTE }, results)).shown).toBe('weeklyEventsResults')
})

it.each<Partial<State>>([
  { gameScreen: 'verbsFight' },
  { gameScreen: 'exams', examStarted: true },
  { gameScreen: 'verbathlon', isInLiveDash: true },
  { isModalVisible: true, whichModal: 'changeSkillLevel' },
])('opens nothing over what has begun meanwhile: %j', async meanwhile => {
  for (const [, state] of due) {
    const { game } = await open(state, {}, meanwhile)
    // The spread comes last, so a window that opened meanwhile is expected to stay as it was.
    expect(game.state).toMatchObject({
      isModalVisible: false,
      whichModal: '',
      showTitleAnimation: undefined,
      modalClear: false,
      ...meanwhile,
    })
  }
})

it('shows nothing without the server', async () => {
  const { game, shown } = await open({ superChests: 1 }, { 'get-server-time': undefined })
  expect(shown).toBeUndefined()
  expect(game.state.modalClear).toBe(false)
})

it('tells once that the connection is lost, and again when it is lost anew', async () => {
  const answers: { 'get-server-time'?: number } = {}
  const game = testGame(settled, answers)
  // Closes the message as it looks, so each call reports only what came up since the one before.
  const isTold = () => {
    const question = alerts.first()
    return !!question && alerts.close(question.id)
  }
  // Alerts are shared between tests. This empties what earlier ones left, or the first check could
  // count an old message.
  while (isTold());
  // Lost, still lost, back, lost again: only the first and the last may tell, since a successful
  // answer in between arms the message anew.
  for (const { time, tells } of [{ tells: true }, { tells: false }, { time: TODAY, tells: false }, { tells: true }]) {
    answers['get-server-time'] = time
    await checkPopUp(game)
    expect(isTold()).toBe(tells)
  }
})
