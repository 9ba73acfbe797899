import { act, fireEvent, screen } from '@testing-library/react-native'
import { BackHandler, StyleSheet } from 'react-native'
import { showGame } from '../../app/testGame'
import { alerts } from '../../kit/frames/alerts'
import { starterBeast } from '../../state/player'
import type { State } from '../../state/state'

jest.mock('./startChain', () => ({ startChain: jest.fn() }))
const { startChain } = jest.requireMock<{ startChain: jest.Mock }>('./startChain')

async function open(state: Partial<State> = {}) {
  startChain.mockClear()
  const { game } = showGame({ gameScreen: 'mainMenu', username: 'Ada', xp: 900, tutorialFirst: 999, showHelp: {}, ...state })
  // The files of the screen and of the bars come one after another.
  for (let file = 0; file < 5; file++) await act(async () => {})
  const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })))
  return { game, press }
}

// The menu is drawn anew after every step.

const ways: [button: string, after: Partial<State>][] = [
  ['PLAY & LEARN', { gameScreen: 'playAndLearn' }],
  ['LIBRARY', { gameScreen: 'library' }],
  ['Town', { gameScreen: 'town' }],
  ['Map', { gameScreen: 'trapBeast' }],
  ['Rankings', { gameScreen: 'rankings', animateRankings: false }],
  ['Brightway', { gameScreen: 'brightway' }],
  ['Chat', { gameScreen: 'mainMenu', whichModal: 'chat' }],
  ['Store', { gameScreen: 'mainMenu', whichModal: 'store' }],
  ['Quests', { gameScreen: 'mainMenu', whichModal: 'dailyQuests', animateQuests: false }],
  ['Messages', { gameScreen: 'mainMenu', whichModal: 'messages' }],
]

it('leads everywhere', async () => {
  const books = [{ id: 0, name: 'The Wolf', grade: 0, about: '', words: [] }]
  const { game, press } = await open({ animateRankings: true, animateQuests: true, class: 'Foxes', books })
  for (const [button, after] of ways) {
    await press(button)
    expect(game.state).toMatchObject(after)
    await act(async () => game.setScreen('mainMenu'))
  }
})

it('lets the badge of points blink after some were earned, until the player looks after the beasts', async () => {
  const { game, press } = await open({ blink: 1, points: 37 })
  type View = ReturnType<typeof screen.getByText>
  const isDimView = (view: View | null): boolean =>
    !!view && (StyleSheet.flatten(view.props.style)?.opacity === 0.3 || isDimView(view.parent))
  const isDim = () => screen.getAllByText('37').some(isDimView)
  const seen = [isDim()]
  for (let turn = 0; turn < 2; turn++) {
    await act(async () => jest.advanceTimersByTime(750))
    seen.push(isDim())
  }
  expect([seen, game.state.blink]).toEqual([[false, true, false], 2])
  await press('BEASTS CABIN')
  expect(game.state.blink).toBe(0)
})

it('moves the tutorial on by the button that its hand points at', async () => {
  const { game, press } = await open()
  const steps: [button: string, from: number, to: number][] = [
    ['BEASTS CABIN', 2, 3],
    ['BEASTS CABIN', 5, 6],
    ['Your beast', 2, 3],
    ['LIBRARY', 6, 8],
    ['Rankings', 10.5, 11.5],
    ['PLAY & LEARN', 0, 1],
    ['PLAY & LEARN', 11, 12],
  ]
  for (const [button, from, to] of steps) {
    await act(async () => game.update({ tutorialFirst: from }))
    await press(button)
    expect([button, game.state.tutorialFirst]).toEqual([button, to])
    await act(async () => game.setScreen('mainMenu'))
  }
})

it('lets the lock of the online modes fall once, before the eyes of who has seen it', async () => {
  const { game, press } = await open({ curBeast: { ...starterBeast(), level: 3 } })
  const isThere = () => screen.queryByText('Need Level 4 Beast') !== null
  const seen = [isThere()]
  await press('PLAY & LEARN')
  await act(async () => game.update({ curBeast: { ...game.state.curBeast, level: 4 } }))
  for (const ms of [100, 4000]) {
    await act(async () => game.setScreen('mainMenu'))
    seen.push(isThere())
    await act(async () => jest.advanceTimersByTime(ms))
    await press('PLAY & LEARN')
  }
  await act(async () => game.setScreen('mainMenu'))
  // Whoever leaves at once sees it fall the next time.
  expect([...seen, isThere()]).toEqual([true, true, true, false])
})

it('begins the day when it opens, not when the player comes back from the online modes', async () => {
  const { game, press } = await open()
  await press('BATTLE ONLINE')
  expect(game.state.gameScreen).toBe('battleOnline')
  expect(screen.getByRole('button', { name: 'VERBATHLON' })).toBeTruthy()
  await press('Back')
  expect(game.state.gameScreen).toBe('mainMenu')
  await act(async () => jest.advanceTimersByTime(1_000))
  expect(startChain).toHaveBeenCalledTimes(1)
})

it('hears the back button of the device, and never lets it close the game', async () => {
  let heard: Parameters<typeof BackHandler.addEventListener>[1] | undefined
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    heard = listener
    return { remove: () => {} }
  })
  const { game } = await open()
  for (const menuOpen of [true, false]) {
    await act(async () => expect(heard?.({} as never)).toBe(true))
    expect(game.state.menuOpen).toBe(menuOpen)
  }
  await act(async () => game.setScreen('startScreen'))
  await act(async () => expect(heard?.({} as never)).toBe(true))
  expect(game.state.gameScreen).toBe('startScreen')
})

it.each([
  ['Admin', true, 'Update Password', 8],
  ['Admins', false, 'Create Account', 7],
] as const)('the menu of class "%s" has its own entries', async (className, accountCreated, account, length) => {
  const { game, press } = await open({ class: className, accountCreated })
  const before = screen.getAllByRole('button').length
  await press('Menu')
  expect(screen.getAllByRole('button')).toHaveLength(before + length)
  await press(account)
  expect(game.state).toMatchObject({ whichModal: 'createAccount', menuOpen: true })
})

it('notes for the map what waits online', async () => {
  const { game } = await open({ arenaAttacks: 2, class: '', curBeast: { ...(await open()).game.state.curBeast, level: 4 } })
  expect(game.state.onlineBadges).toEqual({ redBadges: 0, yellowBadges: 2 })
})

it('says at the door of the arena which beast may enter', async () => {
  const { game, press } = await open({ gameScreen: 'battleOnline', class: '12', curBeast: { ...starterBeast(), level: 3 } })
  await press('PvP ARENA')
  expect([game.state.gameScreen, alerts.first()?.title]).toEqual(['battleOnline', 'Requires a level 4 beast to enter.'])
  await act(async () => alerts.close(alerts.first()!.id))
})
