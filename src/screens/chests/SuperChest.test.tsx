import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, sentTo, showGame } from '../../app/testGame'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import type { State } from '../../state/state'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual<object>('../../platform/identity'), getToken: async () => 'token' }))

// Each case draws the whole game.

const spirit = { name: 'Ashpaw', rarity: 1, beast: 'wolf', attack: '5%', life: '5%', timestamp_seconds: 7 }
const coins: RewardItem = { type: 'coins', amount: 100 }
const haunted: RewardItem = { type: 'spirit', details: spirit }

async function open(state: Partial<State>, answers: Answers) {
  const { game } = showGame({ username: 'Ada', gameScreen: 'superChest', coins: 0, showHelp: {}, ...state }, answers)
  const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))
  const press = async (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }))
    await wait(20)
  }
  await wait(300)
  return { game, wait, press }
}

it('hands a reward over once, when it has risen out of the chest', async () => {
  const { game, wait, press } = await open({ superChests: 2 }, { 'open-super-chest': { reward: coins, possible: [coins] } })
  expect(game.state).toMatchObject({ superChests: 1, coins: 0 })
  await press('Open Chest')
  expect(game.state.coins).toBe(0)
  await wait(1700)
  expect(game.state).toMatchObject({ coins: 100, chestRewards: [] })
  await press('Finish')
  await wait(600)
  expect(game.state).toMatchObject({ coins: 100, gameScreen: 'mainMenu', ignoreSuperChests: true })
})

it('hands over what lies in a chest that is left closed', async () => {
  const { game, wait, press } = await open({ superChests: 1 }, { 'open-super-chest': { reward: coins } })
  await wait(5000)
  await press('Finish')
  await wait(600)
  expect(game.state).toMatchObject({ coins: 100, superChests: 0 })
})

it('asks again for a chest whose answer was lost, and gives up when there is none', async () => {
  const answers = [new Response('', { status: 500 }), { reward: coins }, new Response('', { status: 403 })]
  const { game, wait, press } = await open({ superChests: 5 }, { 'open-super-chest': () => answers.shift() })
  expect(game.state).toMatchObject({ superChests: 5, showAlert: expect.stringMatching(/^Unable to retrieve super chest/) })
  await press('Next Chest')
  const [lost, again] = sentTo('open-super-chest')
  expect(again).toEqual(lost)
  await press('Open Chest')
  await wait(1700)
  await press('Next Chest')
  expect(sentTo('open-super-chest')[2]?.opening).not.toBe(lost?.opening)
  expect(game.state).toMatchObject({ coins: 100, superChests: 0, showAlert: 'No chests were found.' })
})

it('opens ten, and shows the card of the first spirit', async () => {
  const ten = [coins, haunted, coins, coins, coins, coins, coins, coins, coins, coins].map(reward => ({ reward }))
  const one = { reward: coins }
  const answer = ({ amount }: { amount?: number }) => (amount === 10 ? ten : one)
  const { game, wait, press } = await open({ superChests: 11 }, { 'open-super-chest': answer })
  await press('Open Chest')
  await wait(1700)
  await press('Open 10')
  await press('Open Chests')
  await wait(1700)
  expect(game.state).toMatchObject({ superChests: 0, coins: 1000, spirits: [spirit] })
  await wait(3600)
  expect(game.state).toMatchObject({ whichModal: 'nftSpirit', isModalVisible: true, modalProps: { details: spirit } })
})
