/*
 * Plays the battles between two simulated players of a war again and tells them as match records,
 * storing nothing. The simulation gives times and winners; attack and defence are then played
 * until the result agrees with that winner. What is told depends on now: a battle is missing
 * before it is made, open until it ends and complete afterwards.
 */
import type { MatchRecord } from '../../src/rules/battles/battleRecords'
import { raiseToFloor } from '../../src/rules/battles/evenBeasts'
import { secondsOf } from '../arena/battles'
import { sectionAt } from '../arena/company'
import { playAttack } from '../simulated/attack'
import { type SimulatedBattle, simulateBattles } from '../simulated/clans'
import { defend } from '../simulated/defence'
import { beastOf, careerOf, type SimulatedPlayer } from '../simulated/players'
import { simulatedPair, type War } from './wars'

/** The battles of a pairing in which two simulated players meet, the newest first. They are fought anew for whoever looks. */
export function simulatedRecords(war: War, place: number, now: number): MatchRecord[] {
  const { a, b } = simulatedPair(war, place)
  // Unless both sides are simulated there is nothing to work out here.
  if (!a || !b) return []
  return recordsOf(war.language, simulateBattles(war.cycle, war.id, place, a, b), { a, b }, now)
}

type Pair = Record<'a' | 'b', SimulatedPlayer>

export function recordsOf(language: string, battles: readonly SimulatedBattle[], pair: Pair, now: number): MatchRecord[] {
  const made = battles.filter(({ made }) => made <= now)
  return made.map(battle => describe(language, battle, pair, now)).sort((one, other) => other.timestamp - one.timestamp)
}

/** So often they try to fight a battle with the end that it had, the attacker a little quicker or slower each time. */
const TRIES = 12

function describe(language: string, { attacker: side, made, ends, winner }: SimulatedBattle, pair: Pair, now: number) {
  const [attacker, defender] = side === 'a' ? [pair.a, pair.b] : [pair.b, pair.a]
  const [own, other] = [raiseToFloor(beastOf(attacker, made)), raiseToFloor(beastOf(defender, made))]
  // The id is made of time and names alone and goes into the seed, so each look at the same battle
  // seeds its tries alike.
  const id = `${made}-${attacker.username}>${defender.username}`
  const record: MatchRecord = {
    id,
    status: 'attacked',
    winner: null,
    timestamp: secondsOf(made),
    updated: secondsOf(made),
    expiration: null,
    questions: null,
    a_username: attacker.username,
    a_level: own.level,
    a_attack: own.attack,
    a_life: own.life,
    a_img: own.img,
    d_username: defender.username,
    d_level: other.level,
    d_attack: other.attack,
    d_life: other.life,
    d_img: other.img,
    practice: null,
    class: null,
    clan_war: null,
    war_id: null,
    war_key: null,
    challenge: null,
    challenge_name: null,
    beast: JSON.stringify(own),
    w_points: 0,
    l_points: 0,
  }
  // Until its end the battle stays attacked, with no winner and no questions in the record.
  if (ends > now) return record
  const hasWon = winner === side ? 'attacker' : 'defender'
  const names = { winner: pair[winner].username, loser: pair[winner === 'a' ? 'b' : 'a'].username }
  const ended: MatchRecord = { ...record, ...names, status: 'defended', updated: secondsOf(ends) }
  const section = sectionAt(careerOf(attacker, made).gradeNumber)
  for (let count = 0; count < TRIES; count++) {
    // The pace moves towards the wanted end: for an attacker who has to win it falls from 1 to
    // 0.34 at the twelfth try, otherwise it rises from 1 to 2.65.
    const pace = hasWon === 'attacker' ? 1 - 0.06 * count : 1 + 0.15 * count
    const attack = playAttack(attacker, { length: 21, section, attack: own.attack, pace, start: made, seed: [id, count] })
    const questions = JSON.stringify(attack)
    const outcome = defend(defender, { id: `${id} ${count}`, language, record, questions })
    if (outcome.winner === hasWon) return { ...ended, ...outcome.record }
  }
  // If no try agrees, the given winner still stands: that side gets 12 percent, the other 0, and
  // the list of results stays empty.
  return { ...ended, ...(hasWon === 'attacker' ? { a_percent: 12, d_percent: 0 } : { a_percent: 0, d_percent: 12 }), results: '[]' }
}
