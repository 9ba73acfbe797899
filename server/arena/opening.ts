import type { ClanWarKey, MatchRecord } from '../../src/rules/battles/battleRecords'
import { DAY } from '../../src/rules/clock'
import { parseJson } from '../../src/rules/json'
import { classNameOf, classOf, isAutomatic } from '../classes/members'
import { refuse } from '../context'
import { findPlayer, keyOf, type Player } from '../players/players'
import { findSimulated } from '../simulated/players'
import type { Store } from '../store/store'
import { insertBattle, isRated, secondsOf } from './battles'
import { demandRoom, isPossible } from './fairness'
import { type Arena, standingOf } from './ratings'

/** What the attacker's game says of a new battle. Names, ratings, times and the state are the server's own. */
export type SentBattle = Pick<
  MatchRecord,
  | 'id'
  | 'd_username'
  | 'a_level'
  | 'a_attack'
  | 'a_life'
  | 'a_img'
  | 'a_beast_wins'
  | 'd_level'
  | 'd_attack'
  | 'd_life'
  | 'd_img'
  | 'practice'
  | 'clan_war'
  | 'challenge'
  | 'challenge_name'
  | 'expiration'
  | 'beast'
  | 'tournament_key'
  | 'tournament'
  | 'tournament_timestamp'
  | 'tournament_round'
>
type Opening = { language: string; isEven: boolean; isClass: boolean; isKnown: boolean; battle: SentBattle; now: number }

/** The id begins with the milliseconds at which the attacker's game began the attack. */
const startOf = (id: string): number => Number.parseInt(id, 10)

/**
 * Notes that an attack has begun. A game that hears no answer begins it again under a new id: only the newest one of an
 * attacker against the same defender counts.
 */
export async function openAttack(
  store: Store,
  attacker: Player,
  { language, isEven, isClass, isKnown, battle, now }: Opening,
): Promise<void> {
  const { id } = battle
  const defender = findSimulated(keyOf(battle.d_username), language) ?? (await findPlayer(store, battle.d_username)) ?? refuse(404)
  if (id.toLowerCase() !== `${startOf(id)}-${attacker.key}>${defender.key}` || defender.key === attacker.key) refuse(400)
  if ((await store.query('select id from arena_battles where id = $1', [id])).length > 0) return
  const begun = await store.query<{ id: string }>(
    "select id from arena_battles where attacker = $1 and defender = $2 and language = $3 and status = 'pending' and id <> $4",
    [attacker.key, defender.key, language, id],
  )
  if (begun.some(other => startOf(other.id) > startOf(id))) return
  await store.query('delete from arena_battles where id = any($1)', [begun.map(({ id }) => id)])

  const sides = [
    { level: battle.a_level, attack: battle.a_attack, life: battle.a_life },
    { level: battle.d_level, attack: battle.d_attack, life: battle.d_life },
  ]
  if (!sides.every(isPossible)) refuse(400)
  const ratedIn: Arena = isEven === isClass ? 'global' : isEven ? 'even' : 'class'
  const pair = { attacker: attacker.key, defender: defender.key }
  if (!battle.clan_war && !battle.tournament_key)
    await demandRoom(store, { ...pair, isKnown, language, kind: battle.practice ? 'practice' : ratedIn, now })
  const className = isRated(battle) ? await checkMembers(store, [attacker.key, defender.key], language, ratedIn) : null
  const [own, other] = [
    await standingOf(store, attacker.key, language, ratedIn, now),
    await standingOf(store, defender.key, language, ratedIn, now),
  ]
  const deadline = deadlineOf(battle, now)
  await insertBattle(store, {
    id,
    language,
    attacker: attacker.key,
    defender: defender.key,
    status: 'pending',
    deadline,
    due: null,
    questions: null,
    // Only the tables of the rated arenas are apart; everything else is listed together.
    arena: isRated(battle) ? ratedIn : 'global',
    created: now,
    record: {
      ...battle,
      ...warOf(battle),
      status: 'pending',
      winner: null,
      timestamp: secondsOf(now),
      updated: secondsOf(now),
      questions: null,
      a_username: attacker.username,
      a_rating: own.rating,
      a_mmr: own.mmr,
      d_username: defender.username,
      d_rating: other.rating,
      d_mmr: other.mmr,
      expiration: hasOwnEnd(battle) ? String(deadline) : null,
      class: className,
    },
  })
}

const hasOwnEnd = ({ clan_war, tournament_key, expiration }: SentBattle) => Boolean((clan_war || tournament_key) && expiration)

/** Clan wars and tournaments have rounds that end; everywhere else there is a day to defend. */
export function deadlineOf(battle: SentBattle, now: number): number {
  const deadline = hasOwnEnd(battle) ? Number(battle.expiration) : now + DAY
  return deadline > now ? deadline : refuse(410)
}

/** The pairing's key is that of the side without its end. */
function warOf({ clan_war }: SentBattle): Pick<MatchRecord, 'war_id' | 'war_key'> {
  if (!clan_war) return { war_id: null, war_key: null }
  const war = parseJson(clan_war) as Partial<ClanWarKey> | null | undefined
  return war?.war_id && typeof war.key === 'string' ? { war_id: war.war_id, war_key: war.key.slice(0, -2) } : refuse(400)
}

/** Ratings are at stake between members of the arena only, in the classroom arena between classmates. Gives the name of the class. */
async function checkMembers(store: Store, players: string[], language: string, arena: Arena): Promise<string | null> {
  const real = players.filter(player => arena === 'class' || !findSimulated(player, language))
  const members = await store.query('select player from arena_members where language = $1 and arena = $2 and player = any($3)', [
    language,
    arena,
    real,
  ])
  if (members.length < real.length) refuse(403)
  if (arena !== 'class') return null
  const [own, other] = [await classOf(store, players[0]!, language), await classOf(store, players[1]!, language)]
  return own && own === other && !isAutomatic(own) ? classNameOf(store, own) : refuse(403)
}
