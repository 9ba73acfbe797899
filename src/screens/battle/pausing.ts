import { alerts } from '../../kit/frames/alerts'
import { upright } from '../../platform/upright'
import { getPaceFactor, getStrikeInterval } from '../../rules/battles/battleKinds'
import { isArenaBattle } from '../../rules/battles/battleRules'
import { now } from '../../rules/clock'
import { lookUp } from '../../rules/lookUp'
import { walkthroughSteps } from '../shared/walkthroughSteps'
import type { Fight } from './fight'
import { landHit, opponentStrikes } from './strikes'
import { runTrap } from './trap'

const RESUMED_BAR_FLASHES = 500

/** The opponent strikes again and again, but for the arena's, who did so long ago. `passed` is what has gone of the first interval. */
export function enemyStarts(fight: Fight, passed = 0): void {
  const { game, key, launch, where, state } = fight
  if (isArenaBattle(key)) return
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

/** Such a tip takes every touch until it has been read. What would have been right is shown below it all the same. */
function isTipOver({ game, owesMistake }: Fight): boolean {
  const { showWalkthrough } = game.state
  const tip = showWalkthrough ? lookUp(walkthroughSteps, showWalkthrough) : undefined
  return !!tip?.veil && tip.touch !== 'pass' && !owesMistake
}

/**
 * Nobody is struck while something else has to be read, or the phone to be turned: the fight waits, and goes on by itself. In the arena
 * answers are timed, so only what the player can't open counts there.
 */
export function waitForWindows(fight: Fight): void {
  const { game } = fight
  const look = () => {
    const { isModalVisible, showAlert } = game.state
    const isOpened = !isArenaBattle(fight.key) && (isModalVisible || showAlert || upright.isNow())
    const isCovered = Boolean(alerts.first() || isTipOver(fight) || isOpened)
    if (isCovered === fight.state.isCovered) return
    if (!isCovered) {
      fight.update({ isCovered })
      unpauseGame(fight)
    } else if (!fight.state.isPaused && fight.state.phase === 'fighting') {
      fight.update({ isCovered })
      pauseResume(fight)
    }
  }
  fight.own(game.watch(look))
  fight.own(alerts.watch(look))
  fight.own(upright.watch(look))
}

/** Whoever looks at something else isn't beaten meanwhile. */
export function pauseWhenAway(fight: Fight): void {
  if (!isArenaBattle(fight.key) && !fight.state.isPaused) pauseResume(fight)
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
