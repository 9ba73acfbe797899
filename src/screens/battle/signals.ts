import { ATTACK_HANDICAP } from '../../rules/battles/answerSpeed'
import { getAttackLength, isCostlyBattle } from '../../rules/battles/battleKinds'
import { isArenaBattle } from '../../rules/battles/battleRules'
import { screenOpenerOf } from '../../rules/screenProps'
import { defendRight, defendWrong, passWrong } from './defence'
import { winOrLose } from './ending'
import type { Fight } from './fight'
import { withAnswer } from './outcome'
import { pauseResume } from './pausing'
import { heroHurtsItself, heroStrikes } from './strikes'
import { countForTraining } from './training'
import { countForTrap, springTrap } from './trap'

/** What the question modes have reported to the game since the last time. */
export function takeSignals(fight: Fight): void {
  const { game } = fight
  const { heroConfused, attackNow, incorrect, attackTime } = game.state
  if (heroConfused) {
    game.confuseHero(false)
    answerWrong(fight)
  }
  if (attackNow) {
    game.attackEnemy()
    answerRight(fight, attackTime)
  }
  if (incorrect) {
    game.setIncorrect(false)
    passWrongAnswer(fight)
  }
}

const isOver = ({ state }: Fight) => state.phase === 'ended'

/** Tells for a while how quick the answer was. */
function showAnswer(fight: Fight, verdict: 'correct' | 'incorrect', length: number, opponentAttackTime = 0): void {
  fight.update({ showPlayerAttackTime: verdict, answersShown: fight.state.answersShown + 1, opponentAttackTime })
  // Meanwhile a blow is struck.
  fight.game.keepsMoving(length * fight.attackSpeed)
  fight.start('indicator', length * fight.attackSpeed, () => fight.update({ showPlayerAttackTime: false }))
}

/** From the first answer on, a tap on the way back doesn't lose what can't be had again for nothing. */
function askBeforeLeaving(fight: Fight): void {
  const { key, game } = fight
  const props = screenOpenerOf(game.state.gameScreenProps)
  if (props.backConfirmation || !isCostlyBattle(key)) return
  // Nobody is struck while reading.
  const onAsk = () => fight.state.isPaused || pauseResume(fight)
  const backConfirmation = { title: 'Leave the battle?', text: 'You will lose what you have achieved in it.', onAsk }
  game.setCustom('gameScreenProps', { ...props, backConfirmation })
}

/** The verdict of a wrong answer. The question stays a little longer, to be learnt from. */
function answerWrong(fight: Fight): void {
  if (isOver(fight)) return
  fight.owesMistake = true
  fight.springsTrap = fight.state.trap !== undefined
  askBeforeLeaving(fight)
  const { key, game } = fight
  const recorded = isArenaBattle(key) ? game.state.arenaQuestions[0]?.attacker : undefined
  showAnswer(fight, 'incorrect', 3, recorded)
  fight.update({ heroReaction: { name: 'daze' }, enemyReaction: { name: 'cheer' } })
  if (key === 'arenaBattleDefend') defendWrong(fight)
  else if (key !== 'arenaBattleAttack') heroHurtsItself(fight)
}

function answerRight(fight: Fight, time: number): void {
  if (isOver(fight)) return
  const { key, state, game } = fight
  askBeforeLeaving(fight)
  countAnswer(fight, true, time)
  if (isOver(fight)) return
  const isDefence = key === 'arenaBattleDefend'
  const isExperienced = state.hero.level > 11 && key !== 'arenaBattleAttack' && !isDefence
  showAnswer(fight, 'correct', isExperienced ? 3 : 2, isDefence ? game.state.arenaQuestions[0]?.attacker : undefined)
  if (isDefence) defendRight(fight, time)
  else heroStrikes(fight)
}

/** The wrong answer has been read, and the next question comes. */
function passWrongAnswer(fight: Fight): void {
  const { key, game, launch } = fight
  if (isOver(fight)) return
  fight.owesMistake = false
  countAnswer(fight, false)
  if (key === 'arenaBattleDefend') passWrong(fight)
  const isFull = game.state.arenaQuestions.length >= getAttackLength(launch, game.state.tutorialStage)
  if (key === 'arenaBattleAttack' && isFull) winOrLose(fight, 'win')
}

function countAnswer(fight: Fight, isRight: boolean, time?: number): void {
  const { state } = fight
  const counted = time ? [...state.arrayOfAttackTime, Math.max(0, time - 1000 * ATTACK_HANDICAP)] : state.arrayOfAttackTime
  fight.update({ ...withAnswer(state, isRight), arrayOfAttackTime: counted })
  if (isRight) {
    countForTraining(fight)
    countForTrap(fight)
  } else if (fight.springsTrap) springTrap(fight)
}
