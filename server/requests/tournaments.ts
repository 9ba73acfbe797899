/*
 * Answers requests about tournaments: the current week, joining, the players of one tournament,
 * and past results. While a week is in its joining cycles, its tournaments are drafted from the
 * entries on each request; later they are read from stored rows and the round in play is merged
 * in. The handlers that read league tournaments call turnTournaments before they query. Custom
 * tournaments take a path of their own by name.
 */
import { roundFields, type TournamentRecord, type TournamentUser } from '../../src/rules/contests/tournamentRecords'
import { refuse } from '../context'
import { lockPlayer } from '../players/players'
import type { Settings } from '../settings'
import { lockName, type Store } from '../store/store'
import { entrantsOf, findCustom, toUser } from '../tournaments/custom'
import { passCustomTime } from '../tournaments/customCompany'
import { cycleIn, type Week, weekAt } from '../tournaments/cycle'
import { draftFields, type Field, findOpen, leagueOf, prizesOf, readEntries, toPastRecord, toRewards, toUsers } from '../tournaments/fields'
import { bringMatchAttacks, matchesOf, roundsOf } from '../tournaments/matches'
import { turnTournaments } from '../tournaments/turning'
import { numberOf } from '../values'
import { anything, course, name } from './fields'
import { changes, reads } from './limits'
import { request } from './request'

type Place = { store: Store; settings: Settings }

/** The players of a running tournament, with what the round has come to. */
async function usersNow(place: Place, field: Field, now: number): Promise<TournamentUser[]> {
  // A field whose rounds have reached roundsOf has no round in play, so its users are returned as
  // they stand.
  const users = toUsers(field)
  if (field.rounds >= roundsOf(field)) return users
  await bringMatchAttacks(place, field, now)
  // The count of rounds done is also the index of the round in play: with 2 done, the results go
  // under roundFields[2].
  const round = roundFields[field.rounds]!
  // side.place is used as an index into users, so users must keep the order that toUsers gave
  // them. Sorting or filtering before this loop would credit results to the wrong players.
  for (const side of (await matchesOf(place, field, now)).flatMap(({ a, b }) => [a, b]))
    Object.assign(users[side.place]!, { [round]: side.won, attacks: side.attacks })
  return users
}

/**
 * Cycles count from 0, so players can join during cycles 0 and 1; from cycle 2 on, the stored
 * fields are used.
 */
const isJoining = (week: Week, now: number) => cycleIn(week, now) < 2

async function weekRecords(place: Place, language: string, week: Week, now: number): Promise<TournamentRecord[]> {
  if (isJoining(week, now)) {
    const entries = await readEntries(place.store, language, week)
    // Drafts come from the entries alone and carry no week, so the week's id is added before
    // toUsers gets them.
    return draftFields(language, week, entries, now).map(draft => ({
      tournament: draft.name,
      league: draft.league,
      timestamp: week.start,
      user_count: draft.users.length,
      rewards: toRewards(prizesOf(draft)),
      users: toUsers({ ...draft, week: week.id }),
    }))
  }
  // Ordering by length first keeps numbered names in counting order: "A 2" comes before "A 10",
  // which a plain text order would reverse.
  const fields = await place.store.query<Field>('select * from tournaments where language = $1 and week = $2 order by length(name), name', [
    language,
    week.id,
  ])
  const records: TournamentRecord[] = []
  for (const field of fields) {
    // Users are brought up to the current round before the record is built, and user_count is
    // taken from that same list.
    const users = await usersNow(place, field, now)
    const { name: tournament, league } = field
    const rewards = toRewards(prizesOf(field))
    records.push({ tournament, league, timestamp: week.start, user_count: users.length, rewards, users })
  }
  return records
}

/** The week's tournaments, and the one that the player is in or may join. */
export const getTournamentsData = request(
  'get-tournaments-data',
  { who: 'player', body: { language: course }, limit: reads },
  async ({ body: { language }, player, store, settings, now }) => {
    const place = { store, settings }
    await turnTournaments(place, language, now)
    const week = weekAt(now, settings)
    const cycle = cycleIn(week, now)
    const tournaments = await weekRecords(place, language, week, now)
    const league = await leagueOf(store, player.key, language)
    // The player's own tournament is found by username among the records just built, so it works
    // for drafts and stored fields alike.
    const own = tournaments.find(({ users }) => users?.some(({ username }) => username === player.username))
    // While joining lasts, a player without a tournament is offered the last draft of their
    // league. After that only their own can be current, and the field stays undefined without one.
    const open = isJoining(week, now) ? tournaments.findLast(record => record.league === league) : undefined
    // next_run is the end of the current cycle: in cycle 0 it is start plus one length, in cycle 3
    // start plus four.
    return {
      currentTournament: (own ?? open)?.tournament,
      cycleObj: {
        cycle,
        next_run: week.start + (cycle + 1) * week.length,
        start_date: week.start,
        tourny_league: league,
        length: week.length,
      },
      tournaments,
    }
  },
)

/** Places the player in the league's open tournament. Who is in one already hears its name again. */
export const addUserToTournament = request(
  'add-user-to-tournament',
  { who: 'player', body: { language: course, beast: name, league: name, tournamentTimestamp: anything }, limit: changes() },
  async ({ body: { language, beast, league, tournamentTimestamp }, player, store, settings, now }) => {
    const week = weekAt(now, settings)
    // The timestamp has to be the start of the current week, so a request built from another
    // week's list gets 404 instead of landing in this one.
    if (!isJoining(week, now) || numberOf(tournamentTimestamp) !== week.start) refuse(404)
    return store.tx(async inner => {
      // The player's lock is taken before the league is read, and the league's lock after it,
      // because that lock's name contains the league. Other code that takes both should keep this
      // order.
      await lockPlayer(inner, player.key)
      const own = await leagueOf(inner, player.key, language)
      if (own !== league) refuse(404)
      // Of many who come at once nobody is one too many.
      await lockName(inner, `tournaments ${language} ${own}`)
      // The open tournament is chosen under the league's lock, since the choice has to hold until
      // the entry is inserted.
      const open = await findOpen(inner, language, week, own)
      // On conflict the update sets beast to its present value. It changes nothing, but makes
      // "returning" give the existing row, where "do nothing" would give none and leave entry
      // undefined. A second request therefore keeps the first beast and tournament.
      const [entry] = await inner.query<{ tournament: string }>(
        `insert into tournament_entries values ($1, $2, $3, $4, $5, $6)
         on conflict (language, week, player) do update set beast = tournament_entries.beast returning tournament`,
        [language, week.id, player.key, open, beast, now],
      )
      return entry!.tournament
    })
  },
)

async function customUsers(store: Store, language: string, name: string, now: number): Promise<TournamentUser[]> {
  const found = await findCustom(store, language, name)
  if (!found) return []
  await passCustomTime(store, found.id, now)
  // The tournament is read again because passing the time may have changed it. If it can no longer
  // be found, the first copy is used.
  const custom = (await findCustom(store, language, name)) ?? found
  return (await entrantsOf(store, custom)).map(toUser(custom))
}

/** The players of one tournament in the order of its bracket. */
export const getTournamentUsers = request(
  'get-tournament-users',
  {
    who: 'player',
    body: { language: course, tournamentTimestamp: anything, tournament: name, league: name },
    limit: reads,
    more: ['cycle'],
  },
  async ({ body: { language, tournamentTimestamp, tournament, league }, store, settings, now }) => {
    // For this league the name alone decides; the timestamp is ignored.
    if (league === 'Custom') return customUsers(store, language, tournament, now)
    const place = { store, settings }
    await turnTournaments(place, language, now)
    // A start that gives NaN is turned into 0 before it reaches the query.
    const [field] = await store.query<Field>('select * from tournaments where language = $1 and name = $2 and start = $3', [
      language,
      tournament,
      numberOf(tournamentTimestamp) || 0,
    ])
    if (field) return usersNow(place, field, now)
    // Without a stored row the tournament may still be a draft of the current week, so the week's
    // records are searched by name and start. No match gives an empty list.
    const running = await weekRecords(place, language, weekAt(now, settings), now)
    return running.find(record => record.tournament === tournament && record.timestamp === numberOf(tournamentTimestamp))?.users ?? []
  },
)

const LISTED = 150

/** Those that are over, the last ones first. */
export const getAllTournaments = request(
  'get-all-tournaments',
  { who: 'player', body: { language: course }, limit: reads },
  async ({ body: { language }, store, settings, now }) => {
    await turnTournaments({ store, settings }, language, now)
    // Only rows with results are listed. The limit is a constant of this code, so it can stand in
    // the query text, while the language goes in as a parameter.
    const fields = await store.query<Field>(
      `select * from tournaments where language = $1 and results <> '{}' order by start desc, name limit ${LISTED}`,
      [language],
    )
    return fields.map(toPastRecord)
  },
)
