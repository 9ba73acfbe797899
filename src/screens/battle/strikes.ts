import { getBonus } from '../../rules/battles/answerSpeed'
import { setAttack } from '../../rules/battles/arenaAnswers'
import { getAttackLength } from '../../rules/battles/battleKinds'
import { getConfusionHit, getHeroHit, getOpponentHit, percentOf, withstand } from '../../rules/battles/hits'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import { now } from '../../rules/clock'
import { endQuestions, winOrLose } from './ending'
import type { Fight, Reaction } from './fight'
import { hasNextEnemy, hasNextHero, sendNextEnemy, sendNextHero } from './nextBeast'
import { getPlacementGrade } from './outcome'
import { showTutorial } from './tutorial'

/** A hit is seen this long after it was struck, and shows on the bar as long again. */
export const UNTIL_HIT = 500
const BAR_FLASHES = 500
const ENEMY_BAR_FLASHES = 700
/** The strike touches the opponent so long before it hurts. */
const UNTIL_HURT = 150
/** The heart beats below this, and from here on the questions are short. */
const LOW_LIFE = 20

// ---------------------------------------------------------------- the player's beast is hit

/** The opponent's own blow, each time its interval has passed. */
export function opponentStrikes(fight: Fight) {
  const { state, where } = fight
  if (state.phase !== 'fighting') return
  if (isTestOver(fight)) return endTest(fight)
  // Who has fallen or is still coming in neither strikes nor is hit.
  if (state.enemy.eCurLife <= 0 || state.enemyChanging || state.heroChanging) return
  animateOpponent(fight)
  const hCurLife = withstand(state.hCurLife, getOpponentHit(state.enemy.attack, where))
  fight.update({ hCurLife })
  fight.start('heroHit', UNTIL_HIT, () => {
    if (fight.state.heroChanging) return
    // A potion may have helped meanwhile.
    const fell = fight.state.hCurLife <= 0
    const lost = state.hCurLife - hCurLife
    if (fell && hasNextHero(fight.state)) return sendNextHero(fight, lost)
    fight.play('playAttacked')
    showHeroLife(fight, lost)
    if (fell) heroFalls(fight)
  })
}

export function animateOpponent(fight: Fight): void {
  fight.game.keepsMoving(3 * fight.attackSpeed)
  fight.update({ whichAnimationEnemy: 'attack' })
}

/** A wrong answer confuses the hero, and it hurts itself. */
export function heroHurtsItself(fight: Fight) {
  const { state, where } = fight
  if (state.phase !== 'fighting') return
  if (isTestOver(fight)) return endTest(fight)
  if (state.enemy.eCurLife <= 0 || state.heroChanging) return
  const hCurLife = withstand(state.hCurLife, getConfusionHit(state.hero.attack, where))
  fight.update({ hCurLife })
  const lost = state.hCurLife - hCurLife
  if (hCurLife === 0 && hasNextHero(state)) return sendNextHero(fight, lost)
  showHeroLife(fight, lost, 'daze')
  if (hCurLife === 0) heroFalls(fight)
}

/** Brings the bar and its figure up to the life that is left, and shows how the beast takes it. */
export function showHeroLife(fight: Fight, lost: number, name: Reaction['name'] = 'hurt'): void {
  const { hCurLife, hero } = fight.state
  const hLifePercent = percentOf(hCurLife, hero.life)
  if (hCurLife > 0 && hLifePercent < LOW_LIFE) fight.startHeartBeat()
  const heroReaction: Reaction = hCurLife > 0 ? { name, lost } : { name: 'fall', stays: true, lost }
  if (hCurLife <= 0) fight.fellAt = now()
  fight.update({ hLifePercent, hCurLifeToShow: hCurLife, heroIsHit: true, heroReaction })
  fight.start('heroBar', BAR_FLASHES, () => fight.update({ heroIsHit: false }))
}

/** The last beast has fallen. If the opponent has too, the blow that did it decides. */
export function heroFalls(fight: Fight) {
  const { state, key } = fight
  if (state.enemy.eCurLife <= 0 && !hasNextEnemy(state)) return
  if (key === 'placementTest') return endTest(fight, 'fell')
  winOrLose(fight, 'lose')
}

// ---------------------------------------------------------------- the opponent is hit

/** The hero's blow for a right answer. */
export function heroStrikes(fight: Fight) {
  // A very quick answer doesn't overtake the blow before it.
  if (fight.flying) landHit(fight)
  const { game, state, key, where, attackSpeed } = fight
  const { isTraining, attackNowNumber, attackTime, arenaQuestions, arenaDefenseQuestions } = game.state
  if (isTraining) game.addXp(1)
  if (isTestOver(fight)) return endTest(fight)
  if (state.hCurLife <= 0 && !state.heroChanging && !hasNextHero(state)) return

  const { enemy } = state
  const hit = getHeroHit(isTraining ? 0 : state.hero.attack, attackNowNumber, attackTime, where)
  if (key === 'arenaBattleAttack') setAttack(arenaQuestions, hit)
  if (key === 'arenaBattleDefend') setAttack(arenaDefenseQuestions, hit)
  // An opponent that has fallen can't be hit, and the next one isn't there yet.
  const misses = state.enemyChanging
  const life = misses ? enemy.eCurLife : Math.max(0, Math.round(enemy.eCurLife - (state.trap ? 0 : hit)))
  if (!misses && (state.trap || percentOf(life, enemy.life) <= LOW_LIFE)) game.setQuestionsSize('small')
  if (key === 'arenaBattleDefend') showTutorial(fight, 'arenaDefenseAttackedFirst')
  if (key === 'arenaBattleAttack') showTutorial(fight, 'arenaAttackFirst', 2 * attackSpeed)

  const timing = getBeastInfo('attackTiming', game.state.curBeast.img)
  const isQuick = getBonus(attackTime, attackNowNumber, state.hero.attack, where.voiceSwitch).color === 'green'
  fight.flying = { life, since: now(), misses, isQuick }
  fight.update({ whichAnimation: 'attack' })
  fight.start('strongAttack', attackSpeed * timing * 0.9, () => fight.play('playStrongAttack'))
  fight.start('landing', attackSpeed * timing + UNTIL_HURT, () => landHit(fight))
  if (isLastBlow(fight, life, misses)) endSoon(fight)
}

function isLastBlow({ state, key, launch, game }: Fight, life: number, misses: boolean): boolean {
  if (game.state.isTraining || key === 'placementTest') return false
  if (key === 'arenaBattleAttack') return game.state.arenaQuestions.length >= getAttackLength(launch, game.state.tutorialStage)
  return life <= 0 && !misses && !hasNextEnemy(state)
}

/** The blow is seen first, and then the result. */
function endSoon(fight: Fight): void {
  const { game, attackSpeed } = fight
  fight.update({ phase: 'ending' })
  game.update({ isBattleDecided: true })
  fight.start('end', attackSpeed, () => {
    game.setBattling(false)
    game.setQuestionsSize('normal')
    fight.start('end', attackSpeed, () => {
      // A fast beast's blow may still be on its way.
      if (fight.flying) landHit(fight)
      winOrLose(fight, 'win')
    })
  })
}

/** The blow reaches the opponent. */
export function landHit(fight: Fight, flashes = ENEMY_BAR_FLASHES) {
  const { state, key, game, flying } = fight
  fight.flying = undefined
  if (!flying || flying.misses || state.hCurLife <= 0) return
  const { isTraining, questionCount } = game.state
  const { enemy } = state
  const eLifePercent = percentOf(flying.life, enemy.life)
  // In training and in an arena attack the bar only flinches.
  const isHarmless = key === 'arenaBattleAttack' || isTraining
  const eCurLife = key === 'placementTest' ? 41 - questionCount : flying.life
  if (!isHarmless && eCurLife <= 0) fight.fellAt = now()
  const hurt = { lost: enemy.eCurLife - (isHarmless ? flying.life : eCurLife), isQuick: flying.isQuick }
  fight.update({
    eLifePercent,
    enemyIsHit: true,
    enemyReaction: isHarmless || eCurLife > 0 ? { name: 'hurt', ...hurt } : { name: 'fall', stays: true, ...hurt },
    ...(!isHarmless && { enemy: { ...enemy, eCurLife } }),
  })
  if (!isHarmless && eCurLife <= 0 && hasNextEnemy(state)) return sendNextEnemy(fight)
  fight.start('enemyBar', flashes, () => fight.update({ enemyIsHit: false, ...(isHarmless && { eLifePercent: 100 }) }))
}

// ---------------------------------------------------------------- the placement test

const MOST_MISTAKES = 4
const MOST_QUESTIONS = 40

const isTestOver = ({ key, game }: Fight): boolean =>
  key === 'placementTest' && (game.state.incorrectArray.length >= MOST_MISTAKES || game.state.questionCount > MOST_QUESTIONS)

function endTest(fight: Fight, fell?: 'fell'): void {
  const { game } = fight
  const { questionCount, incorrectArray } = game.state
  endQuestions(fight)
  game.setExamResults(getPlacementGrade(questionCount, incorrectArray.length, !fell))
  winOrLose(fight, fell ? 'lose' : 'win')
}
