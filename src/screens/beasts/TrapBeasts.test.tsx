import { act, fireEvent, screen } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import { Beast } from '../../kit'
import type { State } from '../../state/state'

// Each case draws the whole game.

const calm = { username: 'Ada', gameScreen: 'trapBeast', tutorialFirst: 999, showHelp: {} } as const

async function open(state: Partial<State> = {}) {
  const { game } = showGame({ ...calm, ...state })
  const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))
  const press = async (name: RegExp | string) => {
    fireEvent.press(screen.getByRole('button', { name }))
    await wait(600)
  }
  await wait(100)
  return { game, wait, press }
}

it('announces who lives around the cabin, once', async () => {
  const { game, wait } = await open({ grade: 1 })
  expect(screen.getAllByRole('button', { name: /, Unexplored$/ })).toHaveLength(35)
  const atCabin = () => screen.UNSAFE_getAllByType(Beast).find(({ props }) => props.type === 'fullImage')?.props.beast
  expect(atCabin()).toBe('unicorn')
  await wait(1300)
  expect(atCabin()).toBe('wolf')
  await wait(1200 * 6)
  expect(atCabin()).toBe('unicorn')
  const isTold = () => !!game.state.showWalkthrough
  const before = isTold()
  await wait(1200)
  expect([before, isTold()]).toEqual([false, true])
  const sighted = screen.getAllByText(/ sighting!$/).map(({ props }) => String(props.children).replace(' sighting!', ''))
  expect(new Set(sighted)).toEqual(new Set(['Wolf', 'Grizzly Bear', 'Black Bear', 'Stallion', 'Bull', 'Black Stallion', 'Unicorn']))
  await act(async () => game.setScreen('mainMenu'))
  await wait(600)
  await act(async () => game.setScreen('trapBeast'))
  await wait(3000)
  expect(screen.queryByText(/ sighting!$/)).toBeNull()
})

it.each<{ grade: State['grade']; alert: string }>([
  { grade: 3, alert: 'Defeat teachers in the Institution to explore more areas.' },
  { grade: 'L7', alert: 'Every 10 legendary beasts you defeat you can explore a new area.' },
])('tells a player of grade $grade without explores where to get more', async ({ grade, alert }) => {
  const { game, press } = await open({ grade, explores: 0, animateGrid: false })
  await press(/^Whispering Wood/)
  expect(screen.getAllByText('???')).toHaveLength(8)
  await press('Explore')
  expect(screen.getByText(alert)).toBeTruthy()
  expect(game.state.gameScreen).toBe('trapBeast')
})

it('leads from the clouds to the fight for an area, and from there to the island', async () => {
  const { game, press } = await open({ grade: 1, explores: 1, animateGrid: false })
  await press(/^Crystal Lake/)
  await press('Explore')
  expect(game.state).toMatchObject({ gameScreen: 'explore', whichGrid: 10, explores: 1, trapBeastsTutorial: 1 })
  await act(async () => {
    game.setExplored()
    game.update({ animateGrid: false })
    game.setScreen('trapBeast')
  })
  await press(/^Crystal Lake, Explored/)
  expect(screen.getByText('White Pegasus')).toBeTruthy()
  await press('Go Find')
  expect(game.state).toMatchObject({ gameScreen: 'adventure', explores: 0, trapBeastsTutorial: 2 })
})

it('gives its tip in the modal, and leaves none behind', async () => {
  const { game, wait } = await open({ gameScreen: 'banned', grade: 1, animateGrid: false })
  await act(async () => game.showModal('trapBeast'))
  await wait(600)
  expect(screen.getByText('LYSS')).toBeTruthy()
  await act(async () => game._hideModal())
  await wait(1000)
  expect(screen.queryByText('LYSS')).toBeNull()
})
