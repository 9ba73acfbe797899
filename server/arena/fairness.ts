import { readableQuestions } from '../../src/questions/recordedQuestions'
import { getAttackLength } from '../../src/rules/battles/battleKinds'
import type { AnswerRecord } from '../../src/rules/battles/battleRecords'
import { ARENA_FLOOR } from '../../src/rules/battles/evenBeasts'
import { returnAtr, TOP_LEVEL } from '../../src/rules/beasts/beastGrowth'
import { beasts } from '../../src/rules/beasts/beastKinds'
import { SECOND } from '../../src/rules/clock'
import { dayOf } from '../calendar/periods'
import { refuse } from '../context'
import { findKnown, isKnownPlayer } from '../known'
import { pauseFor } from '../limits'
import { findSimulated } from '../simulated/players'
import { lockName, type Store } from '../store/store'
import type { Battle, Outcome } from './battles'
import type { Arena } from './ratings'
import { taughtQuestions } from './taught'

/** Collars, titles, spirits and loyalty together make no beast stronger than so many times itself. */
const BONUSES = 4
const BEST_KIND = Math.max(...Object.values(beasts).map(({ advantage }) => advantage))

/** Whether any beast of that level can be so strong. */
export function isPossible({ level, attack, life }: { level: number; attack: number; life: number }): boolean {
  if (level > TOP_LEVEL) return false
  const best = returnAtr(level, BEST_KIND)
  return attack <= BONUSES * Math.max(best.attack, ARENA_FLOOR.attack) && life <= BONUSES * Math.max(best.life, ARENA_FLOOR.life)
}

/** The hardest kind of question, answered at once, hits less than so many times the attack. */
const HARDEST_HIT = 4
/** Characters that a question with its answers takes at most, and then some. */
const LONGEST_QUESTION = 12_000

/** What an attacker has answered, as text, if a defender can be asked the same and the beast can have hit so hard. */
export function readAnswers(
  answers: readonly AnswerRecord[],
  { language, arena, record }: Pick<Battle, 'language' | 'arena' | 'record'>,
): string {
  const { a_attack, clan_war, tournament_key, challenge, practice } = record
  const kind = { clan_war, tournament_key, challenge, practice, evenArena: arena === 'even', classArena: arena === 'class' }
  const areAsked = answers.length <= getAttackLength(kind)
  const text = JSON.stringify(answers)
  const areFair = answers.every(({ attack = 0 }) => attack >= 0 && attack <= HARDEST_HIT * a_attack)
  const areComplete = readableQuestions(text).length === answers.length
  if (!areAsked || !areFair || !areComplete || text.length > LONGEST_QUESTION * answers.length) refuse(400)
  const taught = taughtQuestions(language, answers)
  return taught.length > 0 ? JSON.stringify(taught) : refuse(400)
}

/** Attacks in a day that count for the ratings: those that every day brings, and the extra ones that may be spent on it. */
const daily: Readonly<Record<Arena, number>> = { global: 8 + 6, even: 8 + 4, class: 100 }
/** Practice counts for itself, and so does each arena. The attacks of clan wars and tournaments are counted there. */
type Kind = Arena | 'practice'
/** Attacks that wait for an answer: by one player for another, and for one player in all. A small class has nobody else to attack. */
const openForPair: Readonly<Record<Kind, number>> = { practice: 3, global: 3, even: 3, class: 20 }
const OPEN_FOR_DEFENDER = 50
/** Newcomers leave room for the others, unless all are in one class. */
const OPEN_FROM_NEWCOMERS = 25

type Planned = { attacker: string; isKnown: boolean; defender: string; language: string; kind: Kind; now: number }

/** Nobody is buried in attacks, and nobody attacks all day for the ranking. */
export async function demandRoom(store: Store, { attacker, isKnown, defender, language, kind, now }: Planned): Promise<void> {
  const ofKind = `(case when record ->> 'practice' is null then arena else 'practice' end) = $3 and not clan_war and tournament_key is null`
  await lockName(store, `attacks on ${defender}`)
  const [open] = await store.query<{ all: number; pair: number; newcomers: number }>(
    `select count(*) as all, count(*) filter (where attacker = $2) as pair,
       count(*) filter (where real_attacker is not null and not ${isKnownPlayer('attacker')}) as newcomers from arena_battles
     where defender = $1 and language = $4 and ${ofKind} and status in ('pending', 'attacked') and deadline > $5 and real_defender is not null`,
    [defender, attacker, kind, language, now],
  )
  if (open!.all >= OPEN_FOR_DEFENDER || open!.pair >= openForPair[kind]) refuse(429)
  if (!isKnown && kind !== 'class' && open!.newcomers >= OPEN_FROM_NEWCOMERS) refuse(429)
  if (kind === 'practice') return
  const today = dayOf(now)
  const [made] = await store.query<{ count: number }>(
    `select count(*) as count from arena_battles where attacker = $1 and language = $2 and ${ofKind} and created >= $4`,
    [attacker, language, kind, today.start],
  )
  if (made!.count >= daily[kind]) refuse(429, Math.ceil((today.end - now) / SECOND))
}

type Ended = Pick<Battle, 'attacker' | 'defender' | 'language' | 'arena'> & Pick<Outcome, 'status'>

/**
 * For whom a battle counts in the rankings. Accounts cost nothing, so only a few battles a day do against newcomers, and none that the
 * defender has missed. Of those against others so many do that a day away costs no season.
 */
export async function countingSides(store: Store, { attacker, defender, language, arena, status }: Ended, now: number): Promise<string[]> {
  const counts = async (player: string, other: string) => {
    if (findSimulated(player, language) || findSimulated(other, language)) return true
    const isMissed = status === 'forfeit' && player === defender
    const hasRoom = async (kind: 'missed defences' | 'battles with newcomers') =>
      (await pauseFor(store, kind, `${player} ${language} ${arena}`, now)) === 0
    if (await findKnown(store, other)) return !isMissed || hasRoom('missed defences')
    return !isMissed && hasRoom('battles with newcomers')
  }
  const counting: string[] = []
  // Always in the same order, or two battles between the same players could wait for each other.
  for (const player of [attacker, defender].sort())
    if (await counts(player, player === attacker ? defender : attacker)) counting.push(player)
  return counting
}
