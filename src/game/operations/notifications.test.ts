/*
 * Checks when the player is asked about reminders and what the notification switches set off.
 * Plans go in through `notify`, questions come out through `alerts`, and timers run on fake time,
 * so an effect shows only after the clock has been moved on.
 */
import * as device from 'expo-notifications'
import { testGame } from '../../app/testGame'
import { alerts } from '../../kit/frames/alerts'
import { notify } from '../../platform/notify'
import { CancelNotification } from '../reminders'

jest.mock('../reminders', () => ({ CancelNotification: jest.fn(), ScheduleNotification: jest.fn() }))

it('says what reminders are for before the device asks, once and at the main menu, and then plans what was refused', async () => {
  const pass = () => jest.advanceTimersByTimeAsync(1)
  const game = testGame({ gameScreen: 'allBeasts' })
  notify.schedule({ id: 2, title: 'Hungry', body: '', time: 5, channel: 'learning' })
  notify.schedule({ id: 5, title: 'Goal', body: '', time: 5, channel: 'scheduled' })
  notify.cancel(5)
  // Both calls find `remindersOffered` unset, because it is set only when the question opens. The
  // second check, inside `whenFree`, keeps the later call from asking again.
  game.offerReminders()
  game.offerReminders()
  await pass()
  expect(alerts.first()).toBeUndefined()
  game.update({ gameScreen: 'mainMenu' })
  await pass()
  const question = alerts.first()!
  expect(question.title).toBe('May Quillmere send you reminders?')
  expect(device.requestPermissionsAsync).not.toHaveBeenCalled()
  question.buttons.at(-1)?.onPress?.()
  alerts.close(question.id)
  await pass()
  expect(Reflect.get(device, 'planned')).toEqual(new Map([['2', 'Hungry']]))
  game.offerReminders()
  await pass()
  expect(alerts.first()).toBeUndefined()
})

it('takes a reminder away a moment after its switch, and tells the server of its notices once it can listen', async () => {
  const game = Object.assign(testGame(), { saveGame: jest.fn(async () => true), updateBackEndData: jest.fn(async () => undefined) })
  // The upload ends after 1,500 ms and a switch takes effect after 1,000, so the server hears of
  // its notice 500 ms later than the feed reminder is cancelled.
  game.uploading = new Promise(resolve => setTimeout(resolve, 1_500))
  game.pressHandlerNotifications('feedNotifications')
  game.pressHandlerNotifications('messageNotifications')
  expect(game.state).toMatchObject({ feedNotifications: false, messageNotifications: false })
  expect(CancelNotification).not.toHaveBeenCalled()
  jest.advanceTimersByTime(1_000)
  expect(jest.mocked(CancelNotification).mock.calls).toEqual([['feed']])
  expect(game.updateBackEndData).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(500)
  expect(game.updateBackEndData.mock.calls).toEqual([[true, true]])
  // Switching on cancels nothing, so the count of cancelled reminders stays at one.
  game.pressHandlerNotifications('feedNotifications')
  jest.advanceTimersByTime(1_000)
  expect(game.state.feedNotifications).toBe(true)
  expect(CancelNotification).toHaveBeenCalledTimes(1)
})

it('leads to the settings of a phone that asks no more', async () => {
  const game = testGame({ feedNotifications: false })
  // The refusal has to be in place before the press, which turns the switch on and so asks the
  // device.
  jest.spyOn(device, 'getPermissionsAsync').mockResolvedValueOnce({ granted: false, canAskAgain: false } as never)
  game.pressHandlerNotifications('feedNotifications')
  await jest.advanceTimersByTimeAsync(1)
  expect(alerts.first()?.title).toBe('Your phone shows no reminders of Quillmere. Allow them in its settings.')
})
