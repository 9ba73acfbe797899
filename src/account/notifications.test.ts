import { notify } from '../platform/notify'
import { countdownPrizes } from '../rules/countdownPrizes'
import { CancelNotification, notificationTime, ScheduleNotification } from './notifications'

jest.mock('../platform/notify', () => ({ notify: { schedule: jest.fn(), cancel: jest.fn() } }))
const last = () => jest.mocked(notify.schedule).mock.lastCall![0]
const absence = { username: 'Ann', curBeast: { img: 'whitetiger' }, language: 'Spanish', xp: 2000 }

it('gives every kind its own id, texts and channel', () => {
  ScheduleNotification(5, 'dailyLogin', 4)
  expect(last()).toMatchObject({ id: 1, time: 5, channel: 'learning', title: 'You must login to continue your streak of 4 days!' })
  ScheduleNotification(5, 'goal', { timeLeft: '1 hour', amountNeeded: '1,000', language: 'Spanish' })
  expect(last()).toMatchObject({
    id: 5,
    channel: 'scheduled',
    title: '❗You only have 1 hour left to achieve your goal of 1,000 correct!❗',
  })
  ScheduleNotification(5, 'firstInactive', absence)
  expect(last()).toMatchObject({ id: 6, title: 'Your White Tiger misses you!😍' })
  ScheduleNotification(5, 'countdownReward', countdownPrizes[1]!)
  expect(last().body).toBe('This powerful collar will help you dominate online play. Congratulations on 1 Week of learning!')
})

it.each([
  { xp: 2000, title: 'You were off to a great start in learning Spanish!' },
  { xp: 2001, title: 'You were on the road to becoming great💯!' },
])('tells a player with $xp XP: $title', ({ xp, title }) => {
  ScheduleNotification(5, 'forthInactive', { ...absence, xp })
  expect(last().title).toBe(title)
})

it('finds a reminder again by its kind', () => {
  CancelNotification('verbathlon')
  expect(jest.mocked(notify.cancel).mock.calls).toEqual([[11]])
})

it('counts from now', () => {
  jest.useFakeTimers({ now: 1000 })
  expect([notificationTime(60), notificationTime('day')]).toEqual([61_000, 86_401_000])
})
