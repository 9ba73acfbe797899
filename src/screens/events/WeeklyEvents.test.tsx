import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, sentTo, showGame } from '../../app/testGame'
import { DAY } from '../../rules/clock'
import type { State } from '../../state/state'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

const settle = async () => {
  for (let reply = 0; reply < 12; reply++) await act(async () => {})
}
const isShown = (text: string) => screen.queryAllByText(text).length > 0
const press = async (name: string, role: 'button' | 'tab' | 'switch' = 'button') => {
  await act(async () => fireEvent.press(screen.getAllByRole(role, { name })[0]!))
  await settle()
}

const today = Date.UTC(2026, 0, 1)
const rewards = JSON.stringify([
  { key: '1st', reward: 'coins', amount: 1000 },
  { key: '20th-50th', reward: 'coins', amount: 80 },
  { key: 'B League', reward: 'coins', amount: 5 },
])
const week = (type: string, end = today + DAY) => ({ type, title: `Week of ${type}`, date_cron_ends: end, rewards, challenges: '[]' })
const month = (type: string) => ({ type, title: `Month of ${type}`, end_time: today + 9 * DAY, rewards, details: 'Eat!' })
const events: Partial<State> = {
  weeklyEvent: week('exams'),
  previousWeeklyEvent: week('totalCorrect'),
  monthlyEvent: month('timesFeedingBeast'),
  previousMonthlyEvent: month('exams'),
}

async function open(answers: Answers, state: Partial<State> = {}) {
  const { game } = showGame({ username: 'Ada', gameScreen: 'weeklyEvents', showHelp: {}, coins: 0, ...events, ...state }, answers)
  await settle()
  return game
}
const rankings = ({ type }: { type?: string }) =>
  type === 'exams' ? [{ username: 'Bob', rank: 1, points: 40, class: 'Owls' }] : [{ username: 'Ada', rank: 50, correct: 9 }]

it('keeps the week on the screen when the month can’t be read, and asks again', async () => {
  const answers: Answers = { 'get-weekly-event-rankings': rankings }
  const game = await open(answers, { class: 'owls' })
  expect([isShown('Bob'), isShown('Week of exams')]).toEqual([true, true])
  expect(game.state).toMatchObject({ nextWeeklyEventEnd: today + DAY, nextMonthlyEventEnd: today + 9 * DAY })
  await press('Monthly Event ', 'tab')
  expect([isShown('Bob'), isShown('Month of timesFeedingBeast')]).toEqual([false, true])
  await press('Weekly Event', 'tab')
  await press('Class Competition', 'tab')
  expect(isShown('Bob')).toBe(true)
  answers['get-monthly-event-leaderboard'] = { currentMonth: [{ username: 'Cyd', rank: 1, m_times_feeding_beast: 3 }], previousMonth: [] }
  await press('Monthly Event ', 'tab')
  expect(isShown('Cyd')).toBe(true)
  expect(sentTo('get-monthly-event-leaderboard')[0]).toMatchObject({ type: 'timesFeedingBeast', previousType: 'exams' })
})

it('pays the place of last week once', async () => {
  const game = await open({ 'get-weekly-event-rankings': rankings })
  await press('Collect')
  expect(isShown('50th - 80 coins')).toBe(true)
  await press('COLLECT REWARDS')
  expect([game.state.coins, game.state.previousWeeklyEventRewardCollected, isShown('50th')]).toEqual([80, true, true])
  // The end of the running week stays what it was.
  expect(game.state.nextWeeklyEventEnd).toBe(today + DAY)
  await act(async () => game.hideModal())
  await press('Previous')
  expect(screen.queryByRole('button', { name: 'COLLECT REWARDS' })).toBeNull()
})

const time = () => Date.now()
it.each([
  {
    after: 'goes over to the next event',
    answers: { 'get-server-time': time, 'get-weekly-event': [week('theLeague', today + 8 * DAY)] },
    isNext: true,
  },
  { after: 'waits for the next event', answers: { 'get-server-time': time }, isNext: false },
  { after: 'leads away without a connection', answers: {}, screenAfter: 'battleOnline', isNext: false },
])('$after when one has ended', async ({ answers, screenAfter = 'weeklyEvents', isNext }) => {
  const ends = { nextDay: today + DAY - 1, weeklyEventsReset: today + DAY, monthlyEventsReset: today + 9 * DAY }
  const game = await open({ 'get-weekly-event-rankings': rankings, ...answers }, ends)
  game.followPeriods()
  await act(() => jest.advanceTimersByTimeAsync(DAY + 40_000))
  expect([game.state.gameScreen, isShown('Week of theLeague')]).toEqual([screenAfter, isNext])
  game.drop()
})

it('collects a challenge once, and leads to the others', async () => {
  const challenge = { neededToComplete: 5, reward: 'coins', amount: 150, reversed: false, collected: false } as const
  const game = await open(
    { 'get-weekly-event-rankings': rankings },
    {
      weeklyEventsAchievements: { arenaAttacks: 5 },
      weeklyEventsAchievementsArray: [
        { ...challenge, key: 'arenaAttacks', title: 'Attack', go: 'arena', goType: 'screen' },
        { ...challenge, key: 'chestsOpened', title: 'Open chests', go: 'dailyQuests', goType: 'modal' },
      ],
    },
  )
  await press('Week of exams / Weekly Challenges', 'switch')
  const collect = screen.getByRole('button', { name: 'Collect: Attack' })
  await act(async () => {
    fireEvent.press(collect)
    fireEvent.press(collect)
  })
  await settle()
  expect([game.state.coins, isShown('Collected')]).toEqual([150, true])
  await press('Go: Open chests')
  expect(game.state.gameScreen).toBe('mainMenu')
  await act(async () => jest.advanceTimersByTime(1_500))
  expect(game.state.whichModal).toBe('dailyQuests')
})
