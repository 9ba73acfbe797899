import { testGame } from '../../app/testGame'
import { CancelNotification } from '../reminders'

jest.mock('../reminders', () => ({ CancelNotification: jest.fn(), ScheduleNotification: jest.fn() }))

it('takes a reminder away a moment after its switch, and tells the server of its notices once it can listen', async () => {
  const game = Object.assign(testGame(), { saveGame: jest.fn(async () => true), updateBackEndData: jest.fn(async () => undefined) })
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
  game.pressHandlerNotifications('feedNotifications')
  jest.advanceTimersByTime(1_000)
  expect(game.state.feedNotifications).toBe(true)
  expect(CancelNotification).toHaveBeenCalledTimes(1)
})
