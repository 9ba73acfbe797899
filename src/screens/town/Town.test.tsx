import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, showGame } from '../../app/testGame'
import { HOUR } from '../../rules/clock'
import { offers } from '../../rules/rewards/specialOffers'
import { starterBeast } from '../../state/player'
import type { State } from '../../state/state'

// Each case draws the whole game.

const TODAY = Date.UTC(2026, 0, 1)
const beast = starterBeast()
const clock: Answers = { 'get-server-time': TODAY }
const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))

async function visit(state: Partial<State>, answers = clock) {
  const { game } = showGame({ gameScreen: 'town', username: 'Ada', language: 'Spanish', showHelp: {}, coins: 0, ...state }, answers)
  await wait(100)
  const press = async (name: string | RegExp, times = 1) => {
    const button = screen.getAllByRole('button', { name }).at(-1)!
    // Faster than the screen is drawn anew.
    await act(async () => {
      for (let time = 0; time < times; time++) fireEvent.press(button)
    })
    await wait(100)
  }
  return { game, press }
}

it('sells to the trader, who asks before he takes many, and leads to the store', async () => {
  const { game, press } = await visit({ potions: 14 })
  await press('Trader')
  await press('Potions: 14')
  await press('Quantity: more')
  await press('SELL', 2)
  expect(game.state).toMatchObject({ potions: 12, coins: 20 })
  for (let count = 0; count < 10; count++) await press('Quantity: more')
  await press('SELL')
  expect(screen.getByText('Sell 10 potions?')).toBeTruthy()
  expect(game.state.coins).toBe(20)
  await press('YES')
  expect(game.state).toMatchObject({ potions: 2, coins: 120 })
  await press('BUY ITEMS')
  await wait(600)
  expect(game.state).toMatchObject({ isModalVisible: true, whichModal: 'store' })
})

it('rewards a talk once, counts it each time, and starts over after a wrong answer', async () => {
  const { game, press } = await visit({ points: 0, xp: 0, tutorialStage: 8 })
  const answer = async (text: string) => {
    fireEvent.changeText(screen.getByLabelText(/^Write in Spanish: /), text)
    await press('Submit')
  }
  await press('Liam')
  expect(game.state.tutorialStage).toBe(9)
  await press('Start!')
  await answer('hola, como estas')
  await answer('no')
  expect(screen.getAllByText(/Bien, gracias\./)).toBeTruthy()
  await press('Start Over')
  const answers = [
    'hola, como estas',
    'bien gracias',
    'como te llamas',
    'me llamo Ada',
    'igualmente',
    'soy de Francia',
    'y tu',
    'muy interesante',
    'adios',
  ]
  for (const text of answers) await answer(text)
  await press('Collect', 2)
  expect(game.state).toMatchObject({ points: 2, xp: 15, achievements: { townQuestionsCompleteed: 1 } })
  expect(game.state.weeklyEventsAchievements.townQuestionsAnswered).toBe(10)
  await press('Liam')
  await press('Start!')
  for (const text of answers) await answer(text)
  await press('Goodbye!', 2)
  expect(game.state).toMatchObject({ points: 2, xp: 15, achievements: { townQuestionsCompleteed: 2 } })
})

it('lets nobody out without a first shop who can pay for it, and pays its coins once', async () => {
  const { game, press } = await visit({ coins: 20, curBeast: { ...beast, level: 5 } })
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
  await press('Buy', 2)
  expect(game.state).toMatchObject({ coins: 0, currentShop: { level: 1, timeStarted: expect.any(Number) } })
  await press('Close')
  await act(async () => game.update({ currentShop: { ...game.state.currentShop, timeStarted: TODAY - 5 * HOUR } }))
  await press(/Cart$/)
  await press('Collect', 2)
  expect(game.state).toMatchObject({ coins: 5, currentShop: { name: 'Apple Cart', timeStarted: TODAY } })
})

it('opens a chest every hour, by the clock of the server', async () => {
  const { game, press } = await visit({}, { 'get-server-time': TODAY + 60_000 })
  await press('Hourly chest', 2)
  await wait(500)
  expect(game.state).toMatchObject({ whichModal: 'chest', treasureTime: TODAY + 60_000 + HOUR, achievements: { chestsOpened: 1 } })
})

it.each([
  { won: 4, needed: 5, amount: 0, left: 4, next: 5 },
  { won: 12, needed: 5, amount: 2, left: 2, next: 5 },
  { won: 23, needed: 2, amount: 10, left: 1, next: 3 },
])('$won wins, where a chest takes $needed, open $amount', async ({ won, needed, amount, left, next }) => {
  const { game, press } = await visit({ chestMatchesWon: won, chestMatchesNeeded: needed })
  await press(/^Battle chest/, 2)
  expect(game.state).toMatchObject({ chestMatchesWon: left, chestMatchesNeeded: next, isModalVisible: amount > 0 })
  if (amount) expect(game.state.modalProps).toMatchObject({ amount })
  else expect(game.state.showAlert).toMatch(/^Win 1 more battle to/)
})

it('gives each gift of the store once, and sells a beast on offer without making it the current one', async () => {
  const deal = { ...offers.find(({ type }) => type === 'beast')!, expiration: TODAY + HOUR }
  const { game, press } = await visit({
    coins: 2 * deal.cost,
    points: 0,
    currentOffers: [deal],
    curBeast: { ...beast, level: 34 },
    currentShop: { name: 'Apple Cart', perHour: 1, maxHours: 5, price: 20, level: 1, timeStarted: TODAY },
  })
  await act(async () => game.showModal('store'))
  await wait(600)
  await press('5 Points, Free', 2)
  expect(game.state.points).toBe(5)
  await act(async () => game.showModal('showOffer', { small: true }))
  await wait(600)
  expect(game.state.currentOffers).toMatchObject([{ seen: 1 }])
  await press(deal.cost.toLocaleString('en-US'), 2)
  expect(game.state).toMatchObject({ coins: deal.cost, currentOffers: [], gameScreen: 'allBeasts', curBeast: { id: beast.id } })
  expect(game.state.beasts.filter(({ img }) => img !== beast.img)).toMatchObject([{ level: 35 }])
})

it('asks to buy a title wherever its box is pressed', async () => {
  const { game } = await visit({ coins: 0 })
  await act(async () => game.showModal('store'))
  await wait(600)
  const [, plate] = screen.getAllByText('Money Bag$')
  fireEvent.press(plate!)
  await wait(600)
  expect(screen.getByText('Are you sure you want to buy a Money Bag$ for 2000000 coins?')).toBeTruthy()
})

it('explains itself to a newcomer who has looked around, and to nobody who is talking or leaves', async () => {
  const { game, press } = await visit({ gameScreen: 'mainMenu', tutorialFirst: 999, showHelp: { town: true } })
  const isExplained = () => game.state.isModalVisible && game.state.whichModal === 'helpTown'
  const go = (to: 'town' | 'mainMenu') => act(async () => game.setScreen(to))
  await go('town')
  await wait(1000)
  await go('mainMenu')
  await wait(1000)
  expect(isExplained()).toBe(false)
  await go('town')
  await wait(1000)
  await press('Trader')
  await wait(3000)
  expect(isExplained()).toBe(false)
  await press('Close')
  await wait(2000)
  expect(isExplained()).toBe(true)
})
