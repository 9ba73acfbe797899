import { act, render, screen } from '@testing-library/react-native'
import { hide } from 'expo-splash-screen'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import type { State } from '../state/state'
import { App } from './App'
import { showGame, testGame } from './testGame'
import { drawn } from './testPieces'

jest.mock('./screens', () => {
  const { measure, piece } = require('./testPieces') as typeof import('./testPieces')
  const { props, withGame } = require('../game/withGame') as typeof import('../game/withGame')
  const loaded = (Piece: unknown) => async () => ({ default: Piece })
  const nothing = loaded(() => null)
  const broken = () => {
    throw new Error('No opponent')
  }
  return {
    screens: { mainMenu: loaded(piece('menu')), town: loaded(piece('town')), home: loaded(measure), arena: loaded(broken) },
    battle: loaded(piece('battle')),
    questionModes: { Questions: loaded(piece('choice')), Matching: loaded(piece('pairs')) },
    overlays: {
      Nav: loaded(withGame(props('coins'), piece('bar'))),
      NavDropdown: nothing,
      ShowAd: nothing,
      Walkthrough: nothing,
      RemotePushController: nothing,
    },
  }
})
jest.mock('expo-splash-screen', () => ({ hide: jest.fn() }))
jest.mock('./modals', () => ({ findModal: () => require('./testPieces').count('modals') }))

/** The pieces on the screen, but for the bar around them. */
const shown = () => screen.queryAllByTestId('piece').flatMap(({ props }) => (props.children.startsWith('bar') ? [] : [props.children]))

async function start(state: Partial<State> = {}) {
  const { game } = showGame({ gameScreen: 'mainMenu', username: 'Ada', xp: 900, ...state })
  await act(async () => {})
  const change = (run: () => void) => act(async () => run())
  return { game, change }
}

it('takes the place of the picture that the device shows at the start', async () => {
  await start({ gameScreen: 'blankScreen' })
  await act(async () => jest.advanceTimersByTime(100))
  expect(hide).toHaveBeenCalledTimes(1)
})

it('shows a new battle for each launch and a new question for each question', async () => {
  const { game, change } = await start()
  await change(() => game.setScreen('numbersFight'))
  await change(() => game.update({ battling: true, battleQuestions: 1 }))
  const [first, question] = shown()
  expect([first, question]).toEqual([expect.stringMatching('battle'), expect.stringMatching('choice')])

  await change(() => game.setBattleQuestions('unmount'))
  expect(shown()).toEqual([first])

  // In one turn: the next question is of the same kind.
  await change(() => game.update({ battleQuestions: 1, questionCount: game.state.questionCount + 1 }))
  expect(shown()[0]).toBe(first)
  expect(shown()[1]).toMatch('choice')
  expect(shown()[1]).not.toBe(question)

  await change(() => game.setScreen('numbersFight'))
  expect(shown()[0]).toMatch('battle')
  expect(shown()[0]).not.toBe(first)
})

it('leads back to the menu from what can’t be drawn, and says so', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const { game, change } = await start()
  await change(() => game.setScreen('arena'))
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', showAlert: 'Something went wrong. Your game is safe.' })
  expect(shown()).toEqual([expect.stringMatching('menu')])
})

it('draws only what shows a change', async () => {
  const { game, change } = await start()
  await change(() => game.setScreen('numbersFight'))
  const before = { ...drawn }
  for (let step = 0; step < 500; step++) await change(() => game.update({ attackTime: step, curXp: step, pauseTime: step }))
  expect(drawn).toEqual(before)
  await change(() => game.update({ coins: 7 }))
  expect(drawn).toEqual({ ...before, bar: before.bar! + 1 })
})

it('shows nothing but the loading screen while the game starts', async () => {
  const { game, change } = await start({ gameScreen: 'blankScreen', loadingPercentage: 15, showAlert: 'Welcome back!' })
  expect(screen.getByText('15%')).toBeTruthy()
  expect(screen.queryByText('Welcome back!')).toBeNull()
  expect(shown()).toEqual([])
  await change(() => game.setScreen('town'))
  expect(screen.getByText('Welcome back!')).toBeTruthy()
  expect(shown()[0]).toMatch('town')
})

it('lays the screen out anew when the room beside the notches changes', async () => {
  const game = testGame({ gameScreen: 'home', username: 'Ada' })
  const within = (left: number) => (
    <SafeAreaInsetsContext value={{ left, right: 0, top: 0, bottom: 0 }}>
      <App game={game} />
    </SafeAreaInsetsContext>
  )
  const { rerender } = render(within(0))
  await act(async () => {})
  const width = Number(screen.getByTestId('width').props.children)
  rerender(within(50))
  expect(screen.getByTestId('width').props.children).toBe(width - 50)
})
