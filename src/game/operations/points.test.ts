/*
 * Checks how XP turns into points and a blinking bar, and that coins are never overdrawn.
 */
import { testGame } from '../../app/testGame'

it.each([
  { level: 69, dynamic: 'true', points: 1, earned: 3, nextPoint: 27 },
  { level: 70, dynamic: 'true', points: 4, earned: 3, nextPoint: 27 },
  { level: 70, dynamic: 'false', points: 3, earned: 2, nextPoint: 21 },
])('hands out the points for 20 XP at level $level', ({ level, dynamic, points, earned, nextPoint }) => {
  const game = testGame()
  game.remote.update({ store: { dynamic_xp_levels: dynamic } })
  game.update({ curBeast: { ...game.state.curBeast, level } })
  game.addXp(20)
  expect(game.state).toMatchObject({ xp: 20, points, differencePoints: earned, nextPoint, blink: 1 })
  game.stopBlink(2)
  // No points are earned now, so `blink` keeps the 2 it was given, while `differencePoints` falls
  // back to 0.
  game.addXp(0)
  expect(game.state).toMatchObject({ xp: 20, points, differencePoints: 0, nextPoint, blink: 2 })
})

it('pays for a race only what is there', () => {
  const game = testGame({ coins: 10 })
  // Refused, as 11 exceeds the 10 coins. The next call pays exactly 10, and the win adds 30 to
  // zero.
  game.payCoins(11)
  game.payCoins(10)
  game.payCoins(30, 'wonCoins')
  expect(game.state.coins).toBe(30)
})
