/*
 * Works out after the fact what simulated players have done in one custom tournament up to `now`.
 * During sign-up, `passCustomTime` lets them join; once the tournament is active, it first gives
 * rows to empty places and then plays the races that are due. The `raced` time in the rows is the
 * clock that both halves resume from, so a later call goes on where the last one stopped. Waits,
 * order and pace come from `luckOf`, seeded with the tournament id and what has been played.
 */
import { MINUTE, SECOND } from '../../src/rules/clock'
import { winsNeeded } from '../../src/rules/contests/brackets'
import { keepRecord } from '../races/results'
import { luckOf } from '../simulated/luck'
import { beastOf, findSimulated, homeOf, type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import type { Store } from '../store/store'
import { type Custom, changeWins, customMatches, type Entrant, entrantsOf, lockCustom } from './custom'

const isReal = ({ real_player }: Entrant): boolean => real_player !== null
const sizes = [8, 16, 32, 64]

/** Catches up with what simulated players have done in a tournament: they join open ones, and race each other. */
export async function passCustomTime(store: Store, id: number, now: number): Promise<void> {
  // The tournament is read by `lockCustom` first, and every step works through `inner`, so reads
  // and writes belong to the same transaction.
  await store.tx(async inner => {
    const custom = await lockCustom(inner, id)
    if (custom?.stage === 'signup' && !custom.password) await joinIn(inner, custom, now)
    if (custom?.stage !== 'active') return
    // Must come before the races: `changeWins` is given the id of an entrant, and a place without
    // a row has only a negative one.
    await keepEmptyPlaces(inner, custom)
    await raceOn(inner, custom, now)
  })
}

// ---------------------------------------------------------------- joining

/** So many places a bracket has for these players. */
const placesFor = (entrants: readonly Entrant[]): number => sizes.find(size => size >= entrants.filter(isReal).length) ?? 64

/**
 * Arrivals follow each other by 8 to 33 seconds where luck runs from 0 to 1; luck of 0.4 gives 18.
 * Each entry is stored with its computed time, not with `now`.
 */
async function joinIn(store: Store, custom: Custom, now: number): Promise<void> {
  const entrants = await entrantsOf(store, custom)
  const known = new Set(entrants.map(({ player }) => player))
  const waiting = simulatedPlayers(custom.language)
    .filter(({ key }) => !known.has(key))
    .sort((one, other) => luckOf('joins', one.username, custom.id) - luckOf('joins', other.username, custom.id))
  let last = Math.max(custom.created, ...entrants.map(({ raced }) => raced))
  // `entrants` isn't read again, and newcomers are not real, so the target stays fixed: 9 real
  // players make it 16, none make it 8.
  for (let count = entrants.length; count < placesFor(entrants); count++) {
    const player = waiting.shift()
    last += Math.round(8 * SECOND + 25 * SECOND * luckOf('comes', custom.id, count))
    if (!player || last > now) return
    await enterCustom(
      store,
      custom,
      { key: player.key, username: player.username, beast: beastOf(player, now).img, flag: homeOf(player) },
      last,
    )
  }
}

type Joining = { key: string; username: string; beast: string; flag: string; isReal?: boolean }

export async function enterCustom(store: Store, { id }: Pick<Custom, 'id'>, player: Joining, now: number): Promise<void> {
  // The aggregate yields a row even when nobody has joined, so the first position is 0. A clashing
  // row is dropped without an error.
  await store.query(
    `insert into custom_players (tournament, player, real_player, username, beast, flag, position, raced)
     select $1, $2, $3, $4, $5, $6, coalesce(max(position) + 1, 0), $7 from custom_players where tournament = $1 on conflict do nothing`,
    [id, player.key, player.isReal ? player.key : null, player.username, player.beast, player.flag, now],
  )
}

/** Simulated players leave when a real one needs the place. */
export async function makeRoom(store: Store, custom: Custom): Promise<void> {
  const entrants = await entrantsOf(store, custom)
  const guests = entrants.filter(entrant => !isReal(entrant))
  // The excess is taken from the end of the guests. With 2 real players and 7 guests there are 8
  // places, so only the last guest goes.
  const leaving = guests.slice(guests.length - Math.max(0, entrants.length - placesFor(entrants)))
  if (entrants.length > placesFor(entrants))
    await store.query('delete from custom_players where id = any($1)', [leaving.map(({ id }) => id)])
}

// ---------------------------------------------------------------- racing

/** Players who left older servers have left no row, and without one nobody can go on there. */
async function keepEmptyPlaces(store: Store, custom: Custom): Promise<void> {
  const missing = (await entrantsOf(store, custom)).filter(({ id }) => id < 0).map(({ position }) => position)
  if (missing.length === 0) return
  // The empty username is what `raceOn` recognises a left place by. The number in `player` keeps
  // several of them apart.
  await store.query(
    `insert into custom_players (tournament, player, username, beast, flag, position)
     select $1, 'left place ' || place, '', '', '', place from unnest($2::integer[]) place on conflict do nothing`,
    [custom.id, missing],
  )
}

const MOST_RACES = 500

/**
 * Two simulated players need some minutes for a race. Who has lost the opponent goes on without one; where both have left, an empty place
 * does.
 */
async function raceOn(store: Store, custom: Custom, now: number): Promise<void> {
  // Entrants are read anew for each pass, because a win changes `wins` and `raced` and may open a
  // match of the next round.
  for (let races = 0; races < MOST_RACES; races++) {
    const entrants = await entrantsOf(store, custom)
    const due = customMatches(custom, entrants)
      .flatMap(match => {
        const { a, b, isDecided, round } = match
        if (!a || !b || isDecided) return []
        const [one, other] = [a, b].map(({ player }) => findSimulated(player, custom.language))
        const isLeft = !a.username || !b.username
        if (!isLeft && !(one && other)) return []
        // Races already won in this round, so 1:1 gives 2. As a seed it gives each race of a match
        // its own wait and pace.
        const number = (a.wins[round - 1] ?? 0) + (b.wins[round - 1] ?? 0)
        const wait = isLeft ? 0 : MINUTE * (0.6 + 2 * luckOf('races', custom.id, match.name, number))
        // Counted from whichever player was busy longer, so nobody starts a race before the
        // previous one has ended.
        return [{ match, a, b, one, other, number, time: Math.round(Math.max(a.raced, b.raced) + wait) }]
      })
      .sort((first, second) => first.time - second.time)[0]
    if (!due || due.time > now) return
    const { match, a, b, one, other, number, time } = due
    if (!one || !other) {
      const side = a.username ? a : b
      // Starts at the wins already held: with 1 of 2 needed, one is added. If both have left, `b`
      // goes on.
      for (let win = side.wins[match.round - 1] ?? 0; win < winsNeeded(custom); win++)
        await changeWins(store, custom, side.id, match.round, 1, time)
      continue
    }
    // Ten questions at skill 0.5 and luck 0.5 take 10 * (3.4 - 0.85 + 0.55) = 31 seconds. More
    // skill means less time.
    const secondsOf = ({ skill, username }: SimulatedPlayer) =>
      custom.questions * (3.4 - 1.7 * skill + 1.1 * luckOf('pace', custom.id, match.name, number, username))
    const [winner, loser] = secondsOf(one) <= secondsOf(other) ? [a, b] : [b, a]
    const times = [secondsOf(one), secondsOf(other)].sort((first, second) => first - second)
    await keepRecord(store, {
      language: custom.language,
      tournament: custom.name,
      created: time,
      racers: [],
      record: {
        name: match.name,
        type: 'tournament',
        vocab: custom.type,
        grade: custom.grade,
        questions: custom.questions,
        show_flags: custom.show_flags,
        winner: winner.username,
        chat_array: '[]',
        first: winner.username,
        first_time: times[0],
        first_flag: winner.flag,
        second: loser.username,
        second_time: times[1],
        second_flag: loser.flag,
      },
    })
    // Without a counted win the same match could come up again on the next pass and be recorded
    // repeatedly.
    if (!(await changeWins(store, custom, winner.id, match.round, 1, time))) return
  }
}
