/*
 * Turns finished races into rows and reads them back. A room becomes one record with its places,
 * times, flags and chat, which goes into race_results, while race_places links it to its racers by
 * key. Names stand inside the record and players are found through the link, so forgetting
 * somebody needs both. The lists of races drop what banned players wrote as they are read, and
 * leave the stored chat alone.
 */
import { type RaceMessage, type RaceResultRecord, racePlaces, UNFINISHED } from '../../src/rules/contests/raceRecords'
import { sortResults } from '../../src/rules/contests/races'
import { LAST_SECTION } from '../../src/rules/course/grades'
import { parseList } from '../../src/rules/json'
import { type Store, toJson } from '../store/store'
import { type Member, type Room, racersOf } from './room'
import { roomKinds } from './roomKinds'

const LISTED = 50
/**
 * Overwrites a name instead of removing its key: a place that nobody took has no key at all.
 */
const NOBODY = '-'

/** Keeps a finished race for all who took part. */
export async function keepRaceResult(store: Store, room: Room): Promise<void> {
  const { name, language, kind, settings, chat, finished } = room
  const racers = sortResults(racersOf(room)) as Member[]
  // Each racer gives three pairs, which flatMap leaves side by side for Object.fromEntries below.
  // Racers beyond the last of racePlaces get no pairs, yet their keys still go to keepRecord.
  const places = racers.slice(0, racePlaces.length).flatMap(({ username, time = UNFINISHED, flag }, index) => {
    const place = racePlaces[index]!
    return [
      [place, username],
      [`${place}_time`, time],
      [`${place}_flag`, flag],
    ]
  })
  const record: Omit<RaceResultRecord, 'id'> = {
    name,
    type: roomKinds[kind].result,
    vocab: settings.type,
    questions: settings.total,
    show_flags: settings.showFlags,
    grade: settings.grade === 'all' ? LAST_SECTION : settings.grade,
    winner: racers[0]?.username ?? '',
    chat_array: JSON.stringify(chat),
    ...Object.fromEntries(places),
  }
  // `created` is when the race ended, not when its room was opened, and racesOfMatch compares it
  // with the start of the tournament. The caller has to set `finished` first, as settle does.
  await keepRecord(store, {
    language,
    record,
    tournament: room.match?.tournament,
    created: finished!,
    racers: racers.map(({ key }) => key),
  })
}

type Kept = { language: string; record: Omit<RaceResultRecord, 'id'>; tournament?: string; created: number; racers: readonly string[] }

/** `racers` are the keys of all who took part. */
export async function keepRecord(store: Store, { language, record, tournament, created, racers }: Kept): Promise<number> {
  // One statement, so no record is kept without its places when something fails. PostgreSQL runs
  // `placed` although the last select doesn't read it. Keys without a row in players are passed
  // over. The insert names no columns, so race_places must take the result first and the player
  // second.
  const [kept] = await store.query<{ id: number }>(
    `with kept as (insert into race_results (language, name, tournament, record, created) values ($1, $2, $3, $4, $5) returning id),
     placed as (insert into race_places select kept.id, players.key from kept, players where players.key = any($6))
     select id from kept`,
    [language, record.name, tournament ?? null, toJson(record), created, racers],
  )
  // The select reads from `kept`, so a row comes back even when no racer was linked.
  return kept!.id
}

type Row = { id: number; record: Omit<RaceResultRecord, 'id'> }
const toRecord = ({ id, record }: Row): RaceResultRecord => ({ ...(record as RaceResultRecord), id })

/** Who has left is nobody in the races of others: neither his name nor what he wrote stays. */
export async function forgetRacer(store: Store, player: string): Promise<void> {
  // The name comes from players, so the player's row must still be there when this runs.
  const rows = await store.query<Row & { username: string }>(
    `select race_results.id, record, username from race_places join race_results on id = result join players on key = player where player = $1`,
    [player],
  )
  for (const { id, record, username } of rows)
    await store.query('update race_results set record = $2 where id = $1', [id, toJson(withoutRacer(record, username))])
}

export function withoutRacer<Record extends Omit<RaceResultRecord, 'id'>>(record: Record, username: string): Record {
  const places = [...racePlaces, 'winner'] as const
  // For the winner two entries change, the first place and `winner`. The time and the flag of the
  // place stay.
  const names = places.filter(place => record[place] === username).map(place => [place, NOBODY])
  const chat_array = JSON.stringify(parseList<RaceMessage>(record.chat_array).filter(message => message.username !== username))
  return { ...record, ...Object.fromEntries(names), chat_array }
}

/** Races as others see them: without what banned players have said there. */
export async function withoutBanned<Race extends { chat_array?: unknown }>(store: Store, races: readonly Race[]): Promise<Race[]> {
  const chats = races.map(race => parseList<RaceMessage>(race.chat_array))
  const writers = new Set(chats.flat().map(({ username }) => username))
  if (writers.size === 0) return [...races]
  const banned = await store.query<{ username: string }>('select username from players where banned and username = any($1)', [[...writers]])
  const isHidden = ({ username }: RaceMessage) => banned.some(player => player.username === username)
  // `chats` runs parallel to `races`, so the index finds the chat of each. A race without a hidden
  // message is passed on as the same object.
  return races.map((race, place) =>
    chats[place]!.some(isHidden) ? { ...race, chat_array: JSON.stringify(chats[place]!.filter(message => !isHidden(message))) } : race,
  )
}

/** The last races of a player. */
export async function racesOf(store: Store, language: string, player: string): Promise<RaceResultRecord[]> {
  const rows = await store.query<Row>(
    `select id, record from race_places join race_results on id = result where player = $1 and language = $2 order by id desc limit ${LISTED}`,
    [player, language],
  )
  return withoutBanned(store, rows.map(toRecord))
}

/** The races that decided a match of a tournament, and of no older one with the same name. */
export async function racesOfMatch(store: Store, language: string, tournament: string, match: string): Promise<RaceResultRecord[]> {
  // If the tournament was created at 2000, a race that ended at 1500 is left out and one from 2500
  // stays. Without a row in custom_tournaments the bound is 0.
  const rows = await store.query<Row>(
    `select id, record from race_results where language = $1 and tournament = $2 and name = $3
       and created >= coalesce((select created from custom_tournaments where language = $1 and key = lower($2)), 0)
     order by id desc limit ${LISTED}`,
    [language, tournament, match],
  )
  return withoutBanned(store, rows.map(toRecord))
}
