import type { JoinedRace, RaceGrade, RaceMessage, RacePlayer, RaceQuestion, RoomEntry } from '../../rules/contests/raceRecords'
import { getFirstPlaceUsername, sortResults } from '../../rules/contests/races'
import { parseList } from '../../rules/json'
import { lookUp } from '../../rules/lookUp'

/** What a watched racer last answered, and where he is now. */
type Watched = {
  lastAnswer: string
  lastIndex: number
  player?: RacePlayer
  /** The watching has just begun, or moved on to another racer. */
  isSwitch?: boolean
}

/** The player's own finish. */
export type Placing = { rank: number | 'Unknown'; time: number; correct: number; incorrect: number; isOfficial: boolean }

/** What the race screen knows of the races. */
export type RaceState = {
  rooms: readonly RoomEntry[]
  /** The room that the player is in. */
  joinedRoom?: string
  players: readonly RacePlayer[]
  observers: readonly RacePlayer[]
  currentStandings: readonly RacePlayer[]
  /** The first question that somebody still has before them. */
  highestMatchIndex: number
  /** When the race began, for a racer. */
  started: number | false
  /** The race has begun, for whoever watches. */
  observerStarted: number | boolean
  startCountdown: boolean
  /** The question at which a racer who comes back goes on. A new object for each time. */
  indexOverride?: { index: number }
  isCurrentUserPlaying: boolean
  allPlayersFinished: boolean
  observingPlayer: string
  observingPlayerLastPosition?: Watched
  autoObserve: boolean
  /** Watching was asked for before the start. */
  preAutoObserve: boolean
  placingObj?: Placing
  disconnected: boolean
  chatArray: readonly RaceMessage[]
  chatLoading: boolean
  loading: boolean
  vocabArray: readonly RaceQuestion[]
  positionToWin: number
  totalSlots: number
  type: string
  showFlags: boolean
  raceGrade: RaceGrade
  coinsRequired: number
  /** When the race begins by itself. */
  begins?: number
  roomName: string
  isAdmin: boolean
  admin: string
  idRef: string
  isOfficial: boolean
  /** By user name in lower case: what was won on the way to a final. */
  points: Readonly<Record<string, number>>
}

export const noRace: RaceState = {
  rooms: [],
  players: [],
  observers: [],
  currentStandings: [],
  highestMatchIndex: 0,
  started: false,
  observerStarted: false,
  startCountdown: false,
  isCurrentUserPlaying: false,
  allPlayersFinished: false,
  observingPlayer: '',
  autoObserve: false,
  preAutoObserve: false,
  disconnected: false,
  chatArray: [],
  chatLoading: false,
  loading: false,
  vocabArray: [],
  positionToWin: 8,
  totalSlots: 0,
  type: 'all',
  showFlags: false,
  raceGrade: 'all',
  coinsRequired: 0,
  roomName: '',
  isAdmin: false,
  admin: '',
  idRef: '',
  isOfficial: false,
  points: {},
}

const NOBODY_RACES = 99_999

export const isNamed = (username: string) => {
  const name = username.toLowerCase()
  return (racer: Pick<RacePlayer, 'username'>) => racer.username.toLowerCase() === name
}

/** The room after an update of the server. Positions keep the time at which this game first saw them. */
export function acceptPositions(race: RaceState, members: Readonly<Record<string, RacePlayer>>, username: string, now: number) {
  const before = new Map(race.players.map(player => [player.username, player]))
  const all = Object.values(members).map(member => {
    const points = lookUp(race.points, member.username.toLowerCase())
    return points === undefined ? member : { ...member, points }
  })
  const players = all
    .filter(({ isPlaying }) => isPlaying)
    .map(racer => {
      const last = before.get(racer.username)
      return { ...racer, timestamp: last?.position === racer.position ? last.timestamp : now }
    })
  return {
    players,
    observers: all.filter(({ isPlaying, disconnected }) => !isPlaying && !disconnected),
    currentStandings: sortResults(players),
    highestMatchIndex: Math.min(NOBODY_RACES, ...players.map(({ questionIndex }) => questionIndex)),
    allPlayersFinished: players.every(({ time }) => time),
    isCurrentUserPlaying: players.some(isNamed(username)),
    disconnected: false,
  } satisfies Partial<RaceState>
}

/** What comes with the way into a room. The host's questions come with the start. */
export function joinedRoom(name: unknown, race: JoinedRace, isAdmin: unknown, admin: unknown, isCreated: boolean): Partial<RaceState> {
  const { finalists = [], alternates = [] } = race.finalistsAndAlternates ?? {}
  const known = finalists.length === 0 ? [] : isCreated ? finalists : [...finalists, ...alternates]
  return {
    ...(!isCreated && { vocabArray: parseList<RaceQuestion>(race.vocab) }),
    loading: false,
    positionToWin: race.total,
    totalSlots: race.players,
    type: race.type,
    raceGrade: race.grade,
    showFlags: race.showFlags,
    coinsRequired: race.coinsRequired || 0,
    roomName: String(name ?? ''),
    isAdmin: Boolean(isAdmin),
    admin: String(admin ?? ''),
    isOfficial: Boolean(race.verbathlonTitle),
    begins: race.begins,
    points: Object.fromEntries(known.map(({ username, points }) => [username.toLowerCase(), points])),
  }
}

/** The player's own place, once the server has given the time. */
export function placingOf({ currentStandings, isOfficial }: RaceState, own: RacePlayer | undefined): Placing | undefined {
  if (!own?.time) return undefined
  const place = currentStandings.findIndex(({ username }) => username === own.username)
  return {
    rank: place < 0 ? 'Unknown' : place + 1,
    time: Number(own.time),
    isOfficial,
    correct: own.correct,
    incorrect: own.incorrect,
  }
}

/** In the first seconds there is no leader worth following. */
const UNTIL_LEADER = 20_000

/** Whom to watch by itself: nobody in particular at first, then whoever leads. */
export const leaderOf = (players: readonly RacePlayer[], sinceStart: number): string | undefined =>
  sinceStart < UNTIL_LEADER ? undefined : getFirstPlaceUsername(players)
