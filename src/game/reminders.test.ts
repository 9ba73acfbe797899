/*
 * Schedules reminders against a mocked device and reads back what reached `notify`: ids, channels
 * and finished texts for a Spanish and an English course, then a cancelled id and the reckoning of
 * times. `last` looks at the latest call alone, so each expectation has to follow directly on its
 * own scheduling.
 */
import { notify } from '../platform/notify'
import { countdownPrizes } from '../rules/rewards/countdownPrizes'
import { CancelNotification, notificationTime, ScheduleNotification } from './reminders'

jest.mock('../platform/notify', () => ({ notify: { schedule: jest.fn(), cancel: jest.fn() } }))
/**
 * A function and not a value, because the mock has no last call until something is scheduled.
 */
const last = () => jest.mocked(notify.schedule).mock.lastCall![0]
const absence = { username: 'Ann', curBeast: { img: 'whitetiger' }, language: 'Spanish', xp: 2000 }

it('gives every kind its own id, texts and channel', () => {
  ScheduleNotification(5, 'dailyLogin', 'Spanish', 4)
  expect(last()).toMatchObject({ id: 1, time: 5, channel: 'learning', title: 'You must login to continue your streak of 4 days!' })
  ScheduleNotification(5, 'goal', 'Spanish', { timeLeft: '1 hour', amountNeeded: '1,000', language: 'Spanish' })
  expect(last()).toMatchObject({
    id: 5,
    channel: 'scheduled',
    title: '❗You only have 1 hour left to achieve your goal of 1,000 correct!❗',
  })
  ScheduleNotification(5, 'firstInactive', 'Spanish', absence)
  expect(last()).toMatchObject({ id: 6, title: 'Your White Tiger misses you!😍' })
  // This prize is no beast, so the body speaks of a collar; its `name` is the span "1 Week".
  ScheduleNotification(5, 'countdownReward', 'Spanish', countdownPrizes[1]!)
  expect(last().body).toBe('This powerful collar will help you dominate online play. Congratulations on 1 Week of learning!')
})

// Both sides of the limit: exactly 2000 XP still gets the gentler text, 2001 the other one.
it.each([
  { xp: 2000, title: 'You were off to a great start in learning Spanish!' },
  { xp: 2001, title: 'You were on the road to becoming great💯!' },
])('tells a player with $xp XP: $title', ({ xp, title }) => {
  ScheduleNotification(5, 'forthInactive', 'Spanish', { ...absence, xp })
  expect(last().title).toBe(title)
})

// The players of 'English-es' read Spanish, and the name of the beast inside the sentence is
// translated along with it.
it('speaks the language of the course’s players', () => {
  const player = { ...absence, language: 'English-es' }
  const spoken = () => [last().title, last().body]
  ScheduleNotification(5, 'feed', 'English-es', 'Infant Wolf')
  expect(spoken()).toEqual(['¡Tu cría de lobo tiene hambre!🥺', 'Tu bestia lleva un día entero sin comer.'])
  ScheduleNotification(5, 'goal', 'English-es', { timeLeft: '1 hour', amountNeeded: '1,000', language: 'English-es' })
  expect(spoken()).toEqual([
    '❗¡Solo tienes 1 hora para llegar a tu meta de 1,000 aciertos!❗',
    'Practica ahora y cumple tu meta de inglés.',
  ])
  ScheduleNotification(5, 'secondInactive', 'English-es', player)
  expect(last().body).toBe('Ann, juega un par de batallas: ayudas a tu clase y mejoras tu inglés.')
})

it('finds a reminder again by its kind', () => {
  CancelNotification('verbathlon')
  expect(jest.mocked(notify.cancel).mock.calls).toEqual([[11]])
})

// With the clock held at 1000 ms, 60 seconds give 1000 + 60,000 and a day gives 1000 + 86,400,000.
it('counts from now', () => {
  jest.useFakeTimers({ now: 1000 })
  expect([notificationTime(60), notificationTime('day')]).toEqual([61_000, 86_401_000])
})
