import { act, fireEvent, screen } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import { getLineupDialogue } from '../../rules/school/opponents'
import type { State } from '../../state/state'

const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))
const press = async (name: RegExp | string) => {
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!)
  await wait(600)
}

async function visit(state: Partial<State>) {
  const { game } = showGame({ username: 'Ann', gameScreen: 'adventure', character: 'zBlonde', ...state })
  await wait(100)
  return game
}
const place = (more: object = {}) => ({ lastLocation: { mapName: 'start', x: 20, y: 12, scrollY: 0, ...more } })
const walked = { achievements: { distanceWalked: 9 } }

it('takes a newcomer to a hero, and the hero to a wild beast', async () => {
  const game = await visit({ character: '', food: 1 })
  await press('Select')
  expect(screen.getByText('You must select a hero to advance.')).toBeTruthy()
  await press('OK')
  fireEvent.press(screen.getAllByRole('radio')[0]!)
  await press('Select')
  expect(game.state.character).toBe('zBlackHair')
  // The island is seen first.
  expect(screen.queryByText(/Anaconda/)).toBeNull()
  await wait(2000)
  expect(screen.getByText(/Anaconda/)).toBeTruthy()
  await press(/^Run Away/)
  expect(game.state).toMatchObject({ food: 0, lastLocation: { beastShowing: false } })
})

it('keeps how the fight with a trainer ended, and lets the trainer speak', async () => {
  const dialogue = getLineupDialogue('first', 'zBlonde')!
  const game = await visit({ ...place(), ...walked, gameScreenProps: { dialogue, coordsKey: '12,19', winLose: 'lose' } })
  expect(game.state.triggers.start?.['12,19']).toBe('lose')
  await wait(200)
  const { text } = dialogue.lostToEnemy[0]!
  await wait(30 * text.length)
  expect(screen.getByText(text)).toBeTruthy()
  await press('Continue')
  await press('Continue')
  expect(screen.queryByText('Douglas')).toBeNull()
})

it('walks to a tap and takes what lies there', async () => {
  const game = await visit({ ...place({ x: 9, y: 2 }), ...walked, coins: 0 })
  const cell = game.layout.width / 30
  const at = { nativeEvent: { pageX: 0, pageY: 0, locationX: 11.5 * cell, locationY: 2.5 * cell } }
  const map = screen.getByTestId('map')
  fireEvent(map, 'responderGrant', at)
  fireEvent(map, 'responderRelease', at)
  await wait(700)
  expect(game.state).toMatchObject({ coins: 0, lastLocation: { x: 9 }, achievements: { distanceWalked: 11 } })
  // Whatever the player opens on the way comes first.
  await act(async () => game.showModal('home', { small: true }))
  await wait(200)
  expect(game.state).toMatchObject({ coins: 0, lastLocation: { x: 11, y: 2 } })
  await act(async () => game.hideModal())
  expect(game.state).toMatchObject({ coins: 20, lastLocation: { x: 11, y: 2 }, triggers: { start: { '2,11': 0 } } })
})
