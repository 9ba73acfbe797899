import { randomUUID } from 'node:crypto'
import type { Namespace } from 'socket.io'
import { SECOND } from '../../src/rules/clock'
import type { JoinedRace } from '../../src/rules/contests/raceRecords'
import type { Context } from '../context'
import { isShown } from '../players/players'
import { sendActions } from '../players/remoteActions'
import { countRace } from '../tournaments/custom'
import { countRoom } from '../verbathlon/rooms'
import { answerInTime, invite } from './company'
import { keepRaceResult } from './results'
import {
  answer,
  begin,
  beginEvent,
  type Creation,
  enter,
  findMember,
  isHost,
  isLeft,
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
import { guard, RoomKeeper, type Running } from './roomKeeper'

const TICK = 200
/** Answers that come together travel together. */
const GATHERED = 25
const BETWEEN_MESSAGES = SECOND
const ELSEWHERE = 'You have gone on in this race on another device.'

/** Who asks, and through which connection. */
export type Asker = { key: string; username: string; socket: string; server: string; takesGifts: boolean }
/** A race screen that is connected here, and the room that it is in. */
export type Visit = { readonly asker: Asker; room?: string }
export type Entrance = { id: string; icon: string; flag: string; lock?: string }

/** What members ask of a room, with what comes along. */
export type Orders = {
  join: [entrance: Entrance, creation?: Creation]
  comeBack: [entrance?: string]
  leave: [onPurpose: boolean]
  giveUp: []
  begin: []
  answer: [isRight: boolean, next: number]
  write: [message: string]
  swap: [observer: string, racer: string]
  pay: []
}
export type OrderName = keyof Orders

/** What happens in the race rooms that run here, and the way to those that run elsewhere. */
export class Races {
  readonly visits = new Set<Visit>()
  private readonly keeper: RoomKeeper
  private readonly ticking: NodeJS.Timeout

  constructor(
    private readonly context: Context,
    private readonly live: Namespace,
  ) {
    this.keeper = new RoomKeeper(context, ({ room }) => {
      if (context.settings.databaseUrl) live.serverSideEmit('race taken over', room.id)
      this.callBack(room.id)
    })
    live.on('race order', (server, room, asker, name, values) => {
      if (server === this.id) void this.ask(room, asker, name, ...values)
    })
    live.on('race taken over', room => this.callBack(room))
    this.ticking = setInterval(() => this.tick(), TICK)
  }

  get id(): string {
    return this.keeper.id
  }

  close(): Promise<void> {
    clearInterval(this.ticking)
    return this.keeper.close()
  }

  /** Lets the room do it, wherever it runs. Says whether there is such a room. */
  async ask<Name extends OrderName>(id: string, asker: Asker, name: Name, ...values: Orders[Name]): Promise<boolean> {
    const found = await this.keeper.find(id)
    if (!found) return false
    if (typeof found === 'string') this.live.serverSideEmit('race order', found, id, asker, name, values)
    else await (this[name] as (running: Running, asker: Asker, ...values: Orders[Name]) => unknown)(found, asker, ...values)
    return true
  }

  /** What a server knew when it was killed is old: who has come to another one since is there. */
  private callBack(id: string): void {
    for (const { room, asker } of this.visits) if (room === id) void guard(this.ask(id, asker, 'comeBack'))
  }

  /** Opens a room, or enters the one of this name: of two who open it at once, one comes second. */
  async open(id: string, asker: Asker, entrance: Entrance, creation: Creation): Promise<void> {
    if (await this.ask(id, asker, 'join', entrance, creation)) return
    const { name, language, settings, match, event } = creation
    const now = this.context.clock.now()
    const room: Room = {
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
      members: [],
      chat: [],
      paid: [],
    }
    const host = room.kind === 'free' ? asker.key : undefined
    const others = host ? await this.keeper.roomsOf(host) : []
    const opened = await this.keeper.open(room, host, creation.behind)
    if (!opened) {
      await this.ask(id, asker, 'join', entrance, creation)
      return
    }
    await this.join(opened, asker, entrance)
    for (const other of others) await this.ask(other, asker, 'giveUp')
    await this.tellRooms(language)
  }

  /** The open rooms of a course, for all who look at them or for one of them. */
  async tellRooms(language: string, socket?: string): Promise<void> {
    const rows = await this.context.store.query<{ entry: string }>(
      `select entry from race_rooms where language = $1 and entry is not null and ${isShown('host')} order by behind, created desc limit 100`,
      [language],
    )
    const rooms = rows.map(({ entry }) => JSON.parse(entry))
    const viewers = socket ? this.live.local.to(socket) : this.live.to(listOf(language))
    viewers.emit('update-rooms', Object.fromEntries(rooms.map(entry => [entry.room, entry])))
  }

  // ---------------------------------------------------------------- what members ask

  private async join(running: Running, asker: Asker, { lock, ...entrance }: Entrance, creation?: Creation) {
    const { room } = running
    const isMember = findMember(room, asker.key) !== undefined
    // Each race of a match has a room of its own.
    if (room.match && !room.event && room.finished && !creation) return this.tell([asker], 'join-failure', 'This race is over.')
    if (creation && !room.event && (room.match ? room.finished : isHost(room, asker) && (!room.started || room.finished))) {
      // What he has paid comes back to where he is now.
      if (isMember) enter(room, { ...asker, ...entrance })
      await this.end(running, [room.name, creation.password ?? ''], asker.key)
      return this.open(room.id, asker, { lock, ...entrance }, creation)
    }
    const refusal =
      isMember || room.match || room.event
        ? ''
        : creation
          ? 'There is already a room with this name.'
          : room.lock && room.lock !== lock && 'Wrong password.'
    if (refusal) return this.tell([asker], 'join-failure', refusal)
    const nickname = room.match?.racers.find(({ key }) => key === asker.key)?.nickname
    this.sendElsewhere(running, asker)
    enter(room, { ...asker, ...entrance, nickname })
    const { title: verbathlonTitle, begins, finalists, alternates } = room.event ?? {}
    const qualified = finalists && { finalistsAndAlternates: { finalists, alternates } }
    const joined: JoinedRace = { vocab: running.questions.text, ...room.settings, verbathlonTitle, begins, ...qualified }
    this.tell([asker], 'join-success', room.name, joined, !room.event && isHost(room, asker), room.event ? '' : room.admin)
    // Whoever opens a room waits for the questions until the start.
    if (creation && room.started) this.tell([asker], 'start-success', running.questions.text)
    if (room.chat.length > 0) this.tell([asker], 'new-message', room.chat)
    this.changed(running)
  }

  /**
   * A connection was lost and is there again: its player goes on where he was, unless that is on another device by now. `entrance` is the
   * id under which the device has entered.
   */
  private comeBack(running: Running, asker: Asker, entrance = '') {
    const { room, questions } = running
    const member = findMember(room, asker.key)
    if (!member) return this.tell([asker], 'leave-match')
    if (entrance && member.socket && member.id !== entrance) return this.tell([asker], 'leave-match', null, null, ELSEWHERE)
    this.sendElsewhere(running, asker)
    enter(room, { ...member, ...asker })
    if (room.chat.length > 0) this.tell([asker], 'new-message', room.chat)
    // The host's came with the start, which may have been lost.
    if (room.started) this.tell([asker], 'start-success', questions.text)
    this.changed(running)
  }

  /** The player is in this race on another device, which would wait there for good. */
  private sendElsewhere({ room }: Running, { key, socket }: Asker): void {
    const member = findMember(room, key)
    if (member?.socket && member.socket !== socket) this.tell([member], 'leave-match', null, null, ELSEWHERE)
  }

  private leave(running: Running, asker: Asker, onPurpose: boolean): void {
    const member = this.memberOf(running, asker)
    if (!member) return
    lose(member, this.context.clock.now(), onPurpose)
    this.changed(running)
  }

  /** The host has opened another room. */
  private async giveUp(running: Running, asker: Asker): Promise<void> {
    if (isHost(running.room, asker) && !running.room.started) await this.end(running)
  }

  private begin(running: Running, asker: Asker) {
    const { room, questions } = running
    const member = this.memberOf(running, asker)
    if (!member || room.event || !isHost(room, member)) return this.tell([asker], 'start-failure', 'Only the host can begin the race.')
    if (!begin(room, this.context.clock.now())) {
      return this.tell([asker], 'start-failure', room.started ? 'The race has begun already.' : 'Nobody is ready to race yet.')
    }
    // Whoever opened the room hasn't kept the questions, and two may have done so at once.
    this.tell(room.members, 'start-success', questions.text)
    const left = room.paid.filter(key => !findMember(room, key)?.isPlaying)
    void this.payBack(room, left)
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
    const gift = nameOf('fee', room)
    if (room.paid.includes(member.key)) {
      return member.takesGifts ? this.tell([asker], 'pay-fee-success', gift) : fail('You have paid already.')
    }
    if (room.started) return fail('The race has begun already.')
    room.paid = [...room.paid, member.key]
    if (!takeLane(room, member)) {
      room.paid = room.paid.filter(key => key !== member.key)
      return fail('All places are taken.')
    }
    running.isUnsaved = true
    try {
      await this.keeper.save()
      if (member.takesGifts) await this.keep(room, member.key, 'fee', room.settings.coinsRequired)
    } catch (error) {
      Object.assign(member, { isPlaying: false })
      room.paid = room.paid.filter(key => key !== member.key)
      fail('Unable to join match')
      throw error
    }
    this.tell([asker], 'pay-fee-success', gift)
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
    for (const running of this.keeper.running.values()) {
      const { room, questions } = running
      const changes = [passTime(room, now), invite(room, now), beginEvent(room, now), answerInTime(room, questions, now)]
      if (changes.includes(true)) this.changed(running)
      if (isLeft(room, now)) void guard(this.end(running))
    }
  }

  /** The first across the line gets the pot, and when the last one is there the race is kept. */
  private settle(running: Running): void {
    const { room } = running
    const winner = winnerOf(room)
    if (winner && room.paid.length > 0) void guard(this.payPot(room, winner))
    if (room.finished || !isRaceOver(room)) return
    room.finished = this.context.clock.now()
    if (winner) void guard(this.keepRace(room, winner))
    else if (!racersOf(room).some(({ disconnected, isSimulated }) => !disconnected && !isSimulated)) void guard(this.end(running))
    void guard(this.keeper.save().then(() => this.tellRooms(room.language)))
  }

  private async keepRace(room: Room, winner: Member): Promise<void> {
    const { store } = this.context
    if (room.event) return countRoom(store, room)
    await keepRaceResult(store, room)
    if (room.match) await countRace(store, room.language, room.match.tournament, room.name, winner.key, room.finished!)
  }

  private async payPot(room: Room, winner: Member): Promise<void> {
    const { paid } = room
    room.paid = []
    try {
      await this.give(room, winner.key, 'pot', paid.length * room.settings.coinsRequired)
    } catch (error) {
      room.paid = paid
      throw error
    }
  }

  private async payBack(room: Room, keys: readonly string[]): Promise<void> {
    room.paid = room.paid.filter(key => !keys.includes(key))
    for (const key of keys) await guard(this.give(room, key, 'refund', room.settings.coinsRequired))
  }

  /**
   * Coins wait until the game has taken them, and whoever is there hears of them at once. A game that doesn't take gifts by their
   * name would take them twice.
   */
  private async give(room: Room, key: string, what: 'refund' | 'pot', amount: number): Promise<void> {
    const member = findMember(room, key)
    const isThere = member && !member.disconnected
    if (!isThere || member.takesGifts) await this.keep(room, key, what, amount)
    if (isThere) this.tell([member], 'pot-obtained', amount, nameOf(what, room))
  }

  private keep(room: Room, key: string, what: Payment, amount: number): Promise<void> {
    const { store, clock } = this.context
    return sendActions(store, key, room.language, [{ ...payments[what], type: 'coins', amount }], clock.now(), nameOf(what, room))
  }

  /** `next`: the room that took its place, with its password. */
  private async end(running: Running, next: readonly string[] = [], host?: string): Promise<void> {
    const { room } = running
    if (!this.keeper.running.delete(room.id)) return
    clearTimeout(running.telling)
    await this.payBack(room, room.paid)
    this.tell(
      room.members.filter(({ key }) => key !== host),
      'leave-match',
      ...next,
    )
    await this.keeper.remove(room)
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
}

/** The player knows of the fee. */
const payments = {
  fee: { action: 'remove', hideModal: true },
  refund: { action: 'add', comment: 'Your fee for a race was paid back.' },
  pot: { action: 'add', comment: 'You have won a race.' },
} as const
type Payment = keyof typeof payments
/** Each player has at most one of each in a race. */
const nameOf = (what: Payment, { seed }: Pick<Room, 'seed'>): string => `${what} ${seed}`

const kindOf = ({ match, event }: Creation): Room['kind'] => (event ? (match ? 'final' : 'heat') : match ? 'match' : 'free')

export const listOf = (language: string): string => `race rooms ${language}`
