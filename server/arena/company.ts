import type { MatchRecord } from '../../src/rules/battles/battleRecords'
import { raiseToFloor } from '../../src/rules/battles/evenBeasts'
import type { BeastRecord } from '../../src/rules/beasts/beastRecords'
import { DAY, HOUR } from '../../src/rules/clock'
import { convertGradeToString, getVocabGrade } from '../../src/rules/course/grades'
import { ARENA_LVL } from '../../src/rules/levelGates'
import { quickMessages } from '../../src/rules/social/quickMessages'
import { weeklyEvent } from '../calendar/events'
import { weekOf } from '../calendar/periods'
import { keyOf, lockPlayer, type Player } from '../players/players'
import { playAttack } from '../simulated/attack'
import { luckOf, pick } from '../simulated/luck'
import { beastOf, careerOf, findSimulated, type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import { type Store, toJson } from '../store/store'
import { insertBattle, secondsOf } from './battles'
import { type Arena, standingOf } from './ratings'

/** A player as others meet him. */
type Target = { player: Pick<Player, 'key' | 'username'>; language: string; beast: BeastRecord }
type Seeker = Target & { player: Player; xp: number }

/**
 * Simulated players attack whoever has joined an arena. Their attacks are recorded when the player looks, as of the time at
 * which they were made. The tutorial's opponent waits for everybody who may join.
 */
export async function bringAttacks(store: Store, target: Seeker, tutorialOpponent: string, now: number): Promise<void> {
  const { player, language } = target
  const joined = await store.query<{ arena: Arena; joined: number }>(
    'select arena, joined from arena_members where player = $1 and language = $2',
    [player.key, language],
  )
  if (joined.length === 0 && target.beast.level < ARENA_LVL) return
  await store.tx(async inner => {
    // Two looks at once bring an attack once.
    await lockPlayer(inner, player.key)
    await bringLesson(inner, target, findSimulated(keyOf(tutorialOpponent), language)!, now)
    for (const { arena, joined: since } of joined) {
      for (const time of attackTimes(target, arena, now)) if (time > since) await bringAttack(inner, target, arena, time)
    }
  })
}

/** Every other stretch of time brings an attack. Whoever was away for long comes back to a few only. */
const STRETCH = 5 * HOUR
const REMEMBERED = 12 * HOUR

function attackTimes({ player, language }: Target, arena: Arena, now: number): number[] {
  // The members of a class are among themselves.
  if (arena === 'class') return []
  const last = Math.floor(now / STRETCH)
  return [last - 2, last - 1, last].flatMap(stretch => {
    const place = [player.key, language, arena, stretch]
    const time = Math.floor((stretch + luckOf('attack', ...place)) * STRETCH)
    return luckOf('is attacked', ...place) < 0.5 && time <= now && time > now - REMEMBERED ? [time] : []
  })
}

/** The attacker is one of so many who have come about as far. */
const NEIGHBOURS = 12
const LENGTH = { global: 10, even: 7, class: 7 }

async function bringAttack(store: Store, target: Seeker, arena: Arena, time: number): Promise<void> {
  const { player, language, xp } = target
  const known = await store.query('select id from arena_battles where defender = $1 and language = $2 and arena = $3 and created = $4', [
    player.key,
    language,
    arena,
    time,
  ])
  const { beast: evenBeast } = weeklyEvent(weekOf(time))
  if (known.length > 0 || (arena === 'even' && !evenBeast)) return

  const distance = (other: SimulatedPlayer) => Math.abs(Math.log((careerOf(other, time).xp + 50) / (xp + 50)))
  const neighbours = simulatedPlayers(language)
    .map(other => ({ other, distance: distance(other) }))
    .sort((one, other) => one.distance - other.distance)
  const attacker = pick(neighbours.slice(0, NEIGHBOURS), 'attacker', player.key, time).other
  const own = beastOf(attacker, time)
  const beast = arena === 'even' ? { ...(JSON.parse(evenBeast!) as BeastRecord), name: own.name, img: own.img } : raiseToFloor(own)
  const section = Math.min(await sectionOf(store, player, language), sectionAt(careerOf(attacker, time).gradeNumber))
  const questions = playAttack(attacker, { length: LENGTH[arena], section, attack: beast.attack, start: time, seed: [player.key, time] })
  await recordAttack(store, target, { attacker, arena, beast, questions, time, due: time + DAY })
}

export const sectionAt = (gradeNumber: number) => getVocabGrade(convertGradeToString(gradeNumber))

/** How far the player has come in the course: nobody is asked what he can't know yet. */
export async function sectionOf(store: Store, { key }: Pick<Player, 'key'>, language: string): Promise<number> {
  const [game] = await store.query<{ grade: string | null }>(
    "select summary ->> 'grade_number' as grade from games where player = $1 and language = $2",
    [key, language],
  )
  return sectionAt(Number(game?.grade) || 0)
}

/** The first defence of all. It is the same for everybody in a course, and stays until it is fought. */
async function bringLesson(store: Store, target: Target, attacker: SimulatedPlayer, now: number): Promise<void> {
  const { player, language } = target
  const [known] = await store.query<{ id: string }>(
    'select id from arena_battles where attacker = $1 and defender = $2 and language = $3 limit 1',
    [attacker.key, player.key, language],
  )
  if (known) {
    await store.query(
      `update arena_battles set deadline = $2, record = record || $3 where id = $1 and status = 'attacked' and deadline <= $4`,
      [known.id, now + DAY, toJson({ timestamp: secondsOf(now), updated: secondsOf(now) }), now],
    )
    return
  }
  const beast = raiseToFloor(beastOf(attacker, now))
  const questions = playAttack(attacker, { length: 4, section: 0, attack: beast.attack, pace: 1.4, start: now, seed: ['lesson'] })
  await recordAttack(store, target, { attacker, arena: 'global', beast, questions, time: now, due: null })
}

type Attack = {
  attacker: SimulatedPlayer
  arena: Arena
  beast: BeastRecord
  questions: object[]
  time: number
  due: number | null
  /** The pairing of a clan war, or the match of a tournament, that the attack belongs to, and when that ends. */
  meeting?: Partial<MatchRecord> & { end: number }
}

export async function recordAttack(store: Store, { player, language, beast: target }: Target, attack: Attack): Promise<void> {
  const { attacker, arena, beast, questions, time, due, meeting } = attack
  const { end: deadline = time + DAY, ...ofMeeting } = meeting ?? {}
  const [own, other] = [
    await standingOf(store, attacker.key, language, arena, time),
    await standingOf(store, player.key, language, arena, time),
  ]
  const says = luckOf('talk', player.key, time) < 0.5 ? pick(quickMessages(language).attack, 'words', player.key, time) : ''
  const id = `${time}-${attacker.username}>${player.username}`
  const timestamp = secondsOf(time)
  await insertBattle(store, {
    id,
    language,
    arena,
    attacker: attacker.key,
    defender: player.key,
    status: 'attacked',
    deadline,
    due,
    created: time,
    questions: JSON.stringify(questions),
    record: {
      id,
      status: 'attacked',
      winner: null,
      timestamp,
      updated: timestamp,
      questions: null,
      a_message: says,
      expiration: meeting ? String(deadline) : null,
      clan_war: null,
      war_id: null,
      war_key: null,
      ...ofMeeting,
      a_username: attacker.username,
      a_rating: own.rating,
      a_mmr: own.mmr,
      a_level: beast.level,
      a_attack: beast.attack,
      a_life: beast.life,
      a_img: beast.img,
      a_beast_wins: beast.won,
      d_username: player.username,
      d_rating: other.rating,
      d_mmr: other.mmr,
      d_level: target.level,
      d_attack: target.attack,
      d_life: target.life,
      d_img: target.img,
      practice: null,
      class: null,
      challenge: null,
      challenge_name: null,
      beast: JSON.stringify(beast),
    },
  })
}
