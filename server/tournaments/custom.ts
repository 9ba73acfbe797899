import { DAY } from '../../src/rules/clock'
import { buildBracket, winsNeeded } from '../../src/rules/contests/brackets'
import { roundFields, type TournamentRecord, type TournamentUser } from '../../src/rules/contests/tournamentRecords'
import { isSamePlayer } from '../../src/rules/social/userNames'
import { keyOf } from '../players/players'
import type { Store } from '../store/store'

/** A tournament that a player has made. */
export type Custom = {
  id: number
  language: string
  key: string
  name: string
  admin: string
  adminName: string
  password: string | null
  stage: 'signup' | 'active' | 'finished'
  best_of: number
  type: string
  grade: number
  questions: number
  show_flags: boolean
  created: number
  players: number
}
export type Entrant = {
  id: number
  player: string
  /** Gone when the player has left the game. */
  real_player: string | null
  username: string
  beast: string
  flag: string
  nickname: string | null
  position: number
  wins: number[]
  raced: number
}

const read = `select tournament.*, admin.username as "adminName",
    (select count(*)::int from custom_players where tournament = tournament.id) as players
  from custom_tournaments tournament join players admin on admin.key = tournament.admin`

export async function findCustom(store: Store, language: string, name: string): Promise<Custom | undefined> {
  const [found] = await store.query<Custom>(`${read} where tournament.language = $1 and tournament.key = $2`, [language, keyOf(name)])
  return found
}

/** Inside a transaction: whatever else happens in the tournament waits. */
export async function lockCustom(store: Store, id: number): Promise<Custom | undefined> {
  await store.query('select id from custom_tournaments where id = $1 for update', [id])
  const [found] = await store.query<Custom>(`${read} where tournament.id = $1`, [id])
  return found
}

const LISTED = 40
/** One that hasn't begun by then never will. */
export const LONGEST_WAIT = 7 * DAY
export const waitsInVain = ({ stage, created }: Pick<Custom, 'stage' | 'created'>, now: number): boolean =>
  stage === 'signup' && created <= now - LONGEST_WAIT

/**
 * One of each founder, so that nobody fills the list: what the player is in comes first, then what can be joined. A password counts as an
 * invitation only from somebody who has played before.
 */
export const listCustom = (store: Store, language: string, now: number, player = ''): Promise<Custom[]> =>
  store.query<Custom>(
    `select listed.* from (
       select made.*, row_number() over (partition by admin order by (stage = 'finished'), made.created desc) as turn,
         stage <> 'finished' and (admin = $2 or exists (select 1 from custom_players where tournament = made.id and real_player = $2)) as own,
         stage = 'signup' and (made.password is null or accounts.days > 1) as open
       from (${read} where tournament.language = $1 and (stage <> 'signup' or tournament.created > $3)) made
       join players founder on founder.key = made.admin join accounts on accounts.id = founder.account_id
     ) listed
     where turn = 1 or own order by own desc, open desc, (stage = 'finished'), created desc limit ${LISTED}`,
    [language, player, now - LONGEST_WAIT],
  )

/** In the order of the bracket. Who has left the game, or can't play any more, leaves an empty place in a running one. */
export async function entrantsOf(store: Store, { id, stage }: Pick<Custom, 'id' | 'stage'>): Promise<Entrant[]> {
  const found = await store.query<Entrant & { banned: boolean | null }>(
    `select custom_players.*, banned from custom_players left join players on key = real_player
     where tournament = $1 order by position, custom_players.id`,
    [id],
  )
  if (stage === 'signup') return found.filter(({ banned }) => !banned)
  const rows = found.map((row): Entrant => (row.banned ? { ...row, ...nobody } : row))
  if (rows.length === 0) return rows
  const size = [8, 16, 32, 64].find(size => size > rows.at(-1)!.position) ?? 64
  return Array.from({ length: size }, (_, position) => rows.find(row => row.position === position) ?? missing(position))
}
const nobody = { username: '', beast: '', flag: '', nickname: null }
const missing = (position: number): Entrant => ({
  id: -1 - position,
  player: '',
  real_player: null,
  ...nobody,
  position,
  wins: [0, 0, 0, 0, 0, 0],
  raced: 0,
})

/**
 * Whoever leaves the game leaves his place and what he has won there, so that nobody comes back whom he has beaten. Only where nothing has
 * been raced yet he makes room.
 */
export async function leaveCustom(store: Store, player: string): Promise<void> {
  await handOver(store, player)
  await store.query(
    `delete from custom_players using custom_tournaments made where made.id = tournament and stage = 'signup' and real_player = $1`,
    [player],
  )
  await store.query(
    `update custom_players set player = 'left ' || id, real_player = null, username = '', beast = '', flag = '', nickname = null
     where real_player = $1`,
    [player],
  )
}

/** The eldest of the others runs what the player has made. Where there is nobody else it stays his, and goes with him. */
export const handOver = (store: Store, player: string): Promise<unknown> =>
  store.query(
    `update custom_tournaments made set admin = coalesce((select key from custom_players join players on key = real_player
       where tournament = made.id and key <> $1 and not banned order by custom_players.id limit 1), admin)
     where admin = $1`,
    [player],
  )

export const toUser =
  ({ name }: Pick<Custom, 'name'>) =>
  ({ id, username, beast, flag, nickname, position, wins }: Entrant): TournamentUser => ({
    id,
    username,
    beast,
    flag,
    position,
    tournament: name,
    league: 'Custom',
    ...(nickname && { nickname }),
    ...Object.fromEntries(roundFields.map((field, round) => [field, wins[round] ?? 0])),
  })

/** What everybody may know: of the password only that there is one. */
export const toCustomRecord = (custom: Custom, users?: readonly Entrant[]): TournamentRecord => ({
  id: custom.id,
  tournament: custom.name,
  league: 'Custom',
  timestamp: custom.created,
  user_count: custom.players,
  best_of: custom.best_of,
  stage: custom.stage,
  admin: custom.adminName,
  private_password: custom.password ? 'yes' : '',
  show_flags: custom.show_flags,
  type: custom.type,
  grade: custom.grade,
  question_total: custom.questions,
  ...(users && { users: users.map(toUser(custom)) }),
})

// ---------------------------------------------------------------- matches

type CustomMatch = { name: string; round: number; a?: Entrant; b?: Entrant; isDecided: boolean }

/** All matches that are there so far. */
export function customMatches(custom: Custom, entrants: readonly Entrant[]): CustomMatch[] {
  const needed = winsNeeded(custom)
  const bracket = buildBracket(entrants.map(toUser(custom)), needed)
  const find = (id?: string | number) => entrants.find(entrant => entrant.id === id)
  return roundFields.flatMap((_, place) =>
    (bracket[`round${place + 1}` as 'round1'] ?? []).map(match => ({
      name: match.match_vs_id,
      round: place + 1,
      a: find(match.username_key_a),
      b: find(match.username_key_b),
      isDecided: Math.max(match.wins_a, match.wins_b) >= needed,
    })),
  )
}

/** A match that can be raced: both sides are there, and nobody has won it. */
export async function findMatch(store: Store, language: string, tournament: string, name: string) {
  const custom = await findCustom(store, language, tournament)
  if (custom?.stage !== 'active') return undefined
  const match = customMatches(custom, await entrantsOf(store, custom)).find(match => isSamePlayer(match.name, name))
  return match?.a?.username && match.b?.username && !match.isDecided ? { custom, match, a: match.a, b: match.b } : undefined
}

/**
 * Gives a side one win more, or one less. Never have both sides of a match the wins that decide it, and whoever falls back has won nothing
 * in the later rounds. Says whether it could be done.
 */
export async function changeWins(store: Store, custom: Custom, id: number, round: number, change: 1 | -1, now: number): Promise<boolean> {
  const entrants = await entrantsOf(store, custom)
  const match = customMatches(custom, entrants).find(match => match.round === round && [match.a?.id, match.b?.id].includes(id))
  const own = entrants.find(entrant => entrant.id === id)
  if (!match || !own) return false
  const wins = (own.wins[round - 1] ?? 0) + change
  if (wins < 0 || (change > 0 && match.isDecided)) return false
  const later = change < 0 ? own.wins.map((won, place) => (place >= round ? 0 : won)) : own.wins
  await store.query('update custom_players set wins = $2, raced = $3 where id = $1', [
    id,
    later.map((won, place) => (place === round - 1 ? wins : won)),
    now,
  ])
  const other = [match.a, match.b].find(side => side && side.id !== id)
  if (other) await store.query('update custom_players set raced = $2 where id = $1', [other.id, now])
  await settleStage(store, custom, now)
  return true
}

/** The winner of the last match ends it. */
async function settleStage(store: Store, custom: Custom, now: number): Promise<void> {
  const matches = customMatches(custom, await entrantsOf(store, custom))
  const stage = matches.at(-1)?.isDecided ? 'finished' : 'active'
  if (stage !== custom.stage)
    await store.query('update custom_tournaments set stage = $2, ended = $3 where id = $1', [custom.id, stage, now])
}

/** A race between the two of a match is over. */
export async function countRace(
  store: Store,
  language: string,
  tournament: string,
  match: string,
  winner: string,
  now: number,
): Promise<void> {
  await store.tx(async inner => {
    const known = await findCustom(inner, language, tournament)
    if (known) await lockCustom(inner, known.id)
    const found = await findMatch(inner, language, tournament, match)
    const side = found && [found.a, found.b].find(({ player }) => player === winner)
    if (found && side) await changeWins(inner, found.custom, side.id, found.match.round, 1, now)
  })
}
