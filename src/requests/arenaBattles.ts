import type { Fields } from '../../server/requests/contract'
import { getToken, IdentityError } from '../platform/identity'
import type { BattleLaunch } from '../rules/battles/battleLaunch'
import type { AnswerRecord, ArenaResultRow, AttackOpening, ClanWarKey, FightResult, MatchRecord } from '../rules/battles/battleRecords'
import type { Hero } from '../rules/battles/evenBeasts'
import type { EnemyRecord } from '../rules/beasts/beastRecords'
import { now, SECOND } from '../rules/clock'
import type { ArenaRow } from '../rules/contests/rankingRecords'
import { parseJson } from '../rules/json'
import { ask, demandFilled, isRefused, type Where } from './ask'

/*
 * An arena battle has two halves: the attacker answers, and later the defender answers the same. The server keeps the
 * record of both. Whatever is sent twice is answered like the first time and changes nothing.
 */

const RUNS = 3
const seconds = (): number => Math.floor(now() / SECOND)

// ---------------------------------------------------------------- attack

type Attack = {
  username: string
  /** The player's row of the arena's table. */
  own: ArenaRow | Partial<ArenaRow>
  className: string | null
  /** The beast of each side as it fights. */
  hero: Hero
  opponent: Pick<EnemyRecord, 'level' | 'attack' | 'life' | 'img'>
}

/** Each arena has its own rating. */
function ratingOf(
  { rating, e_rating, c_rating }: Pick<ArenaRow, 'rating' | 'e_rating' | 'c_rating'>,
  { evenArena, classArena }: BattleLaunch,
): number | undefined {
  if (Boolean(evenArena) === Boolean(classArena)) return rating
  return evenArena ? e_rating : c_rating
}

function buildRecord(time: number, launch: BattleLaunch, attack: Attack): MatchRecord {
  const { own, className, hero, opponent } = attack
  const attacker = own.username || attack.username
  const defender = launch.username ?? ''
  const war = (parseJson(launch.clan_war) ?? undefined) as ClanWarKey | undefined
  const timestamp = Math.floor(time / SECOND)
  return {
    id: `${time}-${attacker}>${defender}`,
    status: 'pending',
    winner: null,
    timestamp,
    updated: timestamp,
    a_username: attacker,
    a_rating: ratingOf(own, launch),
    a_mmr: own.mmr,
    a_level: hero.level,
    a_attack: hero.attack,
    a_life: hero.life,
    a_img: hero.img,
    a_beast_wins: hero.won,
    d_username: defender,
    d_rating: ratingOf(launch, launch),
    d_mmr: launch.mmr,
    d_level: opponent.level,
    d_attack: opponent.attack,
    d_life: opponent.life,
    d_img: opponent.img,
    practice: launch.practice ? (launch.evenArena ? 'even' : 'normal') : null,
    class: launch.classArena ? className : null,
    clan_war: launch.clan_war ?? null,
    war_id: war?.war_id ?? null,
    // The pairing's key, without the side.
    war_key: war?.key.slice(0, -2) ?? null,
    challenge: (launch.challenge as MatchRecord['challenge']) ?? null,
    challenge_name: launch.challenge_name ?? null,
    ...tournamentOf(launch),
    expiration: launch.expiration ? String(launch.expiration) : null,
    beast: JSON.stringify(hero),
    questions: null,
  }
}

const tournamentOf = ({ tournament_key, tournament, tournament_timestamp, tournament_round }: BattleLaunch) => ({
  tournament_key,
  tournament,
  tournament_timestamp,
  tournament_round,
})

/** Which of the arenas an attack is fought in. */
const arenaOf = ({ evenArena, classArena: isClass, practice: isPractice, clan_war, tournament_key }: BattleLaunch) => ({
  evenArena,
  isClass,
  isPractice,
  clan_war,
  tournament_key,
})

/** What opens an attack under a new id. */
export const attackOpening = (launch: BattleLaunch, attack: Attack): AttackOpening => {
  const battle = buildRecord(now(), launch, attack)
  return { usernames: [battle.a_username, battle.d_username], battle, ...arenaOf(launch) }
}

export const openAttack = (where: Where, { battle, ...fields }: AttackOpening, id_token: string): Promise<unknown> =>
  ask(where, 'submit-start-attack', { ...fields, battle: { ...battle, id_token } })

/** Opens an attack. Gives its id, or nothing when the server can't be reached after several tries. Fails when the server refuses it. */
export async function submitStartAttack(where: Where, launch: BattleLaunch, attack: Attack): Promise<string | undefined> {
  for (let run = 0; run < RUNS; run++) {
    const id_token = await getToken(where.server).catch(() => undefined)
    if (!id_token) return undefined
    const opening = attackOpening(launch, attack)
    try {
      return (await openAttack(where, opening, id_token)) ? opening.battle.id : undefined
    } catch (error) {
      // The next run opens it under a new id.
      if (isRefused(error)) throw error
    }
  }
  return undefined
}

/** `begun`: when the fight began, by which its result is known on this device. */
type Answers = { begun: number; battleId: string; username: string; arenaQuestions: readonly AnswerRecord[]; message: string }

export const attackKey = (begun: number) => `attack ${begun}`

/** The attacker's answers. The defender has a day from the start of the attack. */
export function attackResult(launch: BattleLaunch, answers: Answers): FightResult {
  const { begun, battleId, username, arenaQuestions, message: a_message } = answers
  const usernames = [username, launch.username]
  const fields: Fields<'submit-attack'> = { usernames, arenaQuestions, battleId, timestamp: seconds(), a_message, ...arenaOf(launch) }
  return { id: attackKey(begun), request: 'submit-attack', fields }
}

// ---------------------------------------------------------------- defence

/** Announces that the defence begins: the record leaves the list of open ones. */
export async function submitStartDefense(where: Where, launch: BattleLaunch, hero: Hero, runs = RUNS): Promise<void> {
  const { id: battleId = '', evenArena, class: isClass, practice: isPractice } = launch
  const beast = { d_level: hero.level, d_attack: hero.attack, d_life: hero.life, d_img: hero.img, d_beast_wins: hero.won }
  const fields: Fields<'submit-start-defense'> = { battleId, ...beast, timestamp: seconds(), evenArena, isClass, isPractice }
  try {
    await demandFilled(where, 'submit-start-defense', fields)
  } catch (error) {
    if (!(error instanceof IdentityError) || runs <= 1) throw error
    await submitStartDefense(where, launch, hero, runs - 1)
  }
}

type Result = {
  winner: 'defender' | 'attacker'
  /** The life left on both sides. */
  d_percent: number
  a_percent: number
  d_won: number
  a_won: number
  results: readonly ArenaResultRow[]
  message: string
  className: string | null
  previousType: string | null
  winnerBeast: object
  loserBeast: object
}

/** The outcome, by which the server settles ratings and points. */
export function defenseResult(launch: BattleLaunch, result: Result): FightResult {
  const { a_username, d_username, a_rating, d_rating, a_mmr, d_mmr } = launch
  const attacker = { username: a_username, rating: a_rating, mmr: a_mmr }
  const defender = { username: d_username, rating: d_rating, mmr: d_mmr }
  const [winner, loser] = result.winner === 'defender' ? [defender, attacker] : [attacker, defender]
  const { d_percent, a_percent, d_won, a_won, winnerBeast, loserBeast, previousType } = result
  const { id: battleId = '', evenArena, class: isClass, clan_war, practice: isPractice, challenge, challenge_name } = launch
  return {
    id: `defense ${battleId}`,
    request: 'submit-defense',
    fields: {
      winner: winner.username,
      winnerRating: winner.rating,
      winnerMmr: winner.mmr,
      winnerBeast,
      loser: loser.username,
      loserRating: loser.rating,
      loserMmr: loser.mmr,
      loserBeast,
      battleId,
      d_percent,
      a_percent,
      d_won,
      a_won,
      timestamp: seconds(),
      a_username,
      d_username,
      d_message: result.message,
      evenArena,
      isClass,
      clan_war,
      isPractice,
      challenge,
      challenge_name,
      class_name: result.className,
      previousType,
      ...tournamentOf(launch),
      results: JSON.stringify(result.results),
    } satisfies Fields<'submit-defense'>,
  }
}

/** A challenge that the player has denied. */
export const challengeDenial = (id: string): FightResult => ({
  id: `denial ${id}`,
  request: 'remove-challenge',
  fields: { id } satisfies Fields<'remove-challenge'>,
})
