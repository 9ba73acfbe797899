import { TOP_TAMED_LEVEL } from '../../rules/beasts/beastGrowth'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import { getName } from '../../rules/beasts/beastNames'
import { checkIfCanTrap, getTrapInfo, type TrapStars, trapPrices } from '../../rules/beasts/trapping'
import { now } from '../../rules/clock'
import { endQuestions, winOrLose } from './ending'
import type { Fight } from './fight'

const MOST_FAILURES = 3
const UNTIL_SNAP = 200
const UNTIL_CAUGHT = 800
const SLIDES_AWAY = 1500
const UNTIL_RESULTS = 3500
const RARE_ADVANTAGE = 5
/** Nobody builds more in the time of a trap. */
const SENTENCES_NEEDED = 2

const tooEasy =
  "You selected a lower difficulty than what you were walking around with. Because you trap rarer beasts at higher difficulty levels, you can't trap them if you select a lower difficulty for the battle."

/** The beast is weak enough, and the player has a trap. */
export const canTrap = ({ state, game }: Fight): boolean =>
  !state.disableTrapping && checkIfCanTrap(state.eLifePercent, state.enemy.img, game.state.traps)

/** Sets a trap, or says why it can't be set; then it costs nothing. */
export function setTrap(fight: Fight, stars: TrapStars = 1) {
  const { state, game, key } = fight
  const tell = (showAlert: string) => game.setCustom('showAlert', showAlert)
  // The last blow may still be in the air.
  if (state.trap || state.phase === 'ending' || state.phase === 'ended') return
  if (state.disableTrapping) return tell(tooEasy)
  const { traps } = game.state
  if (traps < trapPrices[stars]) return tell('You do not have enough traps.')
  if (!canTrap(fight) || state.phase !== 'fighting') return tell("You can only use traps when the beast's life is below 20%.")
  const { time, amount: usual } = getTrapInfo(state.enemy.img, stars)
  const amount = key === 'sentencesFight' ? SENTENCES_NEEDED : usual
  game.setCustom('traps', traps - trapPrices[stars])
  fight.update({ trap: { time, amount, stars, answered: 0 } })
  fight.springsTrap = false
  fight.play('playBowCreation')
  runTrap(fight, time)
}

/** Lets the time of the trap run, or what a pause has left of it. */
export function runTrap(fight: Fight, left: number): void {
  fight.trapEnds = now() + left
  fight.start('trap', left, () => {
    fight.play('playWoodTrap')
    failTrap(fight)
  })
}

/** The choice of the pop-up for better traps. */
export function upgradeTrapAction(fight: Fight, choice: 'rare' | 'legendary'): void {
  const stars = choice === 'legendary' ? 3 : 2
  if (fight.game.state.traps >= trapPrices[stars]) setTrap(fight, stars)
}

export function countForTrap(fight: Fight): void {
  const { trap } = fight.state
  if (!trap) return
  const answered = trap.answered + 1
  fight.update({ trap: { ...trap, answered } })
  if (answered >= trap.amount) successTrap(fight)
}

/** A wrong answer lets the trap snap shut too early. */
export function springTrap(fight: Fight): void {
  const { trap } = fight.state
  if (!trap) return
  fight.play('playWoodTrap')
  fight.after(UNTIL_SNAP, () => fight.state.trap && failTrap(fight))
}

function failTrap(fight: Fight): void {
  fight.stop('trap')
  const timesTrapFailed = fight.state.timesTrapFailed + 1
  fight.update({ trap: undefined, timesTrapFailed })
  if (timesTrapFailed >= MOST_FAILURES) winOrLose(fight, 'lose', undefined, 'beastDidRun')
}

/** The trap holds: the beast joins the player's, also when the player leaves before it is led away. */
function successTrap(fight: Fight): void {
  const { enemy } = fight.state
  fight.stop('trap', 'strikes', 'landing', 'strongAttack', 'end', 'heroHit')
  fight.stopHeartBeat()
  endQuestions(fight)
  fight.update({ enemyLeaves: 'caught', enemy: { ...enemy, level: Math.min(enemy.level, TOP_TAMED_LEVEL) } })
  const keepBeast = fight.owe(() => addCaughtBeast(fight))
  fight.after(UNTIL_CAUGHT, () => {
    fight.update({ enemyLeaves: 'trapped' })
    fight.after(SLIDES_AWAY, keepBeast)
  })
  fight.after(UNTIL_RESULTS, () => winOrLose(fight, 'win', 'isTrapBeast'))
}

function addCaughtBeast({ game, state }: Fight): void {
  const { eCurLife, attackSpeed, beastName, won, ...beast } = state.enemy
  game.addBeast({ ...beast, name: getName(beast.img, beast.level), loyalty: 0, pointsOfFive: 1, won: 0, timesPet: 0 })
  if (getBeastInfo('advantage', beast.img) >= RARE_ADVANTAGE) {
    game.setAchievements('rareBeastsTrapped')
    // It is seen once the battle is behind the player.
    game.showArrival()
  }
  game.setAchievements('beastsTrapped')
  if (beast.img === 'goldenpegasus') game.setCustom('caughtGoldenPegasus', true)
}
