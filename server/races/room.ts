import { HOUR, MINUTE, SECOND } from '../../src/rules/clock'
import { type RaceMessage, type RacePlayer, type RaceSettings, type RoomEntry, UNFINISHED } from '../../src/rules/contests/raceRecords'
import { sortResults, UNTIL_NEXT_QUESTION } from '../../src/rules/contests/races'
import type { Track } from '../verbathlon/events'
import type { QuestionList } from './questions'
import type { RoomKind } from './roomKinds'

export type Member = RacePlayer & {
  /** Of the player. */
  key: string
  /** Where the member is connected, and through which server. */
  socket?: string
  server?: string
  /** The game takes coins under a name: a gift that it was told of may come again. */
  takesGifts?: boolean
  /** Since when the connection is gone. */
  away?: number
  /** The player has closed the race: no lane waits for him when it begins. */
  hasLeft?: boolean
  /** A simulated racer, and when the next answer comes. */
  isSimulated?: true
  due?: number
  wroteAt?: number
  /** When nobody could have been shown the present question yet. */
  shown?: number
}

/** All that there is to know about a room but its questions, which follow from the settings and the seed. */
export type Room = {
  id: string
  kind: RoomKind
  name: string
  language: string
  /** The fingerprint of its password. */
  lock?: string
  settings: RaceSettings
  seed: string
  /** The user name of the host. */
  admin: string
  created: number
  started?: number
  finished?: number
  members: Member[]
  chat: RaceMessage[]
  /** The keys of the players whose fee is in the pot. */
  paid: string[]
  /** A match or a final: only these race, whoever else comes watches. */
  match?: { tournament: string; racers: { key: string; username: string; nickname?: string; icon: string; flag: string }[] }
  /** A run of the Verbathlon begins by itself. */
  event?: EventRun
}
export type EventRun = {
  track: Track
  week: number
  cycle: number
  title: string
  begins: number
  /** Of a final: the points with which its racers have come there, and those who race when one is missing, the best first. */
  finalists?: Qualified[]
  alternates?: Qualified[]
}
type Qualified = { key: string; username: string; points: number }

/** `password` as it was typed: whoever was in the room before is led into the new one with it. */
export type Creation = {
  name: string
  language: string
  settings: RaceSettings
  password?: string
  /** In the list it makes room for others. */
  behind?: boolean
  match?: Room['match']
  event?: EventRun
}

/** The racers see 3, 2, 1. */
const COUNTDOWN = 3500
/** So long a lost connection keeps its place. */
const PLACE_KEPT = { waiting: 30 * SECOND, racing: 45 * SECOND }
/** So long a room waits for its race. */
const LONGEST_WAIT = HOUR
/** Nobody takes longer for a step. */
const SLOWEST_STEP = MINUTE
const CHAT_KEPT = 100
/** What the quickest player needs for a right answer. Whoever taps anything may be lucky now and then. */
const quickest = { questions: 400, grammar: 400, sentences: 800, matching: 1500 }
const LUCK = SECOND

export const racersOf = ({ members }: Room): Member[] => members.filter(({ isPlaying }) => isPlaying)
export const findMember = ({ members }: Room, key: string): Member | undefined => members.find(member => member.key === key)
export const isHost = ({ admin }: Room, { username }: Pick<Member, 'username'>): boolean => admin === username
const isConnected = ({ disconnected, isSimulated }: Member) => !disconnected && !isSimulated

type Entrant = Pick<Member, 'key' | 'id' | 'username' | 'nickname' | 'icon' | 'flag' | 'socket' | 'server' | 'takesGifts' | 'isSimulated'>

/** Whoever comes back finds everything as it was. */
export function enter(room: Room, entrant: Entrant): Member {
  const known = findMember(room, entrant.key)
  if (known) {
    Object.assign(known, entrant, { disconnected: false, away: undefined, hasLeft: undefined })
    takeLane(room, known)
    return known
  }
  const member: Member = {
    ...entrant,
    isPlaying: false,
    disconnected: false,
    position: 0,
    questionIndex: 0,
    lastAnswer: '',
    correct: 0,
    incorrect: 0,
  }
  room.members.push(member)
  takeLane(room, member)
  return member
}

/** A lane for the member, if one is free or a simulated racer stands there. Says whether the member races. */
export function takeLane(room: Room, member: Member): boolean {
  const { started, settings, paid } = room
  if (member.isPlaying) return true
  if (started || (settings.coinsRequired > 0 && !paid.includes(member.key))) return false
  if (room.match && !room.match.racers.some(({ key }) => key === member.key)) return false
  const racers = racersOf(room)
  const guest = member.isSimulated ? undefined : racers.findLast(({ isSimulated }) => isSimulated)
  if (racers.length >= settings.players) {
    if (!guest) return false
    guest.isPlaying = false
  }
  member.isPlaying = true
  return true
}

/** The connection is gone. The place is kept for a while. */
export const lose = (member: Member, now: number, hasLeft = false): void =>
  void Object.assign(member, { disconnected: true, away: now, hasLeft, socket: undefined })

/** The host gives an observer the place of a racer. */
export function swap(room: Room, observer: string, racer: string): boolean {
  const [next, last] = [observer, racer].map(name => room.members.find(({ username }) => username === name))
  if (room.started || room.settings.coinsRequired > 0 || !next || !last || next.disconnected || next.isPlaying || !last.isPlaying)
    return false
  // The observer stands on the lane that becomes free.
  const members = [...room.members]
  members[room.members.indexOf(last)] = next
  members[room.members.indexOf(next)] = last
  Object.assign(room, { members })
  Object.assign(next, { isPlaying: true })
  Object.assign(last, { isPlaying: false })
  return true
}

/** Whoever has left can only watch. Whose line breaks just now still races, but the match of a tournament waits for both. */
export function begin(room: Room, now: number): boolean {
  const racers = racersOf(room).filter(({ hasLeft }) => !hasLeft)
  // The ten of a final may all be simulated: then it is raced for those who watch.
  if (room.started || racers.length === 0 || !(room.event ? room.members : racers).some(isConnected)) return false
  if (room.match && !room.event && racers.filter(({ disconnected }) => !disconnected).length < room.settings.players) return false
  for (const member of racersOf(room)) member.isPlaying = racers.includes(member)
  room.started = now + COUNTDOWN
  return true
}

/** When a run's time has come it begins. Places that finalists have left empty go to the best who are there. */
export function beginEvent(room: Room, now: number): boolean {
  const { event, match, started } = room
  if (!event || started || now < event.begins) return false
  for (const member of racersOf(room)) member.isPlaying = !member.hasLeft
  for (const { key } of event.alternates ?? []) {
    const member = findMember(room, key)
    if (!match || !member || member.disconnected || racersOf(room).length >= room.settings.players) continue
    const { username, icon, flag } = member
    match.racers.push({ key, username, icon, flag })
    takeLane(room, member)
  }
  return begin(room, now)
}

/**
 * Takes the one answer to the question that the racer is on. `next` is the question after it. Says whether it counted.
 *
 * All answers together can't come sooner than somebody could have read and given them. One alone can: on a bad line several arrive at once.
 */
export function answer(room: Room, racer: Member, isRight: boolean, next: number, { steps, kinds }: QuestionList, now: number): boolean {
  const { started, settings } = room
  if (!started || now < started || !racer.isPlaying || racer.time || next !== racer.questionIndex + 1) return false
  const soonest = (racer.shown ?? started) + (isRight ? quickest[kinds[racer.questionIndex]!] : 0)
  if (now < soonest - LUCK) return false
  racer.shown = soonest + UNTIL_NEXT_QUESTION
  const step = steps[racer.questionIndex] ?? 1
  racer.position = Math.max(0, racer.position + (isRight ? step : -step))
  racer.questionIndex = next
  racer.lastAnswer = isRight ? 'correct' : 'incorrect'
  racer[isRight ? 'correct' : 'incorrect']++
  if (racer.position >= settings.total) racer.time = (now - started) / SECOND
  else if (next >= steps.length) racer.time = UNFINISHED
  return true
}

export function write(room: Room, { username, icon }: Member, message: string): void {
  room.chat = [...room.chat, { username, icon, message }].slice(-CHAT_KEPT)
}

const isGone = ({ started }: Room, { away }: Member, now: number): boolean =>
  away !== undefined && now > away + (started ? PLACE_KEPT.racing : PLACE_KEPT.waiting)

/**
 * What time alone changes: who is away for too long loses the place, and no race goes on for ever. Whoever has raced stands in the results.
 * Says whether anything changed.
 */
export function passTime(room: Room, now: number): boolean {
  const { started, settings, members } = room
  const isOver = started !== undefined && now > started + settings.total * SLOWEST_STEP
  const late = started ? racersOf(room).filter(racer => !racer.time && (isOver || isGone(room, racer, now))) : []
  for (const racer of late) racer.time = UNFINISHED
  room.members = members.filter(member => (started && member.isPlaying) || !isGone(room, member, now))
  return late.length > 0 || room.members.length < members.length
}

/** Nobody needs the room any more: all have gone, or its race never began. */
export function isLeft(room: Room, now: number): boolean {
  const { started, finished, event, created, members } = room
  if (started && !finished) return false
  if (!started && !event && (now > created + LONGEST_WAIT || !members.some(member => isHost(room, member)))) return true
  return !members.some(member => !member.isSimulated && !isGone(room, member, now))
}

/** All racers have a time. */
export const isRaceOver = (room: Room): boolean => Boolean(room.started) && racersOf(room).every(({ time }) => time)

/** The first across the line, to whom the pot belongs. */
export const winnerOf = (room: Room): Member | undefined =>
  (sortResults(racersOf(room)) as Member[]).find(({ time }) => time && time < UNFINISHED)

/** The room as the list of open rooms shows it. */
export function entryOf({ lock, finished, name, created, settings, match, event }: Room): RoomEntry | undefined {
  if (lock || finished || event) return undefined
  const { type, coinsRequired } = settings
  return { room: name, whenCreated: created, type, coinsRequired, ...(match && { tournamentName: match.tournament }) }
}

/** What the others may know of a member. */
export function shownMember(member: Member): RacePlayer {
  const { id, username, nickname, icon, flag, isPlaying, disconnected, position, questionIndex, lastAnswer, correct, incorrect, time } =
    member
  return { id, username, nickname, icon, flag, isPlaying, disconnected, position, questionIndex, lastAnswer, correct, incorrect, time }
}
