import type { BracketResults } from '../../src/rules/contests/tournamentRecords'
import { endDueBattles } from '../arena/dueBattles'
import { WINS } from '../contests/duels'
import { keyOf } from '../players/players'
import type { Settings } from '../settings'
import { type Receiver, sendReward } from '../social/rewardLetters'
import { type Store, toJson } from '../store/store'
import { turnOnce } from '../store/turns'
import { beginOf, cycleIn, roundIn, week, weekAt } from './cycle'
import { drawFields, type Field, type Fighter, leagues, resultsOf } from './fields'
import { attacksIn, bringMatchAttacks, decide, matchesOf, roundsOf } from './matches'

type Place = { store: Store; settings: Settings }

/** So many weeks are made up for, when nobody has looked: then simulated players were among themselves. */
const PAST = 6

/** Catches up with the league tournaments: draws the fields when the attacks begin, and decides the rounds that are over. */
export function turnTournaments(place: Place, language: string, now: number): Promise<void> {
  const current = weekAt(now, place.settings)
  return turnOnce(place.store, `tournaments ${language}`, `${current.id} ${cycleIn(current, now)}`, () => catchUp(place, language, now))
}

/** Whether players take part in a tournament that isn't decided yet. */
export async function isAwaited(store: Store, language: string): Promise<boolean> {
  const ofWeek = 'select 1 from tournaments where tournaments.language = entry.language and tournaments.week = entry.week'
  const found = await store.query(
    `select 1 from tournament_entries entry where language = $1 and (not exists (${ofWeek}) or exists (${ofWeek} and results is null)) limit 1`,
    [language],
  )
  return found.length > 0
}

async function catchUp(place: Place, language: string, now: number): Promise<void> {
  const { store, settings } = place
  const current = weekAt(now, settings)
  for (const id of await weeksToDraw(store, language, current.id)) {
    const missing = week(id, settings)
    if (now >= beginOf(missing)) await store.tx(inner => drawFields(inner, language, missing))
  }
  const open = await store.query<Field>('select * from tournaments where language = $1 and results is null order by week, name', [language])
  for (const field of open) await playOn(place, field, now)
}

/** Since the last one that was drawn: whatever players have joined, however long ago, and the last weeks in any case. */
async function weeksToDraw(store: Store, language: string, current: number): Promise<number[]> {
  const [drawn] = await store.query<{ last: number | null }>('select max(week) as last from tournaments where language = $1', [language])
  const last = drawn?.last ?? 0
  const joined = await store.query<{ week: number }>('select distinct week from tournament_entries where language = $1 and week > $2', [
    ...[language, last],
  ])
  const recent = Array.from({ length: PAST + 1 }, (_, back) => current - back).filter(id => id > last)
  return [...new Set([...joined.map(({ week }) => week), ...recent])].sort((one, other) => one - other)
}

async function playOn(place: Place, field: Field, now: number): Promise<void> {
  const times = week(field.week, place.settings)
  let running = field
  while (running.rounds < roundsOf(running) && now >= roundIn(times, running.rounds + 1).end) running = await endRound(place, running, now)
  // Without players there is nothing to decide.
  if (running.users.length === 0 && now >= times.end) await close(place.store, running, now)
}

/** One side of each match goes on, with two wins. */
async function endRound(place: Place, field: Field, now: number): Promise<Field> {
  const { end } = roundIn(week(field.week, place.settings), field.rounds + 1)
  await bringMatchAttacks(place, field, end)
  // Whoever hasn't defended by now has lost.
  await endDueBattles(place.store, now)
  const matches = await matchesOf(place, field, end)
  const attacks = await attacksIn(place.store, field.language, matches)
  const users: Fighter[] = field.users.map(user => ({ ...user, wins: [...user.wins] }))
  for (const match of matches) {
    const { winner, loser } = decide(match, side => attacks(match.id, side))
    users[winner.place]!.wins[field.rounds] = WINS
    users[loser.place]!.wins[field.rounds] = Math.min(loser.won, WINS - 1)
  }
  const next = { ...field, users, rounds: field.rounds + 1 }
  return place.store.tx(async inner => {
    // Of two requests at once, or two servers, one decides.
    const decided = await inner.query(
      'update tournaments set users = $5, rounds = $6 where language = $1 and week = $2 and name = $3 and rounds = $4 returning name',
      [field.language, field.week, field.name, field.rounds, toJson(users), next.rounds],
    )
    if (decided.length > 0 && next.rounds === roundsOf(next)) await close(inner, next, now)
    return next
  })
}

async function close(store: Store, field: Field, now: number): Promise<void> {
  const results = resultsOf(field)
  const closed = await store.query(
    'update tournaments set results = $4 where language = $1 and week = $2 and name = $3 and results is null returning name',
    [field.language, field.week, field.name, toJson(results ?? {})],
  )
  if (results && closed.length > 0) await reward(store, field, results, now)
}

// ---------------------------------------------------------------- rewards

/** So many move up, by the size of the tournament. */
const advancing = (size: number): number => (size <= 16 ? 1 : size <= 32 ? 2 : 4)

async function reward(store: Store, field: Field, results: BracketResults, now: number): Promise<void> {
  const { first, second, thirdOne, thirdTwo, firstReward, secondReward, thirdReward } = results
  const { language, league, users } = field
  // Who has left the game leaves an empty place: nobody moves up to it.
  const winners = [first, second, thirdOne, thirdTwo].map(keyOf)
  const coins = [firstReward, secondReward, thirdReward, thirdReward]
  const higher = leagues[leagues.indexOf(league) - 1]
  for (const [place, player] of winners.entries()) {
    const [real] = await store.query<{ username: string }>('select username from players where key = $1', [player])
    if (!real) continue
    await writeReward(store, { language, username: real.username, key: player }, field, place, coins[place]!, now)
    if (!higher || place >= advancing(users.length)) continue
    await store.query(
      `insert into tournament_leagues values ($1, $2, $3) on conflict (player, language) do update set league = excluded.league`,
      [player, language, higher],
    )
  }
}

/** The winner of a higher league has its title as well. */
const writeReward = (store: Store, to: Receiver, { name, league }: Field, place: number, amount: number, now: number): Promise<void> => {
  const message = `Congratulations on place ${Math.min(place, 2) + 1} in the tournament ${name}!`
  const win_type = place === 0 && league !== 'Bronze' ? `${league.toLowerCase()}_tournament_winner` : undefined
  return sendReward(store, to, { message, amount, win_type }, now)
}

// ---------------------------------------------------------------- the player's own tournament

/** The tournament of a week that a player fights in. */
async function ownField(store: Store, language: string, week: number, player: string): Promise<Field | undefined> {
  const [field] = await store.query<Field>('select * from tournaments where language = $1 and week = $2 and users @> $3', [
    ...[language, week, toJson([{ key: player }])],
  ])
  return field
}

/** What waits for a player in the running round. */
export async function bringOwnMatchAttacks(place: Place, language: string, player: string, now: number): Promise<void> {
  const current = weekAt(now, place.settings)
  const entered = await place.store.query('select player from tournament_entries where language = $1 and week = $2 and player = $3', [
    ...[language, current.id, player],
  ])
  if (entered.length === 0) return
  const field = await ownField(place.store, language, current.id, player)
  if (field) await bringMatchAttacks(place, field, now)
}
