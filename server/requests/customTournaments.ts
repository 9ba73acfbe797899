/*
 * Runs the tournaments that players set up themselves, from creation through joining and ordering
 * to the counting of wins. A tournament is in 'signup' until its maker starts it, then 'active',
 * and which requests are accepted depends on that stage. Writes happen in a transaction that locks
 * the player or the tournament first and checks the stage afterwards, so that two requests can't
 * both act on an old state. What only the maker may do goes through ownCustom.
 */
import { shuffle } from '../../src/rules/chance'
import { DAY } from '../../src/rules/clock'
import { filledSize } from '../../src/rules/contests/brackets'
import { raceGrades, raceTypes } from '../../src/rules/contests/races'
import { roundFields } from '../../src/rules/contests/tournamentRecords'
import { refuse } from '../context'
import { hashPassword, isPassword } from '../identity/passwords'
import { demandLimit } from '../limits'
import { demandGroupName, isFitForAll } from '../players/names'
import { keyOf, lockPlayer, type Player } from '../players/players'
import { keepAWhile } from '../store/cache'
import type { Store } from '../store/store'
import {
  type Custom,
  changeWins,
  entrantsOf,
  findCustom,
  LONGEST_WAIT,
  listCustom,
  lockCustom,
  toCustomRecord,
  waitsInVain,
} from '../tournaments/custom'
import { enterCustom, makeRoom, passCustomTime } from '../tournaments/customCompany'
import { anything, claimed, course, flag, name, number, optional } from './fields'
import { adds, changes, reads } from './limits'
import { request } from './request'

const LARGEST = 64
/**
 * The const assertion keeps 'string' as a literal type, from which the type of the body's field is
 * worked out.
 */
const text = (maxLength: number) => ({ type: 'string', maxLength }) as const

export const getCustomTournaments = request(
  'get-custom-tournaments',
  { who: 'player', body: { language: course }, limit: reads },
  async ({ body: { language }, player, store, now }) => {
    // The key names the course and not the player, so this step is common to everyone who asks
    // about the course. The player's own list is read after it, with the stages already brought up
    // to date.
    await keepAWhile(store, `custom tournaments ${language}`, now, async () => {
      for (const { id, stage } of await listCustom(store, language, now)) if (stage !== 'finished') await passCustomTime(store, id, now)
    })
    return (await listCustom(store, language, now, player.key)).map(custom => toCustomRecord(custom))
  },
)

/** False when the name is taken. 409: the player's last one is still being raced. One that hasn't begun makes room. */
export const createCustomTournament = request(
  'create-custom-tournament',
  {
    who: 'player',
    body: {
      language: course,
      tournamentName: { type: 'string', minLength: 1, maxLength: 40 },
      bestOfNumber: { enum: [1, 3, 5, 7] },

      selectedType: { enum: raceTypes.map(({ id }) => id) },
      selectedGrade: { enum: raceGrades.map(({ id }) => id).filter(id => id !== 'all') },
      showFlags: flag,
      password: text(100),
      matchQuestions: { type: 'integer', minimum: 5, maximum: 100, multipleOf: 5 },
    },
    limit: adds(20, 5, { within: DAY }),
    more: ['tournamentSize'],
  },
  async ({ body, player, store, now, origin }) => {
    const { language, tournamentName, password } = body
    const title = demandGroupName(tournamentName)
    // Hashed before the transaction opens, so no lock is held during the work. Null means that
    // joining asks for no password.
    const secret = password ? await hashPassword({ origin, name: player.key }, password) : null
    return store.tx(async inner => {
      await lockPlayer(inner, player.key)
      // Clears signups of this course that have waited too long, whoever made them, along with the
      // player's own. This comes before the insert because their names would otherwise still be
      // taken.
      await inner.query("delete from custom_tournaments where language = $1 and stage = 'signup' and (created <= $3 or admin = $2)", [
        language,
        player.key,
        now - LONGEST_WAIT,
      ])
      // An active tournament blocks a new one only until it is LONGEST_WAIT old.
      const open = await inner.query(
        "select id from custom_tournaments where language = $1 and admin = $2 and stage = 'active' and created > $3",
        [language, player.key, now - LONGEST_WAIT],
      )
      if (open.length > 0) refuse(409)
      const created = await inner.query(
        `insert into custom_tournaments (language, key, name, admin, password, best_of, type, grade, questions, show_flags, created)
         values ($1, $2, $3, $4, $5, $6, $7, $8, $9, $10, $11) on conflict do nothing returning id`,
        [
          language,
          keyOf(title),
          title,
          player.key,
          secret,
          body.bestOfNumber,
          body.selectedType,
          body.selectedGrade,
          body.matchQuestions,
          body.showFlags,
          now,
        ],
      )
      // A name conflict inserts nothing and returns no row, which makes the answer false. A new
      // tournament has no entrants yet, hence the empty list.
      return created.length > 0 && toCustomRecord((await findCustom(inner, language, title))!, [])
    })
  },
)

/** The password is compared here and nowhere else: 403 says that it is wrong. */
export const joinCustomTournament = request(
  'join-custom-tournament',
  {
    who: 'player',
    body: { language: course, tournamentName: name, flag: optional({ ...text(20), nullable: true }), beast: name, password: text(100) },
    limit: changes(),
    more: ['tournamentTimestamp'],
  },
  async ({ body: { language, tournamentName, flag, beast, password }, player, store, now, origin }) => {
    const found = (await findCustom(store, language, tournamentName)) ?? refuse(404)
    // Whoever is in already gets the same answer again, without a password and without using up an
    // attempt.
    if ((await entrantsOf(store, found)).some(entrant => entrant.player === player.key)) return true
    if (found.password) {
      // Attempts are counted per player, and before the comparison, so that wrong guesses count as
      // well.
      await demandLimit(store, 'tournament passwords', player.key, now)
      if (!(await isPassword({ origin, name: player.key }, password, found.password))) refuse(403)
    }
    // Time may have moved the tournament on since it was last looked at. It is read again under
    // the lock below, because the copy in found can be out of date by then.
    await passCustomTime(store, found.id, now)
    return store.tx(async inner => {
      await lockPlayer(inner, player.key)
      const custom = (await lockCustom(inner, found.id)) ?? refuse(404)
      if (custom.stage !== 'signup' || waitsInVain(custom, now)) refuse(409)
      const real = (await entrantsOf(inner, custom)).filter(({ real_player }) => real_player)
      // Only real players count towards the limit: with 63 of them one more gets in, with 64
      // nobody does, however many other entrants there are.
      if (real.length >= LARGEST) refuse(409)
      await enterCustom(inner, custom, { key: player.key, username: player.username, beast, flag: flag ?? '', isReal: true }, now)
      await makeRoom(inner, custom)
      return true
    })
  },
)

// ---------------------------------------------------------------- what only its maker can do

/** Locks the tournament for whoever has made it. The names in the body say nothing about rights. */
async function ownCustom(store: Store, id: number, player: Player): Promise<Custom> {
  // Every caller passes its transaction, so the stage read here can be relied on for the writes
  // that follow. A missing tournament gives 404, somebody else's 403.
  const custom = (await lockCustom(store, id)) ?? refuse(404)
  return custom.admin === player.key ? custom : refuse(403)
}

const id = { type: 'integer' } as const
const rows = {
  type: 'array',
  maxItems: LARGEST,
  items: { type: 'object', properties: { id, position: id }, required: ['id', 'position'] },
} as const

/** Cuts the field to a size that a bracket has: whoever stands behind it in the list doesn't play. */
export const startCustomTournament = request(
  'start-custom-tournament',
  {
    who: 'player',
    body: {
      language: course,
      tournamentObj: claimed<{ tournament: string; random_order?: boolean }>({
        type: 'object',
        properties: { tournament: name },
        required: ['tournament'],
      }),
    },
    limit: changes(1200, 200),
  },
  async ({ body: { language, tournamentObj }, player, store, now }) =>
    store.tx(async inner => {
      const found = (await findCustom(inner, language, tournamentObj.tournament)) ?? refuse(404)
      const custom = await ownCustom(inner, found.id, player)
      // A repeated start gets the tournament as it stands. Going on would cut and shuffle a field
      // that is already racing.
      if (custom.stage !== 'signup') return toCustomRecord(custom, await entrantsOf(inner, custom))
      const entrants = await entrantsOf(inner, custom)
      const size = filledSize(entrants.length)
      if (size === 0) refuse(422)
      const first = entrants.slice(0, size)
      // Shuffled after the cut: chance decides who meets whom, but not who plays.
      const playing = tournamentObj.random_order ? shuffle(first) : first
      await inner.query('delete from custom_players where tournament = $1 and id <> all($2)', [custom.id, playing.map(({ id }) => id)])
      // Ordinality counts from 1 and positions from 0, so the first of the list gets position 0.
      // Everybody's raced time starts at the same moment.
      await inner.query(
        `update custom_players set position = place - 1, raced = $2 from unnest($1::bigint[]) with ordinality as placed (id, place)
         where custom_players.id = placed.id`,
        [playing.map(({ id }) => id), now],
      )
      await inner.query("update custom_tournaments set stage = 'active' where id = $1", [custom.id])
      // Read again because custom still says 'signup'.
      const started = (await lockCustom(inner, custom.id))!
      return toCustomRecord(started, await entrantsOf(inner, started))
    }),
)

/**
 * Finds the tournament by one of its entrants, for requests that name no tournament. It says
 * nothing about rights, so the result has to go through ownCustom before anything is changed.
 */
const tournamentOf = async (store: Store, entrant: number): Promise<number> => {
  const [row] = await store.query<{ tournament: number }>('select tournament from custom_players where id = $1', [entrant])
  return row?.tournament ?? refuse(404)
}

export const changeTournamentPositions = request(
  'change-tournament-positions',
  { who: 'player', body: { language: course, arrayOfUsers: { ...rows, minItems: 1 } }, limit: changes(1200, 200) },
  async ({ body: { arrayOfUsers }, player, store }) =>
    store.tx(async inner => {
      // The first entrant decides which tournament is meant. Ids from another one have no effect,
      // since the update touches rows of this tournament alone.
      const custom = await ownCustom(inner, await tournamentOf(inner, arrayOfUsers[0]!.id), player)
      if (custom.stage !== 'signup') refuse(409)
      // Only the order of the sent positions matters, so gaps do no harm: ids 9 and 4 at positions
      // 3 and 8 are stored at 0 and 1. Someone missing from the list at position 2 moves to 1001.
      const ordered = [...arrayOfUsers].sort((one, other) => one.position - other.position).map(({ id }) => id)
      // Whoever has joined in the meantime stands behind the others.
      await inner.query(
        `update custom_players set position = coalesce(array_position($2::bigint[], id), 1000 + position) - 1 where tournament = $1`,
        [custom.id, ordered],
      )
      return true
    }),
)

export const setTournamentNickname = request(
  'set-tournament-nickname',
  { who: 'player', body: { language: course, nickname: { type: 'string', minLength: 1, maxLength: 15 }, id }, limit: changes() },
  async ({ body: { nickname, id }, player, store }) =>
    store.tx(async inner => {
      if (!isFitForAll(nickname)) refuse(422)
      await ownCustom(inner, await tournamentOf(inner, id), player)
      await inner.query('update custom_players set nickname = $2 where id = $1', [id, nickname])
      return true
    }),
)

/** Answers with the field that holds the wins of the round. */
export const setTournamentMatchWinner = request(
  'set-tournament-match-winner',
  {
    who: 'player',
    body: {
      language: course,
      id,
      tournament_round: { type: 'integer', minimum: 1, maximum: 6 },
      currentWins: number,
      removeWin: flag,
      tournamentTimestamp: optional(anything),
    },
    limit: changes(),
    more: ['adminUsername', 'tournamentName'],
  },
  async ({ body: { id, tournament_round: round, currentWins, removeWin }, player, store, now }) =>
    store.tx(async inner => {
      const custom = await ownCustom(inner, await tournamentOf(inner, id), player)
      // Rounds count from 1 and the list of wins from 0. A round without an entry has no wins yet.
      const wins = (await entrantsOf(inner, custom)).find(entrant => entrant.id === id)?.wins[round - 1] ?? 0
      // The game sends the wins it saw before the change. With currentWins 2 and a win to add, a
      // stored 3 means that it was counted already, a stored 2 is raised, and anything else is a
      // conflict.
      const change = removeWin ? -1 : 1
      // The answer to the first request was lost.
      if (wins === currentWins + change) return roundFields[round - 1]
      if (wins !== currentWins || custom.stage === 'signup') refuse(409)
      return (await changeWins(inner, custom, id, round, change, now)) ? roundFields[round - 1] : refuse(409)
    }),
)
