/*
 * Sends a test game from screen to screen and into modals, and checks where it lands, what plays,
 * which props arrive and what is reported. Several moves finish later, through a fade or a short
 * wait, so those tests advance the fake timers before they look. Dates are reckoned from the test
 * clock, which stands at the start of 2026.
 */
import { sentTo, testGame } from '../../app/testGame'
import { read } from '../../app/testServer'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { setAnalyticsReceiver } from '../../platform/analytics'
import type { ScreenAlias, ScreenKey } from '../../rules/screenKeys'
import type { State } from '../../state/state'
import type { Game } from '../game'

/**
 * With 900 XP the player is past the 800 up to which moves are logged for new players; a test of
 * that log must set less. Saving is a mock, so its calls can be counted.
 */
const play = (state: Partial<State> = {}): Game =>
  Object.assign(testGame({ username: 'Ada', xp: 900, showHelp: {}, gameScreen: 'mainMenu', ...state }), {
    saveGame: jest.fn(async () => true),
  })

// A key may be an alias or depend on the state: difficulty 2 opens the forest and 3 the caves, and
// legendaryBeasts turns into the story only at grade L100.
it.each<{ key: ScreenKey | ScreenAlias; state?: Partial<State>; screen: ScreenKey; playing?: string; props?: object }>([
  { key: 'difficulties', state: { studyDifficulty: 2 }, screen: 'forest', playing: 'song' },
  { key: 'difficulties', state: { studyDifficulty: 3 }, screen: 'caves', playing: 'song' },
  { key: 'worstFight', screen: 'brightwayVocab', playing: 'battleSong', props: { name: 'Worst', toBattle: true } },
  { key: 'lastSeen', screen: 'brightwayVocab', playing: 'battleSong', props: { name: 'Last Seen', toBattle: false } },
  { key: 'advanceAGrade', state: { grade: 3 }, screen: 'gradeThree', playing: undefined },
  { key: 'advanceAGrade', state: { grade: 'L7' }, screen: 'brightwayRoad', playing: undefined },
  { key: 'legendaryBeasts', state: { grade: 'L100' }, screen: 'story', playing: 'bosses' },
  { key: 'legendaryBeasts', state: { grade: 'L99' }, screen: 'legendaryBeasts', playing: 'bosses' },
  { key: 'town', state: { muted: true, playing: 'song' }, screen: 'town', playing: undefined },
])('$key leads to $screen', ({ key, state, screen, playing, props = {} }) => {
  // The modal and the menu start open to show that a move closes both.
  const game = play({ ...state, isModalVisible: true, menuOpen: true })
  game.setScreen(key)
  // An alias such as worstFight calls setScreen a second time but returns before it counts the
  // move itself, so `actions` is 1 for it too.
  const arrived = { gameScreen: screen, playing, isModalVisible: false, menuOpen: false, actions: 1 }
  expect(game.state).toMatchObject(arrived)
  expect(game.state.gameScreenProps || {}).toMatchObject(props)
})

it('starts a loop only when another one plays', () => {
  const song = jest.spyOn(soundPlayer, 'playSong')
  const game = play()
  for (const key of ['town', 'home', 'meadow'] as const) game.setScreen(key)
  // Three screens share one loop, which goes on playing across them.
  expect(song).toHaveBeenCalledTimes(1)
  // After a stop nothing counts as playing, so the same loop has to be started anew.
  game.stopMusic()
  game.setScreen('town')
  expect(song).toHaveBeenCalledTimes(2)
})

it('comes back from a battle to the category and tab that it was started from', () => {
  const game = play()
  game.setScreen('speech', { name: 'Speech', id: 5 })
  // Tab and total are stored because the fight belongs to the list just left: speech and
  // speechFight.
  game.setScreen('speechFight', { grade: 1 }, 2, 40)
  expect(game.state).toMatchObject({ vocabTab: 2, totalItems: 40 })
  // Without props the list is rebuilt from the category stored last, here id 5, and the tab stored
  // with the battle.
  game.setScreen('speech')
  expect(game.state.gameScreenProps).toMatchObject({ id: 5, tab: 2 })
  // A study area ends the way back to the list, so the total is cleared.
  game.setScreen('meadow')
  expect(game.state.totalItems).toBeUndefined()
  // The wild beast brings no category and gets the last one, with its own props laid over it.
  game.setScreen('brightwayVocab', { type: 'exploreBattle', item: { beast: 'wolf' } })
  expect(game.state.gameScreenProps).toMatchObject({ name: 'Speech', item: { beast: 'wolf' } })
  // The beast has been met.
  game.setScreen('brightwayVocab')
  // Compared exactly, to show that `type` and `item` were left out when the category was stored.
  expect(game.state.gameScreenProps).toEqual({ name: 'Speech', id: 5, tab: 2 })
})

it('leads out of a live race into its lobby, or back to its tournament', async () => {
  const race = { previousScreen: 'town', tournamentObj: { id: 1 } }
  const game = play({ gameScreen: 'verbathlon', isInLiveDash: true, gameScreenProps: race })
  // The lobby appears at first, and 50 ms later the race screen replaces it, closed and with the
  // room to join handed on.
  game.setScreen('battleOnline', { autoJoin: 'room' })
  expect(game.state).toMatchObject({ gameScreen: 'battleOnline', isInLiveDash: false })
  await jest.advanceTimersByTimeAsync(50)
  expect(game.state).toMatchObject({ gameScreen: 'verbathlon', gameScreenProps: { ...race, closedDash: true, autoJoin: 'room' } })

  // With `tournaments` as the previous screen the game goes straight to the tournament, without
  // the 50 ms.
  game.update({ isInLiveDash: true, gameScreenProps: { ...race, previousScreen: 'tournaments' } })
  game.setScreen('mainMenu')
  await jest.advanceTimersByTimeAsync(0)
  expect(game.state).toMatchObject({ gameScreen: 'tournaments', gameScreenProps: { tournamentObj: { id: 1 } } })
})

it('fades into a story, over whatever was opened meanwhile', async () => {
  const game = play()
  game.setScreen('story', { previousScreen: 'town' })
  // Ignored, since a fade is already running: the props of the first call win.
  game.setScreen('story', { previousScreen: 'home' })
  // An ordinary screen still opens during the fade, but the story covers it after 700 ms.
  game.setScreen('town')
  expect(game.state.gameScreen).toBe('town')
  await jest.advanceTimersByTimeAsync(699)
  expect(game.state.gameScreen).toBe('town')
  await jest.advanceTimersByTimeAsync(1)
  expect(game.state).toMatchObject({ gameScreen: 'story', gameScreenProps: { previousScreen: 'town' }, doNotNavigate: false })
})

it('shows the help of a screen on the first visit', () => {
  const game = play({ showHelp: { arena: true, rankings: true } })
  const shows = (key: ScreenKey) => {
    game.setScreen(key)
    return game.state.gameScreenProps
  }
  // The first visit to the arena uses up its help. The rankings show none while the player has no
  // class, and that doesn't use theirs up.
  expect([shows('arena'), shows('arena'), shows('rankings')]).toEqual([{ showHelp: true }, false, false])
  // Only the arena's help was marked as shown, so there is one save.
  expect(game.saveGame).toHaveBeenCalledTimes(1)
  game.update({ class: 'Owls' })
  expect(shows('rankings')).toEqual({ showHelp: true })
})

it('counts the moves, and reports those of new players', () => {
  const logEvent = jest.fn()
  setAnalyticsReceiver({ logEvent, setUser: jest.fn() })
  // The 2500 ms since the last move are cut to 2 whole seconds, and 799 XP is just below the
  // limit.
  const game = play({ xp: 799, timeOnScreen: Date.UTC(2026, 0, 1) - 2500, lastScreenOrModal: 'mainMenu' })
  game.setScreen('difficulties')
  game.showModal('store')
  // The key asked for is reported, not the area it led to, and the arrow tells a screen (>) from a
  // modal (->).
  expect(sentTo('log-new-user-event').map(({ fromToScreen }) => fromToScreen)).toEqual([
    'mainMenu(2)>difficulties',
    'difficulties(0)->store',
  ])
  expect(logEvent.mock.calls.map(([name]) => name)).toEqual(['difficulties', 'navigate', 'store', 'navigate'])
  expect(logEvent).toHaveBeenCalledWith('navigate', expect.objectContaining({ fromTo: 'mainMenu-difficulties', timeOnPreviousScreen: 2 }))
  // From 800 XP on nothing more is sent, so the count stays at two.
  game.update({ xp: 800 })
  game.setScreen('town')
  expect(sentTo('log-new-user-event')).toHaveLength(2)
  setAnalyticsReceiver()
})

describe('a modal', () => {
  it('stays closed where the parents have closed it', () => {
    const game = play({ showChat: false })
    game.showModal('chat')
    expect(read()).toEqual(['You do not have access to this area.'])
    // The refusal comes before any change to the state, so nothing opens behind the alert.
    expect(game.state.isModalVisible).toBe(false)
    game.showModal('messages')
    // Closing the chat leaves the messages open. Without props `modalProps` is an empty string,
    // and the screen below stays.
    expect(game.state).toMatchObject({ isModalVisible: true, whichModal: 'messages', modalProps: '', gameScreen: 'mainMenu' })
  })

  it('of the player’s own profile shows what the device knows', () => {
    const game = play({ coins: 3, longestStreak: 12, clan: 'Owls' })
    const own = { img: 'wolf', item: { longest_streak: 12, clan: 'Owls', slot_1: 'false', xp: 900 } }
    // Names are compared without regard to case, but the spelling that was passed in is kept.
    game.showModal('userProfile', { username: 'ADA' })
    expect(game.state.modalProps).toMatchObject({ username: 'ADA', ...own })
    // The alias opens the same modal and fills in the player's name and the way back by itself.
    game.showModal('userProfilePersonal')
    expect(game.state).toMatchObject({ whichModal: 'userProfile', modalProps: { username: 'Ada', back: 'achievements', ...own } })
    game.showModal('userProfile', { username: 'Bob' })
    // For another player only the given props are passed on, without any of the device's own
    // values.
    expect(game.state.modalProps).toEqual({ username: 'Bob' })
  })

  it('with the season’s results counts as seen once the season is over', () => {
    const game = play({ whichModal: 'arenaResults', nextArenaSeasonEnd: Date.UTC(2026, 0, 2) })
    game._hideModal()
    // The clock still stands before the season's end, so closing the results leaves the date
    // alone.
    expect(game.state.nextArenaSeasonEnd).toBe(Date.UTC(2026, 0, 2))
    jest.setSystemTime(Date.UTC(2026, 0, 3))
    game._hideModal()
    // Once the end has passed, closing them moves the date to the far future, so these results no
    // longer count as due.
    expect(game.state.nextArenaSeasonEnd).toBe(9999999999999)
  })
})
