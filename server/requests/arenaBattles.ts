/*
 * Takes an arena battle from its opening to its end through the requests of the two players. The
 * status leads the way: pending once opened, attacked when the answers are in, defensePending when
 * the defence begins, defended at the end, or rejected if a challenge is declined. Each request
 * works in one transaction, loads the battle for the side that may act and demands the status
 * before its own. A request repeated after its step was done gets true and changes nothing, so the
 * game can send it again after a lost answer.
 */
import type { AnswerRecord } from '../../src/rules/battles/battleRecords'
import { DAY, HOUR } from '../../src/rules/clock'
import { parseJson } from '../../src/rules/json'
import { type Battle, lockBattle, moveOn, secondsOf } from '../arena/battles'
import { finish } from '../arena/ending'
import { isPossible, readAnswers } from '../arena/fairness'
import { deadlineOf, openAttack, type SentBattle } from '../arena/opening'
import { taughtResults } from '../arena/taught'
import { demandPairing } from '../clans/duels'
import { refuse } from '../context'
import { isKnown } from '../known'
import { readBeast } from '../players/beasts'
import { isFitForAll } from '../players/names'
import { lockPlayer, type Player } from '../players/players'
import { waitingTime } from '../simulated/defence'
import { findSimulated } from '../simulated/players'
import type { Store } from '../store/store'
import { demandMatch } from '../tournaments/matches'
import { anything, claimed, count, course, name, number, optional, text } from './fields'
import { adds, changes } from './limits'
import { request } from './request'

/**
 * Zero is refused but fractions pass; percent below does let zero through, for a side with no life
 * left.
 */
const positive = { type: 'number', exclusiveMinimum: 0 } as const
const textOrNull = { ...text, nullable: true } as const
const numberOrNull = { ...number, nullable: true } as const
const percent = { type: 'number', minimum: 0 } as const

/** The player's side of a battle. Whose battle it is shows from the account, not from the names in the body. */
async function ownBattle(store: Store, id: string, side: 'attacker' | 'defender', player: Player): Promise<Battle> {
  // An unknown battle and somebody else's get the same 404, so the answer doesn't show which ids
  // exist. Callers pass the store of their transaction and read the status only after this, since
  // it must not change between the test and the step.
  const battle = await lockBattle(store, id)
  return battle?.[side] === player.key ? battle : refuse(404)
}

/** The game offers a few words to say; of anything else the opponent hears nothing bad. */
const readMessage = (message: string): string => (isFitForAll(message) ? message : '')

// ---------------------------------------------------------------- attack

const needed = {
  id: name,
  d_username: name,
  a_img: name,
  d_img: name,
  beast: { type: 'string', maxLength: 20_000 } as const,
  a_level: positive,
  a_attack: positive,
  a_life: positive,
  d_level: positive,
  d_attack: positive,
  d_life: positive,
}
/**
 * These may be null or left out. A field belongs here or in "needed" to be kept at all: readBattle
 * drops the others, and the keys of "needed" are also the list of required ones.
 */
const possible = {
  a_beast_wins: { ...count, nullable: true } as const,
  practice: { enum: ['even', 'normal', null] },
  expiration: textOrNull,
  clan_war: textOrNull,
  challenge: textOrNull,
  challenge_name: textOrNull,
  tournament_key: textOrNull,
  tournament: textOrNull,
  tournament_timestamp: numberOrNull,
  tournament_round: numberOrNull,
}
const battle = claimed<SentBattle & { id_token?: string }>({
  type: 'object',
  properties: { ...needed, ...possible },
  required: Object.keys(needed),
})

/** What the game says of a battle; it sends more, the token among it. */
const readBattle = (sent: SentBattle): SentBattle => ({
  ...(Object.fromEntries(Object.entries(sent).filter(([field]) => field in needed || field in possible)) as SentBattle),
  beast: JSON.stringify(readBeast(sent.beast) ?? {}),
})

/**
 * Opens a battle as an ordinary one, as part of a clan war or as a match of a tournament. The last
 * two are first confirmed against what the server knows, in the same transaction as the opening.
 */
export const submitStartAttack = request(
  'submit-start-attack',
  {
    who: 'player',
    body: { language: course, evenArena: optional(anything), isClass: optional(anything), battle },
    limit: adds(120, 100),
    tokenIn: 'battle',
    more: ['usernames', 'isPractice', 'clan_war', 'tournament_key'],
  },
  async ({ body: { language, evenArena, isClass, battle }, player, sender, store, settings, now }) =>
    store.tx(async inner => {
      // Comes before the demands below, so that two attacks sent at once by one player are judged
      // one after the other.
      await lockPlayer(inner, player.key)
      const { clan_war: clanWar, tournament_key: tournamentKey, d_username: defender } = battle
      // A battle can count for a war or for a tournament, not for both.
      if (clanWar && tournamentKey) refuse(400)
      const attack = clanWar && { language, clanWar, attacker: player.key, defender }
      // In a war the expiration comes from the pairing and replaces the one the game sent;
      // otherwise the sent one goes on to openAttack.
      const expiration = attack ? String(await demandPairing({ store: inner, settings }, attack, now)) : battle.expiration
      const match = tournamentKey && { language, key: tournamentKey, attacker: player.key, defender }
      const ofMatch = match ? await demandMatch({ store: inner, settings }, match, now) : undefined
      const kind = { language, isEven: Boolean(evenArena), isClass: Boolean(isClass), isKnown: isKnown(sender) }
      // The order of the spread matters: expiration and the fields of the match come last and win
      // over what was sent. Without a match ofMatch is undefined, and spreading it adds nothing.
      await openAttack(inner, player, { ...kind, battle: readBattle({ ...battle, expiration, ...ofMatch }), now })
      return true
    }),
)

const items = { type: 'array', items: { type: 'object' } } as const
/**
 * Only the kind and the number for the attacking side are required; the arrays may be absent, as
 * may the attack.
 */
const answer = {
  type: 'object',
  properties: {
    which: { enum: ['questions', 'grammar', 'sentences', 'matching'] },
    attacker: number,
    attack: number,
    finalArray: items,
    answerArray: items,
    shuffledArrayFinal: items,
  },
  required: ['which', 'attacker'],
} as const
/** No battle asks more. */
const MOST_QUESTIONS = 21

/** The attacker has answered. The defender has his time from now on, and a simulated one answers in a while. */
export const submitAttack = request(
  'submit-attack',
  {
    who: 'player',
    body: {
      battleId: name,
      arenaQuestions: claimed<readonly AnswerRecord[]>({ type: 'array', items: answer, minItems: 1, maxItems: MOST_QUESTIONS }),
      a_message: optional(text),
    },
    limit: adds(120, 300),
    more: ['usernames', 'timestamp', 'evenArena', 'isClass', 'isPractice', 'clan_war', 'tournament_key'],
  },
  async ({ body: { battleId, arenaQuestions, a_message = '' }, player, store, now }) =>
    store.tx(async inner => {
      // From here on the battle belongs to this transaction, and the two tests below see its
      // present status.
      const battle = await ownBattle(inner, battleId, 'attacker', player)
      // The match was decided while this attack was fought.
      if (battle.status === 'rejected' && !battle.questions) refuse(409)
      // The attack was already handed in, so the first answers stand and later ones are ignored.
      // The rejected battle without questions had to be caught above, or it would get true here as
      // well.
      if (battle.status !== 'pending') return true
      const deadline = deadlineOf(battle.record, now)
      const isSimulated = findSimulated(battle.defender, battle.language)
      // Where the phases of a war or a tournament are short, so is the wait.
      const haste = battle.record.clan_war || battle.record.tournament_key ? Math.min(1, (deadline - now) / DAY) : 1
      // "due" is when the battle next needs the server. With a quarter of a day left in a war,
      // haste is 0.25, so a wait of 40 minutes becomes 10. The cap keeps a simulated defence at
      // least one tick before the deadline; for a real defender the two are the same.
      const due = isSimulated ? Math.min(deadline - 1, Math.round(now + haste * waitingTime(battleId))) : deadline
      const step = { status: 'attacked', deadline, due, questions: readAnswers(arenaQuestions, battle) } as const
      // The battle keeps time in the clock's own unit for deadline and due, but the record's
      // timestamp is in seconds.
      await moveOn(inner, battle, { ...step, record: { a_message: readMessage(a_message), timestamp: secondsOf(now) } }, now)
      return true
    }),
)

// ---------------------------------------------------------------- defence

/** Whoever began in time may finish. */
const TIME_TO_FINISH = HOUR

/**
 * Marks the start of the defence and notes the defender's strength at that moment. From then on
 * the deadline no longer decides whether he may hand in his result; only the status does.
 */
export const submitStartDefense = request(
  'submit-start-defense',
  {
    who: 'player',
    body: {
      battleId: name,
      d_level: positive,
      d_attack: positive,
      d_life: positive,
      d_img: name,
      d_beast_wins: optional({ ...count, nullable: true }),
    },
    limit: changes(),
    more: ['timestamp', 'evenArena', 'isClass', 'isPractice'],
  },
  async ({ body: { battleId, d_level, d_attack, d_life, d_img, d_beast_wins }, player, store, now }) =>
    store.tx(async inner => {
      // Needs nothing from the store, so it comes before the battle is loaded.
      if (!isPossible({ level: d_level, attack: d_attack, life: d_life })) refuse(400)
      const battle = await ownBattle(inner, battleId, 'defender', player)
      // A second start keeps the first values and the first due time, so starting again gains no
      // time.
      if (battle.status === 'defensePending') return true
      // The deadline itself is already too late: the battle must still have time left.
      if (battle.status !== 'attacked' || battle.deadline <= now) refuse(409)
      // A war and the round of a tournament are decided when their time is up.
      const due = battle.deadline + (battle.record.clan_war || battle.record.tournament_key ? 0 : TIME_TO_FINISH)
      // Only due moves, while the deadline stays. With a deadline at 18:00, a defence begun at
      // 17:59 is due at 19:00, but at 18:00 in a war or tournament.
      await moveOn(inner, battle, { status: 'defensePending', due, record: { d_level, d_attack, d_life, d_img, d_beast_wins } }, now)
      return true
    }),
)

/** The defence is over: whoever has more life left has won, and the defender if both have the same. */
export const submitDefense = request(
  'submit-defense',
  {
    who: 'player',
    body: {
      battleId: name,
      d_percent: percent,
      a_percent: percent,
      d_won: count,
      a_won: count,
      d_message: optional(text),
      results: { type: 'string', maxLength: 50_000 },
    },
    limit: adds(120, 200),
    more: [
      'winner',
      'winnerRating',
      'winnerMmr',
      'winnerBeast',
      'loser',
      'loserRating',
      'loserMmr',
      'loserBeast',
      'timestamp',
      'a_username',
      'd_username',
      'evenArena',
      'isClass',
      'clan_war',
      'isPractice',
      'challenge',
      'challenge_name',
      'class_name',
      'previousType',
      'tournament_key',
      'tournament',
      'tournament_timestamp',
      'tournament_round',
    ],
  },
  async ({ body: { battleId, d_percent, a_percent, d_won, a_won, d_message = '', results }, player, store, now }) =>
    store.tx(async inner => {
      // The results come as JSON text inside the body, so the schema sees only a string. That it
      // holds a list must be tested here, before the battle is loaded.
      const rows = parseJson(results)
      if (!Array.isArray(rows)) return refuse(400)
      const battle = await ownBattle(inner, battleId, 'defender', player)
      // Keeps a repeated request from ending the battle twice, since finish would otherwise run
      // again with new numbers.
      if (battle.status === 'defended') return true
      // A defence must have been started first. A battle that is still "attacked" gets 409, as
      // does a rejected one.
      if (battle.status !== 'defensePending') refuse(409)
      // With 40 against 40 the defender wins, and with 39 against 40 the attacking player does.
      const winner = d_percent >= a_percent ? 'defender' : 'attacker'
      // The message is emptied if it isn't fit for all, and the rows are stored as taughtResults
      // gives them back for the battle's language, not as sent.
      const record = {
        d_percent,
        a_percent,
        d_won,
        a_won,
        d_message: readMessage(d_message),
        results: JSON.stringify(taughtResults(battle.language, rows)),
      }
      // The only step here that goes through finish and not moveOn, because it names a winner.
      await finish(inner, battle, { status: 'defended', winner, record }, now)
      return true
    }),
)

/** The defender declines a challenge. */
export const removeChallenge = request(
  'remove-challenge',
  { who: 'player', body: { id: name }, limit: changes() },
  async ({ body: { id }, player, store, now }) =>
    store.tx(async inner => {
      // Only the challenged player can decline; the challenger gets the 404 of ownBattle.
      const battle = await ownBattle(inner, id, 'defender', player)
      if (battle.status === 'rejected') return true
      // Declining is possible only between the attack and the start of the defence, and only for a
      // challenge. An ordinary battle can't be turned down this way, nor can one whose defence has
      // begun.
      if (battle.status !== 'attacked' || !battle.record.challenge) refuse(409)
      // No winner is set and the record gets no new fields; only the status changes.
      await moveOn(inner, battle, { status: 'rejected' }, now)
      return true
    }),
)
