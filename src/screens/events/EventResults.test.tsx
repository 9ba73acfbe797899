import { act, fireEvent, screen } from '@testing-library/react-native'
import { openModal, press } from '../../app/testModal'
import { Confetti } from '../../kit/motion/Confetti'
import { DAY } from '../../rules/clock'

const today = Date.UTC(2026, 0, 1)
const isShown = (text: string) => screen.queryAllByText(text).length > 0

it.each([
  { key: 'weeklyEventsResults', type: 'totalCorrect', title: 'totalCorrect_weekly', end: 'nextWeeklyEventEnd' },
  { key: 'monthlyEventsResults', type: 'battlesWon', title: 'battlesWon', end: 'nextMonthlyEventEnd' },
] as const)('crowns who has won: $key', async ({ key, type, title, end }) => {
  const beast = { name: '', img: 'griffin', level: 20, attack: 9, speed: 9, life: 90, loyalty: 0 }
  const prize = JSON.stringify([{ key: '1st', reward: 'beast', amount: 1, title: 'Griffin, level 20', details: beast }])
  const topTen = JSON.stringify([
    { username: 'Ada', rank: 1 },
    { username: 'Bob', rank: 2 },
  ])
  const game = await openModal(key, { top_ten: topTen, rewards: prize, type, next_season_end: String(today + 7 * DAY) })
  expect([game.state[end], isShown('1st - Griffin, level 20')]).toEqual([today + 7 * DAY, true])
  const { length } = game.state.beasts
  await press('COLLECT REWARDS')
  expect(game.state.beasts.slice(length)).toMatchObject([{ img: 'griffin', level: 20 }])
  expect(game.state.savedTitles.map(({ id }) => id)).toEqual([title])
})

it('pays what is offered when the week is over and the next one hasn’t arrived', async () => {
  const entries = JSON.stringify([{ key: '1st', reward: 'coins', amount: 70 }])
  const top_ten = JSON.stringify([{ username: 'Ada', rank: 1 }])
  const week = { coins: 0, weeklyEventsReset: today + 1 }
  const game = await openModal('weeklyEventsResults', { top_ten, rewards: entries, type: 'exams' }, week)
  await act(async () => jest.advanceTimersByTime(2_000))
  await press('COLLECT REWARDS')
  expect(game.state).toMatchObject({ coins: 70, previousWeeklyEventRewardCollected: true })
})

it('leaves the next reward alone when another event ends meanwhile', async () => {
  const entries = JSON.stringify([{ key: '1st', reward: 'coins', amount: 70 }])
  const top_ten = JSON.stringify([{ username: 'Ada', rank: 1 }])
  const results = { top_ten, rewards: entries, type: 'exams' }
  const game = await openModal('weeklyEventsResults', results, { coins: 0, weeklyEventsReset: today + DAY })
  await act(async () => game.update({ weeklyEventsReset: today + 8 * DAY }))
  await press('COLLECT REWARDS')
  expect(game.state).toMatchObject({ coins: 70, previousWeeklyEventRewardCollected: false })
})

it('crowns the winner at once for whoever touches the podium', async () => {
  await openModal('weeklyEventsResults', { top_ten: JSON.stringify([{ username: 'Ada', rank: 1 }]), type: 'exams' })
  const isOver = () => screen.UNSAFE_queryAllByType(Confetti).length > 0
  expect(isOver()).toBe(false)
  fireEvent(screen.getByText('Ada'), 'startShouldSetResponderCapture')
  expect(isOver()).toBe(true)
})

it.each([
  { rows: [], isSaid: true },
  { rows: [{ username: 'Ada', rank: 1 }], isSaid: false },
])('says why the podium is empty: $isSaid', async ({ rows, isSaid }) => {
  await openModal('weeklyEventsResults', { top_ten: JSON.stringify(rows), type: 'exams' })
  expect(screen.queryByText('Nobody took part.') !== null).toBe(isSaid)
})
