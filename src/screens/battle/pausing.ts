import { getPaceFactor, getStrikeInterval } from '../../rules/battles/battleKinds'
import { now } from '../../rules/clock'
import type { Fight } from './fight'
import { landHit, opponentStrikes } from './strikes'
import { runTrap } from './trap'

const RESUMED_BAR_FLASHES = 500

/** The opponent strikes again and again. `passed` is what has gone of the first interval. */
export function enemyStarts(fight: Fight, passed = 0): void {
  const { game, key, launch, where, state } = fight
  const { difficulty, studyDifficulty, xp } = game.state
  const factor = getPaceFactor(key, launch, { ...where, difficulty, studyDifficulty, xp })
  const interval = getStrikeInterval(state.enemy.attackSpeed, factor)
  const strike = () => {
    fight.intervalStart = now()
    opponentStrikes(fight)
  }
  fight.intervalStart = now() - passed
  fight.start('strikes', Math.max(0, interval - passed), () => {
    fight.keep('strikes', fight.every(interval, strike))
    strike()
  })
}

/** The pause button: the second press goes on. */
export function pauseResume(fight: Fight) {
  const { game, state } = fight
  if (state.isPaused) return unpauseGame(fight)
  if (state.phase !== 'fighting') return
  const since = now()
  fight.paused = { since, intervalPassed: since - fight.intervalStart }
  fight.stop('strikes', 'landing', 'strongAttack', 'enemyBar', 'trap')
  fight.update({ isPaused: true, enemyIsHit: false })
  game.setPause(true)
}

export function unpauseGame(fight: Fight): void {
  const { game, paused, attackSpeed } = fight
  if (!paused) return
  fight.paused = undefined
  fight.update({ isPaused: false })
  game.setPause(false, now() - paused.since)
  if (fight.flying) {
    fight.start('landing', Math.max(0, attackSpeed - 500), () => {
      fight.play('playStrongAttack')
      landHit(fight, RESUMED_BAR_FLASHES)
    })
  }
  if (fight.state.trap) runTrap(fight, fight.trapEnds - paused.since)
  enemyStarts(fight, paused.intervalPassed)
}
