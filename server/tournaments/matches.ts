/*
 * Runs the matches of the league brackets, from pairing to recorded attacks. `pairsOf` derives the
 * pairs of a round from the wins stored in a field, and `matchesOf` adds the score and the attacks
 * left; checking a player's attack and bringing those of simulated players both build on that. The
 * match id ties everything together: battles are stored under it, it seeds the luck, and `readKey`
 * must be able to take it apart again.
 */
import type { MatchRecord } from '../../src/rules/battles/battleRecords'
import { raiseToFloor } from '../../src/rules/battles/evenBeasts'
import { recordAttack, sectionAt, sectionOf } from '../arena/company'
import { recordsOf } from '../clans/simulatedBattles'
import { ATTACKS, countDuel, endDuel, readBattles, WINS } from '../contests/duels'
import { refuse } from '../context'
import { findPlayer, keyOf } from '../players/players'
import type { Settings } from '../settings'
import { playAttack } from '../simulated/attack'
import { attackTime, simulateBattles, simulateDuel } from '../simulated/clans'
import { luckOf } from '../simulated/luck'
import { beastOf, careerOf, findSimulated, type SimulatedPlayer } from '../simulated/players'
import type { Store } from '../store/store'
import { cycleIn, roundIn, week, weekAt } from './cycle'
import { type Field, type Fighter, idIn } from './fields'

type Place = { store: Store; settings: Settings }
/**
 * `wins` holds the wins of each decided round, `won` those of the running match, and `attacks` how
 * many attacks are left.
 */
type Side = Fighter & { place: number; wins: number[]; won: number; attacks: number }
/** Two players of the running round, and where they stand. */
type Match = { id: string; a: Side; b: Side }

/**
 * 64 users make 6 rounds. An empty list counts as one user and gives 0 instead of minus infinity.
 */
export const roundsOf = ({ users }: Pick<Field, 'users'>): number => Math.log2(Math.max(1, users.length))

/** Who meets in a round. */
function pairsOf(field: Field, round: number): Match[] {
  // `place` is taken before filtering, so it stays the index in the whole field. If places 1, 2, 4
  // and 7 won round 1, round 2 pairs 1 with 2 and 4 with 7. This needs exactly one winner from
  // each earlier pair, or all later pairs shift.
  const left = field.users
    .map((user, place) => ({ ...user, place, won: 0, attacks: ATTACKS }))
    .filter(({ wins }) => round === 1 || (wins[round - 2] ?? 0) >= WINS)
  return Array.from({ length: Math.floor(left.length / 2) }, (_, place): Match => {
    const [a, b] = [left[2 * place]!, left[2 * place + 1]!]
    return { id: `${idIn(field, a.place)}-r${round}`, a, b }
  })
}

/** Where the first undecided round stands. */
export async function matchesOf(place: Place, field: Field, now: number): Promise<Match[]> {
  // `field.rounds` counts the decided rounds, so the running one is the next.
  const round = field.rounds + 1
  const times = roundIn(week(field.week, place.settings), round)
  const matches = pairsOf(field, round)
  const battles = await battlesOf(place.store, field.language, matches)
  for (const { id, a, b } of matches) {
    const [one, other] = [a, b].map(({ key }) => findSimulated(key, field.language))
    const ofMatch = battles.filter(({ duel }) => duel === id)
    // A match of two simulated players is computed from its times and id; any other is counted
    // from the stored battles. The last argument of `countDuel` says whether the attack cycle is
    // over.
    const duel =
      one && other
        ? simulateDuel(simulateBattles(times, id, 0, one, other), times, now)
        : countDuel({ a: a.key, b: b.key }, ofMatch, now >= times.defend)
    Object.assign(a, { won: duel.a_wins, attacks: duel.a_attacks })
    Object.assign(b, { won: duel.b_wins, attacks: duel.b_attacks })
  }
  return matches
}

const battlesOf = (store: Store, language: string, matches: readonly Match[]) =>
  readBattles(store, { which: 'language = $1 and tournament_key = any($2)', duel: 'tournament_key' }, [
    language,
    matches.map(({ id }) => id),
  ])

/** When time is up somebody goes on: whoever has won more, has attacked more, or had more luck. */
export function decide({ id, a, b }: Match, battles: (side: Side) => number): { winner: Side; loser: Side } {
  // A difference of zero falls through to the next criterion: at 2:2 wins, 5 battles against 4 put
  // `a` ahead. The draw is seeded with the match id, so asking again names the same winner.
  const isAhead = a.won - b.won || battles(a) - battles(b) || luckOf('draw', id) - 0.5
  return isAhead > 0 ? { winner: a, loser: b } : { winner: b, loser: a }
}

/**
 * Reads the battles of all matches once; the returned function then only counts those a side has
 * started.
 */
export async function attacksIn(store: Store, language: string, matches: readonly Match[]): Promise<(id: string, side: Side) => number> {
  const battles = await battlesOf(store, language, matches)
  return (id, { key }) => battles.filter(({ duel, attacker }) => duel === id && attacker === key).length
}

// ---------------------------------------------------------------- attacks

type OfMatch = Required<Pick<MatchRecord, 'tournament_key' | 'tournament' | 'tournament_timestamp' | 'tournament_round'>>

const ofMatch = (field: Field, { id }: Pick<Match, 'id'>): OfMatch => ({
  tournament_key: id,
  tournament: field.name,
  tournament_timestamp: field.start,
  tournament_round: field.rounds + 1,
})

async function findField(store: Store, language: string, week: number, name: string): Promise<Field | undefined> {
  const [field] = await store.query<Field>('select * from tournaments where language = $1 and week = $2 and name = $3', [
    language,
    week,
    name,
  ])
  return field
}

/**
 * `12.Gold-3.5-r2` gives id 12, name `Gold-3` and round 2. The place is required but not returned;
 * callers compare the whole key with a match id instead. Any other shape gives undefined.
 */
function readKey(key: string): { id: number; name: string; round: number } | undefined {
  const [, id, name, round] = /^(\d{1,9})\.([A-Za-z]+-\d{1,4})\.\d+-r([1-6])$/.exec(key) ?? []
  return name ? { id: Number(id), name, round: Number(round) } : undefined
}

/** The battles of a match in which two simulated players meet, the newest first. */
export async function simulatedMatch({ store, settings }: Place, language: string, key: string, now: number): Promise<MatchRecord[]> {
  // An unreadable key becomes an empty name, for which no match is found, so the answer is an
  // empty list and not an error.
  const { id, name, round } = readKey(key) ?? { id: 0, name: '', round: 1 }
  const field = await findField(store, language, id, name)
  // Uses `pairsOf` and the round of the key, not `matchesOf`, so matches of rounds already decided
  // can be opened too.
  const match = field && pairsOf(field, round).find(match => match.id === key)
  const [a, b] = match ? [match.a, match.b].map(({ key }) => findSimulated(key, language)) : []
  return a && b ? recordsOf(language, simulateBattles(roundIn(week(id, settings), round), key, 0, a, b), { a, b }, now) : []
}

/**
 * An attack of a tournament needs a match of these two in the running attack cycle, with attacks left. Gives what the battle is known by,
 * and the end of the round, until when it can be defended.
 */
export async function demandMatch(
  place: Place,
  attack: { language: string; key: string; attacker: string; defender: string },
  now: number,
): Promise<OfMatch & { expiration: string }> {
  const { id, name } = readKey(attack.key) ?? refuse(400)
  const current = weekAt(now, place.settings)
  const field = (id === current.id && (await findField(place.store, attack.language, id, name))) || refuse(404)
  // Only the running round is searched, so the key of an earlier round ends in 404.
  const match = (await matchesOf(place, field, now)).find(match => match.id === attack.key) ?? refuse(404)
  // Assumes the attacker is `b` unless it is `a`; the next line refuses whoever is neither, or
  // names the wrong opponent.
  const [own, other] = match.a.key === attack.attacker ? [match.a, match.b] : [match.b, match.a]
  if (own.key !== attack.attacker || other.key !== keyOf(attack.defender)) refuse(403)
  // Cycles 0 and 1 are for joining. With no round decided, attacks belong to cycle 2 and cycle 3
  // is for defending; after one decided round they belong to cycle 4.
  if (cycleIn(current, now) !== 2 * (field.rounds + 1) || own.attacks === 0) refuse(409)
  return { ...ofMatch(field, match), expiration: String(roundIn(current, field.rounds + 1).end) }
}

/** The match of a battle that has been won may be decided. */
export const endMatch = (store: Store, language: string, key: string, winner: string): Promise<void> =>
  endDuel(store, 'language = $1 and tournament_key = $2', [language, key], winner)

/** The attacks that simulated players have made on real ones so far. */
export async function bringMatchAttacks(place: Place, field: Field, now: number): Promise<void> {
  const round = field.rounds + 1
  const times = roundIn(week(field.week, place.settings), round)
  if (now < times.attack || round > roundsOf(field)) return
  // The time is held just before the defence begins, so that a late call still sees the attack
  // cycle as open and can bring the attacks that are missing.
  for (const match of await matchesOf(place, field, Math.min(now, times.defend - 1))) {
    const [one, other] = [match.a, match.b].map(({ key }) => findSimulated(key, field.language))
    // Goes on only if exactly one of the two is simulated.
    if (!one === !other) continue
    const side = one ? match.a : match.b
    // Sorted because recorded attacks are skipped by count: with two used up, the two earliest
    // times are left out.
    const planned = Array.from({ length: ATTACKS }, (_, number) => attackTime(times, match.id, number)).sort((one, other) => one - other)
    // What is recorded stands for the first attacks.
    for (const time of planned.slice(ATTACKS - side.attacks)) {
      if (time <= now)
        await bringAttack(place.store, field, { match, attacker: (one ?? other)!, target: one ? match.b : match.a }, time, times.end)
    }
  }
}

const QUESTIONS = 10
/** Everybody is attacked as if with the same beast. */
const targetBeast = { level: 70, life: 50_000, attack: 200, speed: 33, name: '', loyalty: 0, pointsOfFive: 0 }

type Attack = { match: Match; attacker: SimulatedPlayer; target: Side }

async function bringAttack(store: Store, field: Field, { match, attacker, target }: Attack, time: number, end: number): Promise<void> {
  const { language } = field
  // Someone who has left the game is no longer found, and the attack is dropped.
  const player = await findPlayer(store, target.username)
  if (!player) return
  const beast = raiseToFloor(beastOf(attacker, time))
  // The lower section of the two, so the questions go beyond neither the target nor the attacker.
  const section = Math.min(await sectionOf(store, player, language), sectionAt(careerOf(attacker, time).gradeNumber))
  // Seeded with the match and the planned time, not the time of the call, so the same attack is
  // always played from the same seed.
  const questions = playAttack(attacker, { length: QUESTIONS, section, attack: beast.attack, start: time, seed: [match.id, time] })
  await recordAttack(
    store,
    { player, language, beast: { ...targetBeast, id: player.key, img: target.beast } },
    { attacker, arena: 'global', beast, questions, time, due: end, meeting: { ...ofMatch(field, match), end } },
  )
}
