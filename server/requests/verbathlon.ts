/*
 * Serves the Verbathlon: the current events of both tracks, entry into a run, the medal tables and
 * the race behind a final. An nid stands for a track and week in the event requests, but for the
 * id of a final in the medal and match requests. Handlers that list or enter events call
 * turnEvents before they read or write entries and finals. Races and records pass through
 * withoutBanned before they are sent.
 */
import type { RaceResultRecord } from '../../src/rules/contests/raceRecords'
import type { EventMatch, EventTrack, FinalRecord, FinalResult, WorldRecord } from '../../src/rules/contests/verbathlonRecords'
import { refuse } from '../context'
import { namesSince } from '../players/players'
import { withoutBanned } from '../races/results'
import type { Store } from '../store/store'
import { numberOf } from '../values'
import { eventOf, rewards, type Track, tracks } from '../verbathlon/events'
import { type Entry, enterEvent, entriesOf, tagOf, turnEvents } from '../verbathlon/heats'
import { idOf, trackOf } from '../verbathlon/rooms'
import { type EventWeek, eventWeekAt, isRunOpen, nextRun, runAt } from '../verbathlon/schedule'
import { anything, course, name, number, optional } from './fields'
import { changes, reads } from './limits'
import { request } from './request'

/**
 * Copies named fields only, because an entry also holds the player's key and the entered mark,
 * which stay out of the answer.
 */
const toPlayer = ({ username, icon, flag, wins, points, last_qualifier }: Entry) => ({ username, icon, flag, wins, points, last_qualifier })

type Race = { id: number; record: EventMatch }
/**
 * The id is spread in last, so the row's id wins over one inside the stored record.
 */
const toRace = ({ id, record }: Race): EventMatch => ({ ...record, id })

async function trackRecord(store: Store, language: string, track: Track, week: EventWeek, now: number, next: number): Promise<EventTrack> {
  const of = { language, track, week: week.id }
  const run = runAt(week, track, now)
  const { title, type, total } = eventOf(track, week.id)
  // Races of this track and week are found by their tag, the newest first; qualifiers and finals
  // come in the same list and are separated by type further down.
  const races = await store.query<Race>('select id, record from race_results where language = $1 and tournament = $2 order by id desc', [
    language,
    tagOf(of),
  ])
  // Until the final has a row, this is undefined and so are the event's results.
  const [final] = await store.query<{ places: FinalResult[] }>(
    'select places from verbathlon_finals where language = $1 and track = $2 and week = $3',
    [language, track, week.id],
  )
  // Filtering happens once, before the split, so matches and finalsMatches both come from the
  // filtered list.
  const records = await withoutBanned(store, races.map(toRace))
  // The phase is "waiting" while the run can still be joined and "started" once it is closed. The
  // time of the next run is handed in by the caller, which has the settings.
  return {
    title,
    nid: idOf(track, week.id),
    type,
    questions: total,
    rewards,
    cycle: { cycle: run.cycle, phase: isRunOpen(run, now) ? 'waiting' : 'started', next_run_timestamp: next },
    players: (await entriesOf(store, of)).map(toPlayer),
    results: final?.places,
    matches: records.filter(record => record.type !== 'verbathlonF'),
    finalsMatches: records.filter(record => record.type === 'verbathlonF'),
  }
}

/** Both tracks, each with a run ahead. */
export const getCycleEventsAndPlayers = request(
  'get-cycle-events-and-players',
  { who: 'player', body: { language: course }, limit: reads },
  async ({ body: { language }, store, settings, now }) => {
    await turnEvents({ store, settings }, language, now)
    const week = eventWeekAt(now, settings)
    // Promise.all keeps the order of tracks, so the first track becomes bw and the second reg.
    // Reordering tracks would swap the two in the answer.
    const [bw, reg] = await Promise.all(
      tracks.map(track => trackRecord(store, language, track, week, now, nextRun(week, track, now, settings))),
    )
    return { bw, reg }
  },
)

const text = (maxLength: number) => ({ type: 'string', maxLength }) as const

/** Until its race begins, whoever has joined a run is led back into it; 402 says that the player has raced. */
export const insertQualifierPlayer = request(
  'insert-qualifier-player',
  {
    who: 'player',
    body: { language: course, flag: optional({ ...text(20), nullable: true }), icon: name, nid: number, cycle: number },
    limit: changes(),
  },
  async ({ body: { language, flag, icon, nid, cycle }, player, store, settings, now }) => {
    // The nid is turned back into a track and week; one that gives neither is refused with 404.
    const of = trackOf(nid) ?? refuse(404)
    const week = eventWeekAt(now, settings)
    const run = runAt(week, of.track, now)
    // Three things must hold to enter: the event is of this week, the cycle is that of the current
    // run, and the run is still open.
    if (of.week !== week.id || run.cycle !== cycle || !isRunOpen(run, now)) {
      const known = (await entriesOf(store, { ...of, language })).find(entry => entry.player === player.key)
      // 402 needs an entry that was entered for the requested cycle and a run that is closed. With
      // cycle 3 asked for, a last_qualifier of 3 can give 402, while 2 gives 409, as does having
      // no entry.
      refuse(known?.last_qualifier === cycle && known.entered && !isRunOpen(run, now) ? 402 : 409)
    }
    // This comes after the checks, so a refused request does not turn the events, and before
    // entering, so the entry is made on the turned state.
    await turnEvents({ store, settings }, language, now)
    // A flag that is null or left out is stored as an empty string.
    const own = { key: player.key, username: player.username, icon, flag: flag ?? '' }
    return toPlayer(await enterEvent(store, { ...of, language }, own, { cycle, now, isReal: true }))
  },
)

/**
 * The position is the index into a final's places: gold reads places[0], bronze places[2].
 */
const medals = ['gold', 'silver', 'bronze'] as const

/** All finals, the last one first, and the best race of each event. */
export const getMedalRankings = request(
  'get-medal-rankings',
  { who: 'player', body: { language: course }, limit: reads },
  async ({ body: { language }, store, settings, now }) => {
    await turnEvents({ store, settings }, language, now)
    const finals = await store.query<{ id: number; title: string; players: number; ended: number; places: FinalResult[] }>(
      'select * from verbathlon_finals where language = $1 order by ended desc limit 500',
      [language],
    )
    const records = await store.query<{ title: string; created: number; record: RaceResultRecord }>(
      'select title, created, record from verbathlon_records where language = $1 order by title',
      [language],
    )
    // The stored record is spread first, then the event's title, the race id as group and the
    // creation time are set over it.
    const best = await withoutBanned(
      store,
      records.map(({ title, created, record }): WorldRecord => ({ ...record, event_name: title, group: record.id, timestamp: created })),
    )
    // The names of all the finals are gathered into one call. The function it returns is then
    // asked with each final's end time, so a name is looked up for that moment.
    const nameAt = await namesSince(
      store,
      finals.flatMap(({ places }) => places.map(({ username }) => username)),
    )
    return {
      finals: finals.map(
        ({ id, title, players, ended, places }): FinalRecord => ({
          nid: id,
          title,
          user_count: players,
          end_timestamp: ended,
          ...Object.fromEntries(
            medals.flatMap((medal, place): [keyof FinalRecord, unknown][] => {
              // A final with fewer than three places gives an undefined username here, and that
              // medal adds no keys. With two places, only the gold and silver fields appear.
              const { username, flag, time } = places[place] ?? {}
              return username !== undefined
                ? [
                    [`${medal}_username`, nameAt(username, ended)],
                    [`${medal}_flag`, flag],
                    [`${medal}_time`, time],
                  ]
                : []
            }),
          ),
        }),
      ),
      all: best,
    }
  },
)

/** The race that decided a final. */
export const fetchVerbathlonMatch = request(
  'fetch-verbathlon-match',
  { who: 'player', body: { language: course, nid: anything }, limit: reads, more: ['title'] },
  async ({ body: { language, nid }, store }) => {
    // Here nid is the id of the final's row, and its record column points to the race. A value
    // that gives NaN is looked up as 0.
    const [race] = await store.query<Race>(
      `select race.id, race.record from verbathlon_finals final join race_results race on race.id = final.record
       where final.language = $1 and final.id = $2`,
      [language, numberOf(nid) || 0],
    )
    // A missing final and a race that withoutBanned removes both leave the list empty, and both
    // end in 404.
    return (await withoutBanned(store, race ? [toRace(race)] : []))[0] ?? refuse(404)
  },
)
