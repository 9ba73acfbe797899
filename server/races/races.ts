import { randomUUID } from 'node:crypto'
import type { Namespace } from 'socket.io'
import type { JoinedRace, RaceSettings } from '../../src/races/raceRecords'
import { SECOND } from '../../src/rules/clock'
import type { Context } from '../context'
import { sendActions } from '../players/remoteActions'
import { toJson } from '../store/store'
import { countRace } from '../tournaments/custom'
import { countRoom } from '../verbathlon/rooms'
import { answerInTime, invite } from './company'
import { drawRace, type QuestionList } from './questions'
import { keepResult } from './results'
import {
  answer,
  begin,
  beginEvent,
  type EventRun,
  enter,
  entryOf,
  findMember,
  isEmpty,
  isHost,
  isRaceOver,
  lose,
  type Member,
  passTime,
  type Room,
  racersOf,
  shownMember,
  swap,
  takeLane,
  winnerOf,
  write,
} from './room'

const TICK = 200
/** Answers that come together travel together. */
const GATHERED = 25
const SAVED_EVERY = SECOND
const BEAT = 2 * SECOND
/** A server that hasn't been seen for so long has ended. */
const ALIVE = "select id from race_servers where seen > now() - interval '8 seconds'"
const BETWEEN_MESSAGES = SECOND

/** Who asks, and through which connection. */
export type Asker = { key: string; username: string; socket: string; server: string }
export type Entrance = { id: string; icon: string; flag: string; lock?: string }
/** `password` as it was typed: whoever was in the room before is led into the new one with it. */
export type Creation = {
  name: string
  language: string
  settings: RaceSettings
  password?: string
  match?: Room['match']
  event?: EventRun
}

type Running = { room: Room; questions: QuestionList; isUnsaved: boolean; telling?: NodeJS.Timeout }

/** What members ask of a room, with what comes along. */
export type Orders = {
  join: [entrance: Entrance, creation?: Creation]
  comeBack: []
  leave: []
  begin: []
  answer: [isRight: boolean, next: number]
  write: [message: string]
  swap: [observer: string, racer: string]
  pay: []
}
export type OrderName = keyof Orders

/**
 * The race rooms. Each is run by one server, from memory, and written down every second. The others pass on to it what their players
 * do, and take the room over when that server ends.
 */
export class Races {
  readonly id = randomUUID()
  private readonly running = new Map<string, Running>()
  private readonly looking = new Map<string, Promise<Running | string | undefined>>()
  private readonly timers: NodeJS.Timeout[] = []
  private readonly ready: Promise<unknown>
  private isClosed = false

  constructor(
    private readonly context: Context,
    private readonly live: Namespace,
  ) {
    live.on('race order', (server, room, asker, name, values) => {
      if (server === this.id) void this.ask(room, asker, name, ...values)
    })
    this.ready = this.show()
    this.timers.push(setInterval(() => this.tick(), TICK))
    this.timers.push(setInterval(() => void this.guard(this.save()), SAVED_EVERY))
    if (context.settings.databaseUrl) this.timers.push(setInterval(() => void this.guard(this.beat()), BEAT))
  }

  /** Writes all rooms down, for whoever goes on with them. */
  async close(): Promise<void> {
    this.isClosed = true
    for (const timer of this.timers) clearInterval(timer)
    await this.guard(this.ready)
    for (const running of this.running.values()) running.isUnsaved = true
    await this.guard(this.save())
    await this.guard(this.context.store.query('update race_rooms set server = null where server = $1', [this.id]))
    await this.guard(this.context.store.query('delete from race_servers where id = $1', [this.id]))
    this.running.clear()
  }

  /** Lets the room do it, wherever it runs. Says whether there is such a room. */
  async ask<Name extends OrderName>(id: string, asker: Asker, name: Name, ...values: Orders[Name]): Promise<boolean> {
    const found = this.isClosed ? undefined : await this.find(id)
    if (!found) return false
    if (typeof found === 'string') this.live.serverSideEmit('race order', found, id, asker, name, values)
    else await (this[name] as (running: Running, asker: Asker, ...values: Orders[Name]) => unknown)(found, asker, ...values)
    return true
  }

  /** Opens a room, or enters the one of this name: of two who open it at once, one comes second. */
  async open(id: string, asker: Asker, entrance: Entrance, creation: Creation): Promise<void> {
    if (await this.ask(id, asker, 'join', entrance, creation)) return
    const { name, language, settings, match, event } = creation
    const now = this.context.clock.now()
    const room: Room = {
      ...{
        id,
        kind: kindOf(creation),
        match,
        event,
        name,
        language,
        lock: entrance.lock,
        settings,
        seed: randomUUID(),
        admin: asker.username,
        created: now,
      },
      ...{ members: [], chat: [], paid: [] },
    }
    const opened = await this.context.store.query(
      'insert into race_rooms (id, language, server, entry, state, created) values ($1, $2, $3, $4, $5, $6) on conflict do nothing returning id',
      [id, language, this.id, textOf(entryOf(room)), JSON.stringify(room), now],
    )
    if (opened.length === 0) {
      await this.ask(id, asker, 'join', entrance, creation)
      return
    }
    this.join(this.run(room), asker, entrance)
    await this.tellRooms(language)
  }

  /** The open rooms of a course, for those who look at them. */
  async tellRooms(language: string, to = listOf(language)): Promise<void> {
    const rows = await this.context.store.query<{ entry: string }>(
      'select entry from race_rooms where language = $1 and entry is not null order by created desc limit 100',
      [language],
    )
    const rooms = rows.map(({ entry }) => JSON.parse(entry))
    this.live.to(to).emit('update-rooms', Object.fromEntries(rooms.map(entry => [entry.room, entry])))
  }

  // ---------------------------------------------------------------- what members ask

  private async join(running: Running, asker: Asker, { lock, ...entrance }: Entrance, creation?: Creation) {
    const { room } = running
    const isMember = findMember(room, asker.key) !== undefined
    // Each race of a match has a room of its own.
    if (room.match && !room.event && room.finished && !creation) return this.tell([asker], 'join-failure', 'This race is over.')
    if (creation && !room.event && (room.match ? room.finished : isHost(room, asker) && (!room.started || room.finished))) {
      await this.end(running, [room.name, creation.password ?? ''], asker.key)
      return this.open(room.id, asker, { lock, ...entrance }, creation)
    }
    const refusal =
      isMember || room.match || room.event
        ? ''
        : creation
          ? 'There is a room of this name already.'
          : room.lock && room.lock !== lock && 'Wrong password.'
    if (refusal) return this.tell([asker], 'join-failure', refusal)
    const nickname = room.match?.racers.find(({ key }) => key === asker.key)?.nickname
    enter(room, { ...asker, ...entrance, nickname })
    const { title: verbathlonTitle, finalists, alternates } = room.event ?? {}
    const qualified = finalists && { finalistsAndAlternates: { finalists, alternates } }
    const joined: JoinedRace = { vocab: running.questions.text, ...room.settings, verbathlonTitle, ...qualified }
    this.tell([asker], 'join-success', room.name, joined, !room.event && isHost(room, asker), room.event ? '' : room.admin)
    if (room.chat.length > 0) this.tell([asker], 'new-message', room.chat)
    this.changed(running)
  }

  /** A connection was lost and is there again: its player goes on where he was. */
  private comeBack(running: Running, asker: Asker) {
    const member = findMember(running.room, asker.key)
    if (!member) return this.tell([asker], 'leave-match')
    enter(running.room, { ...member, ...asker })
    if (running.room.chat.length > 0) this.tell([asker], 'new-message', running.room.chat)
    this.changed(running)
  }

  private leave(running: Running, asker: Asker): void {
    const member = this.memberOf(running, asker)
    if (!member) return
    lose(running.room, member, this.context.clock.now())
    this.changed(running)
  }

  private begin(running: Running, asker: Asker) {
    const { room, questions } = running
    const member = this.memberOf(running, asker)
    if (!member || room.event || !isHost(room, member)) return this.tell([asker], 'start-failure', 'Only the host can begin the race.')
    if (!begin(room, this.context.clock.now())) {
      return this.tell([asker], 'start-failure', room.started ? 'The race has begun already.' : 'Nobody is ready to race yet.')
    }
    // The host alone hasn't kept the questions.
    this.tell([member], 'start-success', questions.text)
    this.tell(
      room.members.filter(other => other !== member),
      'start-success',
    )
    this.payBack(
      room,
      room.paid.filter(key => !findMember(room, key)?.isPlaying),
    )
    this.changed(running)
  }

  private answer(running: Running, asker: Asker, isRight: boolean, next: number): void {
    const { room, questions } = running
    const racer = this.memberOf(running, asker)
    if (!racer) return
    answer(room, racer, isRight, next, questions, this.context.clock.now())
    // Also when it didn't count: the game has moved its own lane already.
    this.changed(running)
  }

  private write(running: Running, asker: Asker, message: string) {
    const member = this.memberOf(running, asker)
    const now = this.context.clock.now()
    if (!member || now < (member.wroteAt ?? 0) + BETWEEN_MESSAGES) return this.tell([asker], 'post-message-failure')
    member.wroteAt = now
    write(running.room, member, message)
    running.isUnsaved = true
    this.tell([asker], 'post-message-success')
    this.tell(running.room.members, 'new-message', running.room.chat)
  }

  private swap(running: Running, asker: Asker, observer: string, racer: string): void {
    const member = this.memberOf(running, asker)
    if (member && isHost(running.room, member) && swap(running.room, observer, racer)) this.changed(running)
  }

  /** Who has paid races. The payment is on the disk before the game takes the coins. */
  private async pay(running: Running, asker: Asker): Promise<void> {
    const { room } = running
    const member = this.memberOf(running, asker)
    const fail = (text: string) => this.tell([asker], 'pay-fee-failure', text)
    if (!member || room.settings.coinsRequired === 0) return fail('There is nothing to pay in this room.')
    if (room.started) return fail('The race has begun already.')
    if (room.paid.includes(member.key)) return fail('You have paid already.')
    room.paid = [...room.paid, member.key]
    if (!takeLane(room, member)) {
      room.paid = room.paid.filter(key => key !== member.key)
      return fail('All places are taken.')
    }
    running.isUnsaved = true
    await this.save()
    this.tell([asker], 'pay-fee-success')
    this.changed(running)
  }

  /** Only through the connection that the member has now. */
  private memberOf = ({ room }: Running, { key, socket }: Asker): Member | undefined => {
    const member = findMember(room, key)
    return member?.socket === socket ? member : undefined
  }

  // ---------------------------------------------------------------- what time brings

  private tick(): void {
    const now = this.context.clock.now()
    for (const running of this.running.values()) {
      const { room, questions } = running
      const changes = [passTime(room, now), invite(room, now), beginEvent(room, now), answerInTime(room, questions, now)]
      if (changes.includes(true)) this.changed(running)
      const isHostGone = !room.started && !room.event && !room.members.some(member => isHost(room, member))
      if (isEmpty(room) || isHostGone) void this.guard(this.end(running))
    }
  }

  /** The first across the line gets the pot, and when the last one is there the race is kept. */
  private settle(running: Running): void {
    const { room } = running
    const winner = winnerOf(room)
    if (winner && room.paid.length > 0) {
      this.give(room, winner.key, room.paid.length * room.settings.coinsRequired)
      room.paid = []
    }
    if (room.finished || !isRaceOver(room)) return
    room.finished = this.context.clock.now()
    if (winner) void this.guard(this.keep(room, winner))
    else if (!racersOf(room).some(({ disconnected, isSimulated }) => !disconnected && !isSimulated)) void this.guard(this.end(running))
    void this.guard(this.save().then(() => this.tellRooms(room.language)))
  }

  private async keep(room: Room, winner: Member): Promise<void> {
    const { store } = this.context
    if (room.event) return countRoom(store, room)
    await keepResult(store, room)
    if (room.match) await countRace(store, room.language, room.match.tournament, room.name, winner.key, room.finished!)
  }

  private payBack(room: Room, keys: readonly string[]): void {
    for (const key of keys) this.give(room, key, room.settings.coinsRequired)
    room.paid = room.paid.filter(key => !keys.includes(key))
  }

  /** Who isn't there any more finds the coins at the next start of the game. */
  private give(room: Room, key: string, amount: number) {
    const member = findMember(room, key)
    if (member && !member.disconnected) return this.tell([member], 'pot-obtained', amount)
    const { store, clock } = this.context
    const coins = { action: 'add', type: 'coins', amount, id: randomUUID() } as const
    void this.guard(sendActions(store, key, room.language, [coins], clock.now()))
  }

  /** `next`: the room that took its place, with its password. */
  private async end(running: Running, next: readonly string[] = [], host?: string): Promise<void> {
    const { room } = running
    if (!this.running.delete(room.id)) return
    clearTimeout(running.telling)
    this.payBack(room, room.paid)
    this.tell(
      room.members.filter(({ key }) => key !== host),
      'leave-match',
      ...next,
    )
    await this.context.store.query('delete from race_rooms where id = $1 and server = $2', [room.id, this.id])
    await this.tellRooms(room.language)
  }

  // ---------------------------------------------------------------- what the members hear

  private changed(running: Running): void {
    running.isUnsaved = true
    running.telling ??= setTimeout(() => {
      running.telling = undefined
      this.settle(running)
      const { members, started } = running.room
      const shown = Object.fromEntries(members.map(member => [member.username, shownMember(member)]))
      const present = Object.fromEntries(members.map(({ username }) => [username, true]))
      this.tell(members, 'update-positions', shown, present, ...(started ? [started] : []))
    }, GATHERED)
  }

  /** The other servers only hear of it if one of them has to pass it on. */
  private tell(to: readonly Pick<Member, 'socket' | 'server'>[], event: string, ...values: unknown[]): void {
    const connected = to.filter(({ socket }) => socket)
    if (connected.length === 0) return
    const isHere = connected.every(({ server }) => server === this.id)
    const sockets = connected.map(({ socket }) => socket!)
    ;(isHere ? this.live.local : this.live).to(sockets).emit(event, ...values)
  }

  // ---------------------------------------------------------------- where the rooms are

  /** The room itself if it runs here, otherwise the server that runs it. */
  private find(id: string): Promise<Running | string | undefined> | Running {
    const here = this.running.get(id)
    if (here) return here
    const looking = this.looking.get(id) ?? this.look(id).finally(() => this.looking.delete(id))
    this.looking.set(id, looking)
    return looking
  }

  private async look(id: string): Promise<Running | string | undefined> {
    await this.ready
    const [left] = await this.takeOver('id = $2', id)
    if (left) return left
    const [row] = await this.context.store.query<{ server: string }>('select server from race_rooms where id = $1', [id])
    return this.running.get(id) ?? (row?.server === this.id ? undefined : row?.server)
  }

  /** Goes on with rooms whose server has ended. */
  private async takeOver(which = 'true', ...values: unknown[]): Promise<Running[]> {
    const rows = await this.context.store.query<{ state: string }>(
      `update race_rooms set server = $1 where ${which} and (server is null or (server <> $1 and server not in (${ALIVE}))) returning state`,
      [this.id, ...values],
    )
    const servers = await this.context.store.query<{ id: string }>(ALIVE)
    const alive = new Set(servers.map(({ id }) => id))
    return rows.map(({ state }) => {
      const room: Room = JSON.parse(state)
      const now = this.context.clock.now()
      for (const member of room.members) {
        if (!member.isSimulated && !member.disconnected && !alive.has(member.server ?? '')) lose(room, member, now)
      }
      return this.run(room)
    })
  }

  private run(room: Room): Running {
    const running: Running = { room, questions: drawRace(room.language, room.settings, room.seed), isUnsaved: true }
    this.running.set(room.id, running)
    return running
  }

  /** The embedded database has one server only: whatever runs there was left by the last one. */
  private async show(): Promise<void> {
    const { store, settings } = this.context
    if (settings.databaseUrl) return this.beat()
    await store.query('update race_rooms set server = null')
    await this.takeOver()
  }

  private async beat(): Promise<void> {
    const { store } = this.context
    await store.query('insert into race_servers (id) values ($1) on conflict (id) do update set seen = now()', [this.id])
    await store.query("delete from race_servers where seen < now() - interval '1 minute'")
    for (const running of await this.takeOver()) this.changed(running)
  }

  /** Writes down what has changed. A room that another server has taken over meanwhile ends here. */
  private async save(): Promise<void> {
    const unsaved = [...this.running.values()].filter(({ isUnsaved }) => isUnsaved)
    if (unsaved.length === 0) return
    for (const running of unsaved) running.isUnsaved = false
    const rows = unsaved.map(({ room }) => ({ id: room.id, entry: textOf(entryOf(room)), state: JSON.stringify(room) }))
    const saved = await this.context.store.query<{ id: string }>(
      `update race_rooms set entry = new.entry, state = new.state from jsonb_to_recordset($1::jsonb) as new (id text, entry text, state text)
       where race_rooms.id = new.id and race_rooms.server = $2 returning race_rooms.id`,
      [toJson(rows), this.id],
    )
    const own = new Set(saved.map(({ id }) => id))
    for (const running of unsaved) {
      const { id } = running.room
      if (!own.has(id) && this.running.get(id) === running) this.running.delete(id)
    }
  }

  private guard = (work: Promise<unknown>): Promise<unknown> => work.catch((error: Error) => console.error(`Races: ${error.message}`))
}

const kindOf = ({ match, event }: Creation): Room['kind'] => (event ? (match ? 'final' : 'heat') : match ? 'match' : 'free')

export const listOf = (language: string): string => `race rooms ${language}`
const textOf = (entry: unknown): string | null => (entry ? JSON.stringify(entry) : null)
