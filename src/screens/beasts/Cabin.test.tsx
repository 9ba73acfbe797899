import { act, fireEvent, screen } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import { alerts } from '../../kit/frames/alerts'
import type { BeastRecord } from '../../rules/beasts/beastRecords'

const NOW = Date.UTC(2026, 0, 1)
const beast = (id: string, more: Partial<BeastRecord> = {}): BeastRecord => ({
  id,
  name: 'Infant Wolf',
  img: 'wolf',
  level: 1,
  attack: 7,
  speed: 0,
  life: 30,
  loyalty: 0,
  pointsOfFive: 5,
  ...more,
})
const main = beast('a')
const calm = { username: 'Ada', tutorialFirst: 999, showHelp: {}, xp: 5_000 }

async function open(state: Parameters<typeof showGame>[0], answers = {}) {
  const { game } = showGame({ ...calm, gameScreen: 'home', curBeast: main, beasts: [main], ...state }, answers)
  const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))
  const press = async (name: RegExp | string) => {
    fireEvent.press(screen.getByRole('button', { name }))
    await wait(20)
  }
  await wait(50)
  return { game, wait, press }
}

it('raises one level for two quick presses, and nothing without points', async () => {
  const { game, wait, press } = await open({ points: 2 })
  const button = screen.getByRole('button', { name: /Add a Point/ })
  fireEvent.press(button)
  fireEvent.press(button)
  await wait(20)
  expect(game.state).toMatchObject({ points: 0, curBeast: { level: 2, pointsOfFive: 7 }, beasts: [{ level: 2, pointsOfFive: 7 }] })
  expect(screen.getByText('Level 2!')).toBeTruthy()
  await press(/Add a Point/)
  expect(game.state.curBeast.pointsOfFive).toBe(7)
})

it('feeds the beast of the selected place once, and then every beast has to wait', async () => {
  const loyal = beast('b', { loyalty: 4 })
  const state = { grade: 1 as const, food: 3, slot1: loyal, beasts: [main, loyal] }
  const { game, press } = await open(state, { 'get-server-time': NOW })
  await press('Slot 1')
  const feed = screen.getByRole('button', { name: /Feed/ })
  fireEvent.press(feed)
  await press(/Feed/)
  expect(game.state).toMatchObject({ food: 2, slot1: { loyalty: 6 }, curBeast: { loyalty: 0 }, achievements: { feedBeast: 1 } })
  await press('Main')
  await press(/Feed/)
  expect(game.state.showAlert).toMatch(/^Your beast is all fed. You can feed your beast again in 59 minutes and 59 seconds\.$/)
  expect(game.state.food).toBe(2)
})

it('feeds the beast that was pressed, also when it changes its place before the clock answers', async () => {
  const other = beast('b')
  const { game, wait } = await open({ grade: 1, food: 3, slot1: other, beasts: [main, other] }, { 'get-server-time': NOW })
  fireEvent.press(screen.getByRole('button', { name: /Feed/ }))
  await act(async () => game.update({ curBeast: other, slot1: main }))
  await wait(20)
  expect(game.state).toMatchObject({ food: 2, curBeast: { id: 'b', loyalty: 0 }, slot1: { id: 'a', loyalty: 1 } })
})

it('keeps the food when the clock can’t be checked, and shows the way to the store when there is none', async () => {
  const { game, press, wait } = await open({ food: 1 })
  await press(/Feed/)
  expect(game.state).toMatchObject({ food: 1, foodTimer: 0, curBeast: { loyalty: 0 } })
  await act(async () => alerts.close(alerts.first()!.id))
  await act(async () => game.update({ food: 0 }))
  await press(/Feed/)
  fireEvent.press(screen.getByText('GO TO STORE'))
  await wait(600)
  expect(game.state.whichModal).toBe('store')
})

it('sells a beast only when it stands in no place, and after a question', async () => {
  const lion = beast('c', { img: 'lion' })
  const { game, press } = await open({ gameScreen: 'allBeasts', coins: 0, beasts: [main, lion] })
  await press('Wolf, level 1')
  await press(/SELL BEAST/)
  expect(game.state.showAlert).toBe('You cannot sell a beast in your lineup. Main slot.')
  await act(async () => game.update({ showAlert: '' }))
  await press('Lion, level 1')
  await press(/SELL BEAST/)
  expect(game.state.beasts).toHaveLength(2)
  await press('OK')
  expect(game.state.beasts.map(({ id }) => id)).toEqual(['a'])
  expect(game.state.coins).toBeGreaterThan(0)
})
