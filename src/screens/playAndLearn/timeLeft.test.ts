import { DAY } from '../../rules/clock'
import { getTimeLeft } from './timeLeft'

it('counts the seconds to midnight', () => {
  expect(getTimeLeft(5 * DAY - 1000)).toBe(1)
  expect(getTimeLeft(5 * DAY)).toBe(86_400)
})
