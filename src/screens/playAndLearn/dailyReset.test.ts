import { DAY } from '../../rules/clock'
import { secondsUntilReset } from './dailyReset'

it('counts the seconds to midnight', () => {
  expect(secondsUntilReset(5 * DAY - 1000)).toBe(1)
  expect(secondsUntilReset(5 * DAY)).toBe(86_400)
})
