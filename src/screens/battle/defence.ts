import { WRONG_ANSWER_TIME } from '../../rules/battles/battleRecords'
import { percentOf } from '../../rules/battles/hits'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import { winOrLose } from './ending'
import type { Fight } from './fight'
import { animateOpponent, heroFalls, heroStrikes, showHeroLife } from './strikes'
import { showTutorial } from './tutorial'

/*
 * A defence asks what an attacker was asked, in the same order. Whoever was faster hits, the attacker as hard as then.
 * The first of `arenaQuestions` is the one that is being answered.
 */

const UNTIL_HIT = 500

const current = ({ game }: Fight) => game.state.arenaQuestions[0]
const wasRight = (time: number) => time < WRONG_ANSWER_TIME

/** Takes the answered record off the list. Tells whether it was the last one. */
function passRecord({ game }: Fight): boolean {
  const left = game.state.arenaQuestions.slice(1)
  game.setArenaQuestions(left)
  return left.length === 0
}

/** The attacker's blow of then falls again. */
function arenaAttacked(fight: Fight, damage = 0): void {
  const before = fight.state.hCurLife
  const life = Math.max(0, Math.round(before - damage))
  animateOpponent(fight)
  fight.after(UNTIL_HIT, () => {
    fight.play('playAttacked')
    fight.update({ hCurLife: life })
    showHeroLife(fight, before - life)
  })
  fight.after(1.9 * fight.attackSpeed, () => {
    if (life === 0) heroFalls(fight)
  })
}

/** The right answer of the defender. */
export function defendRight(fight: Fight, time: number) {
  const { attackSpeed, game } = fight
  const record = current(fight)
  if (!record) return finishDefence(fight)
  const isFaster = time < record.attacker
  if (isFaster) {
    heroStrikes(fight)
    fight.update({ d_won: fight.state.d_won + 1 })
  } else {
    showTutorial(fight, 'arenaDefenseOpponentAttackedFirst')
    arenaAttacked(fight, record.attack)
    fight.update({ a_won: fight.state.a_won + 1 })
  }
  const wasLast = passRecord(fight)
  const timing = getBeastInfo('attackTiming', game.state.curBeast.img)
  fight.after(attackSpeed * (isFaster ? timing + 1 : 2), () => {
    if (wasLast) finishDefence(fight)
  })
}

/** A wrong one: whoever attacked with a right answer hits. */
export function defendWrong(fight: Fight): void {
  const record = current(fight)
  if (!record) return
  showTutorial(fight, 'arenaDefenseIncorrect')
  if (wasRight(record.attacker)) arenaAttacked(fight, record.attack)
}

/** The wrong answer has been shown, and the next question comes. */
export function passWrong(fight: Fight): void {
  const record = current(fight)
  if (!record) return
  if (wasRight(record.attacker)) fight.update({ a_won: fight.state.a_won + 1 })
  if (passRecord(fight)) finishDefence(fight)
}

/** Nothing is left to ask: whoever has more life left has won, and the defender if both have the same. */
export function finishDefence(fight: Fight): void {
  const { hCurLife, hero, enemy } = fight.state
  winOrLose(fight, percentOf(hCurLife, hero.life) >= percentOf(enemy.eCurLife, enemy.life) ? 'win' : 'lose')
}
