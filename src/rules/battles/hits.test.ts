/*
 * Fixes luck at one half and follows a strike through answer speed, question weight, voice and
 * battle kind.
 */
import { getHeroHit, getOpponentHit } from './hits'

const half = () => 0.5

it('hits harder for quick answers, and counts the kind of question and the voice', () => {
  const where = (key: string, voiceSwitch = false) => ({ key, voiceSwitch, isIos: false })
  // Attack 600 with this luck gives 600 + 300 / 3 = 700 before weight, bonus and the factor 0.8.
  const hit = (...[power, time, at]: [number, number, ReturnType<typeof where>]) => getHeroHit(600, power, time, at, half)
  expect(hit(1, 1500, where('numbersFight'))).toBeCloseTo((700 + 100) * 0.8)
  expect(hit(1, 5500, where('numbersFight'))).toBeCloseTo(700 * 0.8)
  expect(hit(3, 20_000, where('numbersFight'))).toBeCloseTo(2100 * 0.8)
  // Arena battles lower weight 3 to 2.5, hence 1750 instead of 2100.
  expect(hit(3, 20_000, where('arenaBattleAttack'))).toBeCloseTo(1750 * 0.8)
  expect(hit(1, 20_000, where('numbersFight', true))).toBeCloseTo(700 * 0.8 * 2.3)
  // floor(50 + 100 - 2) = 148, and 34 percent of it rounds down to 50.
  expect(getOpponentHit(100, where('speechInstitution', true), half)).toBe(50)
  expect(getOpponentHit(100, where('placementTest'), half)).toBe(2)
})
