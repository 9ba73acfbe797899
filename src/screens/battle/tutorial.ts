import { tutorialArenaOpponent } from '../../game/remoteDefaults'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import type { Fight } from './fight'

type Step =
  'arenaDefenseStart' | 'arenaDefenseOpponentAttackedFirst' | 'arenaDefenseIncorrect' | 'arenaDefenseAttackedFirst' | 'arenaAttackFirst'

/** The first defence of all replays an attack of this player's, and every step of it is explained. */
const isTutorialOpponent = ({ game, launch }: Fight): boolean =>
  launch.a_username === (game.remote.value.store.tutorial_arena_opponent ?? tutorialArenaOpponent)

/** Explains a step of the first arena battles, once. */
export function showTutorial(fight: Fight, step: Step, delay = 0): void {
  const { game, key, explained } = fight
  const isFirst = key === 'arenaBattleAttack' ? !game.state.achievements.arenaAttacks : isTutorialOpponent(fight)
  if (!isFirst || explained.has(step)) return
  explained.add(step)
  const hasHit = step === 'arenaDefenseAttackedFirst' || step === 'arenaAttackFirst'
  fight.after(delay, () => {
    game.setShowWalkthrough(step)
    if (hasHit) soundPlayer.playGiggle(undefined, game.remote.value.globalVolume)
  })
}
