/*
 * Turns the events that a browser sends over a race connection into orders for the shared Races
 * object. Each connection gets one Visitor, which cleans the values, compares tokens, limits
 * entries and remembers the room it is in. Events of one connection run one after another through
 * a promise chain, so an answer sent right after a join finds the room already set. Entering takes
 * one of four ways: an event run, a tournament match, a new free room or a room that exists. The
 * count of waiting packets is shared by the connections of this process.
 */
import type { Namespace, Socket } from 'socket.io'
import { courseIds } from '../../content/courses'
import { SECOND } from '../../src/rules/clock'
import type { RaceSettings } from '../../src/rules/contests/raceRecords'
import { HIGHEST_FEE, raceGrades, raceTypes } from '../../src/rules/contests/races'
import type { Context } from '../context'
import { fingerprint } from '../identity/tokens'
import { pauseFor, standsBehind } from '../limits'
import { isFitForAll } from '../players/names'
import type { Player } from '../players/players'
import { findMatch } from '../tournaments/custom'
import { EVENT_ROOM, findRoom, lastRoom, noteRoom } from '../verbathlon/rooms'
import { type Asker, type Entrance, listOf, type OrderName, type Orders, Races, type Visit } from './races'

/**
 * Longer texts are cut, not refused. Two room names that agree in their first 60 characters
 * therefore lead to the same room.
 */
const LONGEST_MESSAGE = 252
const LONGEST_NAME = 60
const LONGEST_ID = 60
/** Whoever opens a room makes the server draw its questions. */
const OPENING = 3
/** How many packets may wait for their turn, of one player and from one address. The game waits for most answers itself. */
const MOST_WAITING = { player: 100, origin: 1000 }

/**
 * Numbers are taken as text too, so a room named 7 becomes "7"; anything else gives the empty
 * string, which callers treat as nothing sent. Spaces go before the cut, so they don't use up the
 * length.
 */
const textOf = (value: unknown, longest: number): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value).trim().slice(0, longest) : ''
/**
 * Both ends belong to the range. A number sent as text fails, because Number.isInteger("5") is
 * false; the calls of Number only satisfy the type checker.
 */
const isWhole = (value: unknown, least: number, most: number): value is number =>
  Number.isInteger(value) && Number(value) >= least && Number(value) <= most
/**
 * Gives the id from the course list or undefined, so it serves both as a test and as a reader.
 */
const courseOf = (value: unknown): string | undefined => courseIds.find(id => id === value)

/** A room has one name in each course, however it is written. */
const roomId = (language: string, name: string) => `${language} ${name.toLowerCase()}`

/** The connections of the race screens: what they send is checked here, and done where the room runs. */
export function openRaces(live: Namespace, context: Context): Races {
  // Whatever accepts connections in this namespace must have filled socket.data with the player
  // and the origin before this event, because Visitor reads both at once.
  const races = new Races(context, live)
  live.on('connection', (socket: Socket) => new Visitor(socket, socket.data.player, races, context))
  return races
}

/**
 * Packets under way by sender, over all connections of this process. A sender whose count falls to
 * zero is dropped, so the map doesn't grow with everyone who has ever played.
 */
const waiting = new Map<string, number>()
/**
 * Gives the count after the change. Every +1 needs its -1 later, or the sender stays nearer to the
 * limit for good.
 */
const countWaiting = (sender: string, change: 1 | -1): number => {
  const count = (waiting.get(sender) ?? 0) + change
  if (count > 0) waiting.set(sender, count)
  else waiting.delete(sender)
  return count
}

/** One player at one connection, in at most one room. */
class Visitor implements Visit {
  /**
   * The id made by roomId, with the course in front, not the name that players see. It is
   * undefined until the first join or return.
   */
  room?: string
  readonly asker: Asker
  /**
   * Time before which entries are refused without asking the store. It belongs to this connection
   * alone; the counts behind it are kept by player and by address.
   */
  private entersFrom = 0
  /** What comes from one connection happens in its order. */
  private last: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly socket: Socket,
    private readonly player: Player,
    private readonly races: Races,
    private readonly context: Context,
  ) {
    const { key, username } = player
    const { course, room, entrance, takesGifts } = socket.handshake.auth
    this.asker = { key, username, socket: socket.id, server: races.id, takesGifts: takesGifts === true }
    // A connection that names a room in its handshake is a return. This is queued before any
    // handler exists, so packets that follow wait until the room is set again.
    if (courseOf(course) && room)
      void this.inTurn(() => this.comeBack(String(course), roomId(course, textOf(room, LONGEST_NAME)), textOf(entrance, LONGEST_ID)))

    // Joins the channel first and is told the rooms second, so that a change sent to the channel
    // in between isn't lost.
    this.on('join-room-sub', async (language, token) => {
      if (!courseOf(language) || !this.isOwn(token)) return
      await socket.join(listOf(String(language)))
      await races.tellRooms(String(language), socket.id)
    })
    this.on('join-race', (...values) =>
      this.join(values).catch((error: Error) => {
        // The player gets a plain answer, and the error goes on to inTurn, which logs it.
        socket.emit('join-failure', 'Unable to join match')
        throw error
      }),
    )
    this.on('start-match', () => this.ask('begin'))
    // This and "goBack" become the same order and differ only in the flag.
    this.on('advance', (_steps, next, token) => this.isOwn(token) && this.ask('answer', true, Number(next)))
    this.on('goBack', (_steps, next, token) => this.isOwn(token) && this.ask('answer', false, Number(next)))
    // An empty message, one that isn't text and one with a wrong token all get the same failure.
    this.on('post-message', (_name, _beast, message, token) => {
      const text = typeof message === 'string' ? message.slice(0, LONGEST_MESSAGE) : ''
      return text && this.isOwn(token) ? this.ask('write', text) : void socket.emit('post-message-failure')
    })
    this.on('add-user-to-play', (observer, racer, token) => this.isOwn(token) && this.ask('swap', String(observer), String(racer)))
    this.on('pay-fee', () => this.ask('pay'))
    // The answer waits in the same queue, so it comes after the work that was sent before it.
    this.on('ping', () => void socket.emit('pong'))
    races.visits.add(this)
    // Only a client that closes the connection itself gives this reason; a lost network gives
    // another, and the order then carries false. Leaving waits its turn, so a join still under way
    // is finished first.
    socket.on('disconnect', reason => {
      races.visits.delete(this)
      void this.inTurn(() => this.ask('leave', reason === 'client namespace disconnect'))
    })
  }

  /** Who sends without waiting loses the connection. The game comes back by itself. */
  private on(event: string, work: (...values: unknown[]) => unknown): void {
    const { player, origin } = this.socket.data
    const senders = [
      { name: `player ${player.key}`, most: MOST_WAITING.player },
      { name: `address ${origin}`, most: MOST_WAITING.origin },
    ]
    this.socket.on(event, async (...values: unknown[]) => {
      // Counts for both senders before comparing, because both are counted down below. Stopping at
      // the first excess would leave the second one short. With 100 packets of a player waiting,
      // the 101st closes the connection.
      const isTooMuch = senders.map(({ name, most }) => countWaiting(name, 1) > most).includes(true)
      if (isTooMuch) this.socket.disconnect(true)
      else await this.inTurn(() => work(...values))
      for (const { name } of senders) countWaiting(name, -1)
    })
  }

  /**
   * The catch keeps the chain alive: without it one failed piece of work would stop all later
   * ones. The promise given back doesn't reject, so the counting down in "on" is reached.
   */
  private inTurn(work: () => unknown): Promise<unknown> {
    this.last = this.last.then(work).catch((error: Error) => console.error(`Races: ${error.message}`))
    return this.last
  }

  /** The connection is known; whoever sends another player's token is up to something. */
  private isOwn = (token: unknown): boolean => this.context.tokens.read(token, this.context.clock.now())?.account === this.player.account_id

  /**
   * False means either that this connection is in no room or that Races gave false, and callers
   * don't tell the two apart.
   */
  private async ask<Name extends OrderName>(name: Name, ...values: Orders[Name]): Promise<boolean> {
    return this.room !== undefined && this.races.ask(this.room, this.asker, name, ...values)
  }

  private async comeBack(language: string, room: string, entrance: string): Promise<void> {
    const { key } = this.player
    // For an event the browser sends only the general name. The room this player was really in was
    // noted by joinEvent and is looked up here.
    const isEvent = room === roomId(language, EVENT_ROOM)
    this.room = isEvent ? ((await lastRoom(this.context.store, language, key)) ?? room) : room
    if (!(await this.ask('comeBack', entrance))) this.socket.emit('leave-match')
  }

  private async join(values: unknown[]): Promise<void> {
    const fail = (text: string) => void this.socket.emit('join-failure', text)
    const [, id, icon, room, isCreated, players, type, grade, course, total, showFlags, flag, password] = values
    // The values come by position: 13 is the tournament, 18 the number of the event run, 19 the
    // token and 20 the fee. Changing the order breaks the browser's side.
    const [token, fee] = [values[19], values[20]]
    const language = courseOf(course)
    const name = textOf(room, LONGEST_NAME)
    if (!language || !name || !this.isOwn(token)) return fail('Unable to join match')
    const secret = textOf(password, 200)
    const entrance: Entrance = {
      id: textOf(id, LONGEST_ID),
      icon: textOf(icon, 60),
      flag: textOf(flag, 20),
      lock: secret ? fingerprint(secret) : undefined,
    }
    // Only this exact text opens a room; any other value means joining one.
    const isNew = isCreated === 'isCreated'
    const isEvent = name === EVENT_ROOM && !isNew
    const tournament = isNew ? textOf(values[13], LONGEST_NAME) : ''
    const settings =
      isNew && !tournament && name !== EVENT_ROOM && settingsOf({ players, type, grade, total, showFlags, coinsRequired: fee ?? 0 })
    // The names of events hold a "~": nobody comes there by another way.
    if (name.includes('~') || (isNew && !tournament && !(settings && isFitForAll(name))))
      return fail(isNew ? 'This room cannot be opened.' : 'Unable to join match')
    // Opening a free room counts as three tries, any other entry as one. Password tries are
    // counted apart, and only for joining an ordinary room with a password.
    if (!(await this.mayEnter(settings ? OPENING : 1, secret !== '' && !isNew && !isEvent)))
      return fail('Too many tries. Please try again later.')
    if (isEvent) return this.joinEvent(language, Number(values[18]), entrance, fail)
    const next = roomId(language, name)
    // The order goes to this.room, so the old room must be left before the new id is set. Joining
    // the same room again skips the leaving.
    if (this.room !== next) await this.ask('leave', true)
    this.room = next
    if (tournament) return this.openMatch(next, entrance, language, name, tournament, fail)
    if (settings) {
      const behind = await standsBehind(this.context.store, 'rooms', this.socket.data.origin, this.context.clock.now())
      return this.races.open(next, this.asker, entrance, { name, language, settings, password: secret, behind })
    }
    if (!(await this.ask('join', entrance))) fail('This room is not there any more.')
  }

  private async mayEnter(amount: number, usesPassword: boolean): Promise<boolean> {
    const { store, clock } = this.context
    const now = clock.now()
    const { key } = this.player
    // Who asks without end costs no more queries.
    if (now < this.entersFrom) return false
    // The address is asked only if the player has no pause himself.
    const pause =
      (await pauseFor(store, 'race rooms', key, now, amount)) ||
      (await pauseFor(store, 'race rooms from', this.socket.data.origin, now, amount))
    // The pause is in seconds. A pause of 30 blocks this connection for 30 seconds, and 0 sets the
    // present moment, which blocks nothing.
    this.entersFrom = now + pause * SECOND
    return !pause && !(usesPassword && (await pauseFor(store, 'room passwords', key, now)))
  }

  /** The player's own entry for the run opens the door, whatever password is sent. */
  private async joinEvent(language: string, nid: number, entrance: Entrance, fail: (text: string) => void) {
    const { store, settings, clock } = this.context
    const found = await findRoom({ store, settings }, language, nid, this.player.key, clock.now())
    if (!found) return fail('Unable to join match')
    const next = roomId(language, found.name)
    if (this.room !== next) await this.ask('leave', true)
    this.room = next
    // Noted before opening, so that comeBack can find the room after a lost connection.
    await noteRoom(store, found.event, language, this.player.key, next)
    // The lock stands after the spread and so replaces the one made from a password.
    await this.races.open(next, this.asker, { ...entrance, lock: undefined }, { ...found, language })
  }

  /** Who races, and how, stands in the tournament. */
  private async openMatch(
    room: string,
    entrance: Entrance,
    language: string,
    name: string,
    tournament: string,
    fail: (text: string) => void,
  ) {
    const found = await findMatch(this.context.store, language, tournament, name)
    const { key } = this.player
    // The two racers and the tournament's admin may open the room, nobody else.
    if (!found || ![found.a.player, found.b.player, found.custom.admin].includes(key)) return fail('This match cannot be raced.')
    const { type, grade, questions: total, show_flags: showFlags } = found.custom
    const racers = [found.a, found.b].map(({ player, username, nickname, beast, flag }) => ({
      key: player,
      username,
      icon: beast,
      flag,
      nickname: nickname ?? undefined,
    }))
    // Players, settings and name come from the stored tournament; what the browser sent for them
    // isn't used. A match has two places and no fee.
    await this.races.open(room, this.asker, entrance, {
      name: found.match.name,
      language,
      match: { tournament: found.custom.name, racers },
      settings: { players: 2, total, type, grade, showFlags, coinsRequired: 0 },
    })
  }
}

/** What the form of a room can send, or nothing. */
function settingsOf(sent: { [Name in keyof RaceSettings]: unknown }): RaceSettings | undefined {
  const { players, total, coinsRequired, showFlags } = sent
  const type = raceTypes.find(({ id }) => id === sent.type)?.id
  const grade = raceGrades.find(({ id }) => id === sent.grade)?.id
  // One bad value refuses the whole form instead of being corrected: 1 to 10 players and 10 to 100
  // questions, ends included.
  if (type === undefined || grade === undefined || !isWhole(players, 1, 10) || !isWhole(total, 10, 100)) return undefined
  if (!isWhole(coinsRequired, 0, HIGHEST_FEE)) return undefined
  // Built anew, so that no further field gets through. Any showFlags other than true counts as
  // false.
  return { players, total, type, grade, showFlags: showFlags === true, coinsRequired }
}
