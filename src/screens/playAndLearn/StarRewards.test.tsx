import { act, fireEvent, screen } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import { openerOf } from '../../rules/modalProps'
import type { State } from '../../state/state'

const settle = async () => {
  for (let file = 0; file < 3; file++) await act(async () => {})
}
const press = async (name: string) => {
  await act(async () => fireEvent.press(screen.getByRole('button', { name })))
  await settle()
}

async function open(stars: number, state: Partial<State> = {}) {
  const { game } = showGame({ gameScreen: 'banned', ...state })
  await act(async () => game.showModal('playAndLearnRewards', { small: false, stars }))
  await settle()
  return game
}

it('gives each reward once, when the stars have reached it', async () => {
  const game = await open(29, { traps: 1 })
  await press('2: 1 trap')
  await press('2: 1 trap')
  expect(game.state.traps).toBe(2)
  expect(game.state.starRewards.filter(({ reward }) => reward.collected).map(({ level }) => level)).toEqual([2])
  await press('3: 1 point')
  expect(game.state).toMatchObject({ points: 1, showModalAlert: "You haven't unlocked this reward yet." })
})

it('keeps what was collected when the player comes back from the daily quests', async () => {
  const game = await open(29)
  await press('2: 1 trap')
  await press('Daily Quests')
  expect(game.state).toMatchObject({ whichModal: 'dailyQuests', modalProps: { back: 'playAndLearnRewards', stars: 29 } })
  await act(async () => game.showModal('playAndLearnRewards', openerOf<'playAndLearnRewards'>(game.state.modalProps)))
  await settle()
  expect(screen.getByRole('button', { name: '2: 1 trap' }).props.accessibilityState?.disabled).toBe(true)
})

const collar = { name: 'Dragonplate Collar', rarity: 3, attack: '13%', life: '25%', info: '' } as const
const gift = { id: 1, name: '1 Week', additionalTime: 1, type: 'collar', reward: collar, collected: false } as const

it('hands over the countdown gift once it is due', async () => {
  const due = Date.UTC(2026, 0, 4)
  const game = await open(0, { countdownPrizesObj: { currentId: 1, 1: { ...gift, collectionDate: due } } })
  await press('Dragonplate Collar')
  expect(game.state.showAlert).toBe('You will unlock this rare Dragonplate Collar in 3 days!\nAttack: +13%, Life: +25%')
  expect(game.state.collars).toHaveLength(0)
  jest.setSystemTime(due + 1)
  await press('Dragonplate Collar')
  expect(game.state.collars).toMatchObject([{ name: 'Dragonplate Collar' }])
  expect(game.state.gameScreen).toBe('home')
})

it('offers the gift as soon as it has counted down', async () => {
  await open(0, { countdownPrizesObj: { currentId: 1, 1: { ...gift, collectionDate: Date.UTC(2026, 0, 1, 0, 0, 3) } } })
  expect(screen.queryByText('Collect')).toBeNull()
  await act(() => jest.advanceTimersByTimeAsync(6_000))
  expect(screen.getByText('Collect')).toBeTruthy()
})
