/*
 * Keeps points, results and records of a weekly racing event for each language and track: cycles 0
 * to 5 are qualifying runs, cycle 6 is the final. A finished race goes through countHeat, which
 * writes it down and then adds points to the entries or closes the final. turnEvents catches up
 * with runs that are due and mostly sends races of simulated players down the same path. Rows in
 * verbathlon_runs and verbathlon_finals mark what is done, but points simply add up, so a
 * qualifying heat must be counted only once.
 */
import { racePlaces, UNFINISHED } from '../../src/rules/contests/raceRecords'
import type { EventMatch } from '../../src/rules/contests/verbathlonRecords'
import { LAST_SECTION } from '../../src/rules/course/grades'
import { addAward } from '../players/awards'
import { findPlayer, type Player } from '../players/players'
import { raceAmongThemselves } from '../races/company'
import { keepRecord, withoutRacer } from '../races/results'
import type { Settings } from '../settings'
import { luckOf } from '../simulated/luck'
import { athletes, beastOf, findSimulated, homeOf, type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import { sendReward } from '../social/rewardLetters'
import { type Store, toJson } from '../store/store'
import { turnOnce } from '../store/turns'
import { chestsFor, eventOf, FINAL, FINALISTS, pointsFor, type Track, tracks } from './events'
import { type EventWeek, eventWeek, eventWeekAt, runOf } from './schedule'

type Place = { store: Store; settings: Pick<Settings, 'verbathlonMinutes'> }
type Of = { language: string; track: Track; week: number }

/**
 * One racer's standing in an event. Points and wins grow over the whole week, while room, entered
 * and joined belong to the run in last_qualifier and start anew with another one. For a simulated
 * player real_player is null.
 */
export type Entry = {
  player: string
  real_player: string | null
  username: string
  icon: string
  flag: string
  wins: number
  points: number
  last_qualifier: number
  room: string | null
  entered: boolean
  joined: number
}

/** The best first: the first ten go to the final. */
export const entriesOf = (store: Store, { language, track, week }: Of): Promise<Entry[]> =>
  store.query<Entry>(
    `select * from verbathlon_entries where language = $1 and track = $2 and week = $3 order by points desc, wins desc, joined, player`,
    [language, track, week],
  )

/** What the races of a week are listed under. No tournament of players can be called so: their names don't begin with a space. */
export const tagOf = ({ track, week }: Pick<Of, 'track' | 'week'>): string => ` verbathlon ${track} ${week}`

/**
 * A time of UNFINISHED or more means that the racer hasn't arrived; he stays in the list all the
 * same.
 */
type Finisher = { key: string; username: string; icon: string; flag: string; time: number }
type Heat = Of & { cycle: number; name: string; finishers: Finisher[]; chat?: string; created: number }

// ---------------------------------------------------------------- results

/** A heat or a final is over: it is written down, and its points count. */
export async function countHeat(store: Store, heat: Heat): Promise<void> {
  const { language, track, week, cycle, created } = heat
  // From here on the index is the place: 0 is the winner, and whoever hasn't finished comes last.
  // Sorting a copy leaves the caller's array as it was.
  const finishers = [...heat.finishers].sort((one, other) => one.time - other.time)
  const id = await keepHeat(store, { ...heat, finishers })
  // Nobody has finished: there are no points, and a final isn't closed.
  if (id === undefined) return
  if (cycle === FINAL) return closeFinal(store, heat, finishers, id)
  for (const [index, finisher] of finishers.entries()) {
    const { key, time } = finisher
    // Simulated players come to a heat without having joined the run.
    if (findSimulated(key, language)) await enterEvent(store, heat, finisher, { cycle, now: created })
    if (time >= UNFINISHED) continue
    // The entry must exist by now, or the update finds nothing. The first gets 15 points and a
    // win, the second 12 points and no win, the eleventh 0.
    await store.query(
      `update verbathlon_entries set points = points + $5, wins = wins + $6 where language = $1 and track = $2 and week = $3 and player = $4`,
      [language, track, week, key, pointsFor(index + 1), index === 0 ? 1 : 0],
    )
  }
}

/** Writes down who was how fast, and the event's record if it is one. Nothing for a race that nobody has finished. */
async function keepHeat(store: Store, heat: Heat): Promise<number | undefined> {
  const { language, track, week, cycle, name, finishers, chat = '[]', created } = heat
  const event = eventOf(track, week)
  const [winner] = finishers
  // Relies on sorted finishers: if the first hasn't finished, nobody has.
  if (!winner || winner.time >= UNFINISHED) return undefined
  const record: Omit<EventMatch, 'id'> = {
    name,
    type: cycle === FINAL ? 'verbathlonF' : 'verbathlon',
    vocab: event.type,
    grade: LAST_SECTION,
    questions: event.total,
    show_flags: true,
    winner: winner.username,
    chat_array: chat,
    phase: cycle,
    ...Object.fromEntries(
      racePlaces.flatMap((place, index) => {
        const { username, time, flag } = finishers[index] ?? {}
        return username
          ? [
              [place, username],
              [`${place}_time`, time],
              [`${place}_flag`, flag],
            ]
          : []
      }),
    ),
  }
  const id = await keepRecord(store, { language, record, tournament: tagOf(heat), created, racers: finishers.map(({ key }) => key) })
  // An event comes round again after the eleven of its track and meets the same row, as the title
  // is part of the key. Only a smaller time replaces it: 41 gives way to 40, while another 40
  // leaves the older holder.
  await store.query(
    `insert into verbathlon_records values ($1, $2, $3, $4, $5) on conflict (language, title) do update
       set time = excluded.time, created = excluded.created, record = excluded.record where verbathlon_records.time > excluded.time`,
    [language, event.title, winner.time, created, toJson({ ...record, id })],
  )
  return id
}

const medals = ['gold_medals', 'silver_medals', 'bronze_medals'] as const

/** Medals and chests, once. */
async function closeFinal(store: Store, { language, track, week, created }: Heat, finishers: Finisher[], record: number): Promise<void> {
  const places = finishers.map(({ username, flag, time }, index) => ({
    username,
    flag,
    time,
    reward: time < UNFINISHED ? chestsFor(index + 1) : 0,
  }))
  // Counting without groups gives one row even if the event has no entries; greatest then takes
  // the number of finishers, as simulated finalists may have no entry. A final that is closed
  // already conflicts and returns nothing, so medals and chests aren't paid twice.
  const closed = await store.query(
    `insert into verbathlon_finals (language, track, week, title, players, ended, places, record)
     select $1, $2, $3, $4, greatest(count(*), $8), $5, $6, $7 from verbathlon_entries where language = $1 and track = $2 and week = $3
     on conflict do nothing returning id`,
    [language, track, week, eventOf(track, week).title, created, toJson(places), record, finishers.length],
  )
  if (closed.length === 0) return
  for (const [index, { key }] of finishers.entries()) {
    const amount = places[index]!.reward
    // Simulated players and whoever has left aren't found here, and get neither medal nor letter.
    const [real] = await store.query<{ username: string }>('select username from players where key = $1', [key])
    if (!real || amount === 0) continue
    // The list ends with the third place: the second gets a silver medal and 12 chests, the fifth
    // 4 chests and no medal.
    if (medals[index]) await addAward(store, key, language, medals[index])
    const { id, title } = eventOf(track, week)
    const message = `Congratulations on place ${index + 1} in the final of ${title}!`
    const reward = { message, amount, type: 'superChests', win_type: index === 0 ? id : undefined } as const
    await sendReward(store, { language, key, username: real.username }, reward, created)
  }
}

/** How many finals the player has finished among the best ten. */
export async function finalsOf(store: Store, { username, created }: Player, language: string): Promise<number> {
  // Finals keep names, not keys. One that ended before this player was created belongs to an
  // earlier bearer of the name, so the time is compared too.
  const [found] = await store.query<{ count: number }>(
    'select count(*)::int as count from verbathlon_finals where language = $1 and places @> $2 and ended > $3',
    [language, toJson([{ username }]), created],
  )
  return found!.count
}

/** Who leaves the game leaves the medals and records of the others as they are, and his own without a name. */
export async function leaveEvents(store: Store, player: string): Promise<void> {
  // Name and creation time come from the player's row, so this must run before that row is
  // deleted.
  const left = await findPlayer(store, player)
  if (!left) return
  const { username, created } = left
  // The array is built anew: only the name turns empty, time and reward stay, and the order by
  // number keeps everyone at his index, which is his place.
  await store.query(
    `update verbathlon_finals set places = (
       select jsonb_agg(case when place ->> 'username' = $1 then place || '{"username": ""}' else place end order by number)
       from jsonb_array_elements(places) with ordinality as rows (place, number))
     where places @> $2 and ended > $3`,
    [username, toJson([{ username }]), created],
  )
  const records = await store.query<{ language: string; title: string; record: EventMatch }>(
    `select language, title, record from verbathlon_records where created > $2
       and exists (select 1 from jsonb_each_text(record) where value = $1)`,
    [username, created],
  )
  for (const { language, title, record } of records)
    await store.query('update verbathlon_records set record = $3 where language = $1 and title = $2', [
      ...[language, title, toJson(withoutRacer(record, username))],
    ])
}

// ---------------------------------------------------------------- simulated players

const asFinisher = (player: SimulatedPlayer, time: number, now: number): Finisher => ({
  key: player.key,
  username: player.username,
  icon: beastOf(player, now).img,
  flag: homeOf(player),
  time,
})

/** Who has raced whom, and how fast. */
const raceOver = (of: Of, cycle: number, heat: number, racers: readonly SimulatedPlayer[], now: number): Finisher[] => {
  // The times come in the order of the racers, so the result isn't sorted by time. The last
  // argument is different for each heat of an event.
  const times = raceAmongThemselves({ ...eventOf(of.track, of.week), language: of.language }, racers, `${tagOf(of)} ${cycle} ${heat}`)
  return racers.map((player, place) => asFinisher(player, times[place]!, now))
}

const HEATS = 2

/** Who finds the time for a run, the surest first. */
const comingTo = ({ language, track, week }: Of, cycle: number): SimulatedPlayer[] =>
  athletes(language)
    .map(player => ({ player, luck: luckOf('comes to race', player.username, track, week, cycle) - 0.4 * player.skill }))
    .sort((one, other) => one.luck - other.luck)
    .map(({ player }) => player)

/** The heats that simulated players race among themselves. They are numbered after those of real players. */
async function raceHeats(store: Store, of: Of, week: EventWeek, cycle: number): Promise<void> {
  const { track } = of
  // Heats are dated by the time at which their run counts, however late they are caught up with.
  const { counts } = runOf(week, track, cycle)
  const coming = comingTo(of, cycle).slice(0, 9 * HEATS)
  for (let heat = 0; heat < HEATS; heat++) {
    // The 18 surest at most are dealt out in turn, places 0, 2, 4 to one heat and 1, 3, 5 to the
    // other, so that neither gets all the surest ones.
    const racers = coming.filter((_, place) => place % HEATS === heat)
    const finishers = raceOver(of, cycle, heat, racers, counts)
    // After three rooms of real players these are heats 4 and 5. The count is the same both times,
    // since entering simulated players assigns no room.
    const name = heatName({ ...of, cycle }, heat + 1 + (await realHeats(store, of, cycle)))
    await countHeat(store, { ...of, cycle, name, finishers, created: counts })
  }
}

export const HEAT_SIZE = 8
const realHeats = async (store: Store, { language, track, week }: Of, cycle: number): Promise<number> => {
  // An entry remembers its latest run only, so players who have entered a later one no longer
  // count here.
  const [found] = await store.query<{ count: number }>(
    `select count(distinct room)::int as count from verbathlon_entries
     where language = $1 and track = $2 and week = $3 and last_qualifier = $4 and room is not null`,
    [language, track, week, cycle],
  )
  return found!.count
}

/** Before "~" stands what keeps rooms apart; players read the rest. */
export const heatName = ({ track, week, cycle }: Pick<Of, 'track' | 'week'> & { cycle: number }, heat: number): string =>
  cycle === FINAL ? `${track} ${week}~Final` : `${track} ${week} ${cycle}~Prelim ${cycle + 1} - ${heat}`

/**
 * Puts a racer into an event or moves his entry on to another run, and returns the row as it is
 * then. Points and wins aren't touched, so they last from run to run.
 */
export async function enterEvent(
  store: Store,
  { language, track, week }: Of,
  { key, username, icon, flag }: Omit<Finisher, 'time'>,
  { cycle, now, isReal = false }: { cycle: number; now: number; isReal?: boolean },
): Promise<Entry> {
  // Entering the same run again renews only icon and flag. Another run clears the room, sets
  // entered to false and takes the new joining time. Each right side sees the row as it was before
  // the update, so last_qualifier can be compared and set in one statement.
  const [entry] = await store.query<Entry>(
    `insert into verbathlon_entries (language, track, week, player, real_player, username, icon, flag, last_qualifier, joined)
     values ($1, $2, $3, $4, $5, $6, $7, $8, $9, $10)
     on conflict (language, track, week, player) do update set icon = excluded.icon, flag = excluded.flag,
       room = case when verbathlon_entries.last_qualifier = excluded.last_qualifier then verbathlon_entries.room end,
       entered = verbathlon_entries.entered and verbathlon_entries.last_qualifier = excluded.last_qualifier,
       joined = case when verbathlon_entries.last_qualifier = excluded.last_qualifier then verbathlon_entries.joined else excluded.joined end,
       last_qualifier = excluded.last_qualifier
     returning *`,
    [language, track, week, key, isReal ? key : null, username, icon, flag, cycle, now],
  )
  return entry!
}

/** The final without a real finalist: whoever stays away doesn't race. */
async function raceFinal(store: Store, of: Of, week: EventWeek): Promise<Heat> {
  const { counts } = runOf(week, of.track, FINAL)
  const players = new Map(simulatedPlayers(of.language).map(player => [player.key, player]))
  // The lookup drops real players and keeps the order of the standings, so the cut to ten below
  // takes the best.
  const qualified = (await entriesOf(store, of)).flatMap(({ player }) => players.get(player) ?? [])
  // For past weeks turnEvents makes up only the finals, so there may be no entries from heats;
  // then luck picks the field.
  const finalists =
    qualified.length > 0 ? qualified : athletes(of.language).filter(({ username }) => luckOf('final', username, of.track, of.week) < 0.3)
  const finishers = raceOver(of, FINAL, 0, finalists.slice(0, FINALISTS), counts)
  return { ...of, cycle: FINAL, name: heatName({ ...of, cycle: FINAL }, 1), finishers, created: counts }
}

// ---------------------------------------------------------------- as time goes by

/** So many days after a final simulated players race it, unless real ones do. */
const PATIENCE = 0.05
/** A new course begins with the finals of so many weeks. */
const PAST = 8

/** Catches up with the runs that are over. */
export async function turnEvents(place: Place, language: string, now: number): Promise<void> {
  const { store, settings } = place
  const current = eventWeekAt(now, settings)
  // Within a track the runs come in rising order, so the points of the heats are there when the
  // final picks its racers.
  const due = tracks.flatMap(track =>
    Array.from({ length: FINAL + 1 }, (_, cycle) => ({ track, cycle, run: runOf(current, track, cycle) })).filter(({ run, cycle }) =>
      cycle === FINAL ? now >= run.counts + PATIENCE * current.day : now >= run.counts,
    ),
  )
  const racing = await finalsBeingRaced(store, language)
  // This text changes when a week begins, another run falls due, or a final's room comes or goes.
  return turnOnce(store, `verbathlon ${language}`, `${current.id} ${due.length} ${racing}`, async () => {
    // Oldest first: in week 20 these are weeks 12 to 19.
    const past = Array.from({ length: PAST }, (_, place) => eventWeek(current.id - PAST + place, settings))
    const finals = past.flatMap(week => tracks.map(track => ({ track, cycle: FINAL, week })))
    for (const { track, cycle, week } of [...finals, ...due.map(run => ({ ...run, week: current }))]) {
      const of = { language, track, week: week.id }
      // A race of simulated players would close the final first, and the real one would then pay
      // nothing.
      if (cycle !== FINAL || !racing.includes(tagOf(of))) await runOnce(store, of, week, cycle)
    }
  })
}

/** As long as its room is there, a final counts by itself: its slowest racer may take long. */
async function finalsBeingRaced(store: Store, language: string): Promise<string[]> {
  // The join leaves out entries whose room is gone. The fixed order gives the same text for the
  // same finals.
  const rows = await store.query<{ track: Track; week: number }>(
    `select distinct track, week from verbathlon_entries join race_rooms on race_rooms.id = room
     where verbathlon_entries.language = $1 and last_qualifier = $2 order by track, week`,
    [language, FINAL],
  )
  return rows.map(tagOf)
}

async function runOnce(store: Store, of: Of, week: EventWeek, cycle: number): Promise<void> {
  // Claim and results share a transaction: if the race fails, the claim is undone too and the run
  // can be tried again.
  await store.tx(async inner => {
    // The inserted row is the claim; a conflict returns nothing, which means that the run has been
    // seen to.
    const first = await inner.query('insert into verbathlon_runs values ($1, $2, $3, $4) on conflict do nothing returning cycle', [
      of.language,
      of.track,
      of.week,
      cycle,
    ])
    if (first.length === 0) return
    if (cycle !== FINAL) return raceHeats(inner, of, week, cycle)
    const [over] = await inner.query('select id from verbathlon_finals where language = $1 and track = $2 and week = $3', [
      of.language,
      of.track,
      of.week,
    ])
    if (!over) return countHeat(inner, await raceFinal(inner, of, week))
    // Its record may have been cleared away: such a race is there to be beaten.
    const record = await inner.query('select title from verbathlon_records where language = $1 and title = $2', [
      of.language,
      eventOf(of.track, of.week).title,
    ])
    if (record.length > 0) return
    // The final is closed and paid already, so only keepHeat is called: it sets a record without
    // touching medals, chests or standings.
    const { finishers, ...heat } = await raceFinal(inner, of, week)
    // raceFinal answers in the order of the standings, but keepHeat takes the first for the
    // winner. countHeat would sort by itself.
    await keepHeat(inner, { ...heat, finishers: finishers.sort((one, other) => one.time - other.time) })
  })
}
