import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { testGame } from '../../app/testGame'
import { remoteDefaults } from '../../game/remoteDefaults'
import { GameContext } from '../../game/withGame'
import { Remote, RemoteContext } from '../../platform/remote'
import Walkthrough from './Walkthrough'

async function open(store = remoteDefaults) {
  const game = testGame()
  const remote = new Remote()
  remote.update({ store })
  render(
    <RemoteContext value={remote}>
      <GameContext value={game}>
        <Walkthrough />
      </GameContext>
    </RemoteContext>,
  )
  const show = (key: string) => act(async () => game.setShowWalkthrough(key))
  const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms))
  return { game, show, wait }
}

it('closes the battle’s tips after four seconds, counted anew for each', async () => {
  const { game, show, wait } = await open()
  await show('arenaDefenseAttackedFirst')
  await wait(3000)
  await show('arenaDefenseOpponentAttackedFirst')
  await wait(3000)
  expect(screen.getByText(/He attacked faster/)).toBeTruthy()
  await wait(1000)
  expect(game.state.showWalkthrough).toBe(false)
})

it('closes by a press where the tip takes presses, and leaves the others to the screen', async () => {
  const { game, show } = await open()
  await show('finishFirstTutorial')
  fireEvent.press(screen.getByText(/accepted into the institution/))
  expect(game.state.showWalkthrough).toBe(false)
  await show('mainMenuToBattle')
  fireEvent.press(screen.getByText(/Go to Play & Learn/))
  expect(game.state.showWalkthrough).toBe('mainMenuToBattle')
})

it('makes room for the menu of the main menu, and comes back after it', async () => {
  const { game, show } = await open()
  await show('mainMenuToBattle')
  for (const menuOpen of [true, false]) {
    await act(async () => game.update({ menuOpen }))
    expect(screen.queryAllByText(/Go to Play & Learn/)).toHaveLength(menuOpen ? 0 : 1)
  }
})

it('breaks lines where a remote text says so, and shows nothing for an unknown key', async () => {
  const { show } = await open({ walkthrough_3: 'One.\\nTwo.' })
  await show('cabin')
  expect(screen.getByText('One.\nTwo.')).toBeTruthy()
  await show('constructor')
  expect(screen.toJSON()).toBeNull()
})
