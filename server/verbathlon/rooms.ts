/*
 * Decides which room a player of an open run belongs in, and writes back what happens there.
 * `findRoom` turns an id into track and week, checks the player's entry against the schedule, and
 * gives a heat for a preliminary or one shared room for the final. `noteRoom` then marks the entry
 * with that room, and `lastRoom` reads the mark back. Once the room has finished, `countRoom`
 * passes its results on to `countHeat`.
 */
import { UNFINISHED } from '../../src/rules/contests/raceRecords'
import { sortResults } from '../../src/rules/contests/races'
import { type Creation, type EventRun, type Member, type Room, racersOf } from '../races/room'
import type { Settings } from '../settings'
import type { Store } from '../store/store'
import { eventOf, FINAL, FINALISTS, type Track, tracks } from './events'
import { countHeat, type Entry, entriesOf, HEAT_SIZE, heatName, tagOf } from './heats'
import { eventWeekAt, isRunOpen, runAt } from './schedule'

/** What the game calls the room of every run. Where the player belongs, the server knows. */
export const EVENT_ROOM = 'Verbathlon'

/**
 * The last digit is the track's place in `tracks`, the rest is the week: place 1 in week 123 gives
 * 1231, which `trackOf` splits again. Reordering `tracks` would change what an id already handed
 * out means, and an eleventh track would run into the next week.
 */
export const idOf = (track: Track, week: number): number => 10 * week + tracks.indexOf(track)
export function trackOf(nid: number): { track: Track; week: number } | undefined {
  const track = tracks[nid % 10]
  return track && { track, week: Math.floor(nid / 10) }
}

type Place = { store: Store; settings: Pick<Settings, 'verbathlonMinutes'> }
type Found = Omit<Creation, 'language'> & { event: EventRun }

/** The heat or the final of a player who has joined the open run. */
export async function findRoom(
  { store, settings }: Place,
  language: string,
  nid: number,
  player: string,
  now: number,
): Promise<Found | undefined> {
  const of = trackOf(nid)
  const week = eventWeekAt(now, settings)
  // An id from another week finds no room, even if its track exists.
  if (!of || of.week !== week.id) return undefined
  const run = runAt(week, of.track, now)
  const entries = await entriesOf(store, { ...of, language })
  // A player has one entry per track and week, so `last_qualifier` tells which run it was last
  // joined for. Having joined an earlier run doesn't open this one.
  const inRun = entries.filter(entry => entry.real_player && entry.last_qualifier === run.cycle)
  if (!isRunOpen(run, now) || !inRun.some(entry => entry.player === player)) return undefined
  const { title, type, total } = eventOf(of.track, of.week)
  const settingsOfRun = { players: FINALISTS, total, type, grade: 'all', showFlags: true, coinsRequired: 0 } as const
  const event = { ...of, cycle: run.cycle, title, begins: run.begins }
  if (run.cycle !== FINAL) {
    // Heats fill in the order of joining: places 0 to HEAT_SIZE - 1 get heat 1, place HEAT_SIZE
    // begins heat 2. The sort changes `inRun`, a filtered copy, so `entries` keeps its order for
    // the final below.
    const place = inRun.sort((one, other) => one.joined - other.joined).findIndex(entry => entry.player === player)
    return { name: heatName(event, 1 + Math.floor(place / HEAT_SIZE)), settings: settingsOfRun, event }
  }
  // Taken from `entries` and not from `inRun`, so simulated players qualify too. The order that
  // `entriesOf` returns decides who races and who is an alternate. Someone who joined the final
  // without points gets the room but is in neither list.
  const qualified = entries.filter(({ points }) => points > 0)
  const toQualified = ({ player: key, username, points }: Entry) => ({ key, username, points })
  const [finalists, alternates] = [qualified.slice(0, FINALISTS), qualified.slice(FINALISTS)]
  return {
    name: heatName(event, 1),
    settings: settingsOfRun,
    match: { tournament: tagOf(of), racers: finalists.map(({ player: key, username, icon, flag }) => ({ key, username, icon, flag })) },
    event: { ...event, finalists: finalists.map(toQualified), alternates: alternates.map(toQualified) },
  }
}

/** From now on the player has raced in this run. */
export async function noteRoom(store: Store, { track, week }: EventRun, language: string, player: string, room: string): Promise<void> {
  // The four conditions are the table's primary key, so at most one row changes, and none if the
  // player has no entry.
  await store.query(
    'update verbathlon_entries set room = $5, entered = true where language = $1 and track = $2 and week = $3 and player = $4',
    [language, track, week, player, room],
  )
}

export async function lastRoom(store: Store, language: string, player: string): Promise<string | undefined> {
  const [last] = await store.query<{ room: string }>(
    'select room from verbathlon_entries where language = $1 and player = $2 and room is not null order by joined desc limit 1',
    [language, player],
  )
  return last?.room
}

/** All racers of a run are there. */
export async function countRoom(store: Store, room: Room): Promise<void> {
  const { event, language, name, chat, finished } = room
  if (!event) return
  // Racers without a time get UNFINISHED here, after the sorting.
  const finishers = (sortResults(racersOf(room)) as Member[]).map(({ key, username, icon, flag, time = UNFINISHED }) => ({
    key,
    username,
    icon,
    flag,
    time,
  }))
  // Call this only for a room that has finished, since `finished` becomes the time of creation.
  // The transaction keeps all that `countHeat` writes together.
  await store.tx(inner => countHeat(inner, { ...event, language, name, finishers, chat: JSON.stringify(chat), created: finished! }))
}
