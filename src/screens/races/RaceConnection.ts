import { Platform } from 'react-native'
import { io, type Socket } from 'socket.io-client'
import type { Game } from '../../game/game'
import { alert } from '../../kit/frames/alerts'
import { getToken, heldToken } from '../../platform/identity'
import { ownCountry } from '../../platform/ownCountry'
import { Owner } from '../../platform/owner'
import { drawOne } from '../../rules/chance'
import { now, SECOND } from '../../rules/clock'
import type { JoinedRace, RaceGrade, RaceMessage, RacePlayer, RaceQuestion, RoomEntry } from '../../rules/contests/raceRecords'
import { parseList } from '../../rules/json'
import { lookUp } from '../../rules/lookUp'
import { screenOpenerOf } from '../../rules/screenProps'
import { acceptPositions, isNamed, joinedRoom, leaderOf, noRace, placingOf, type RaceState } from './raceState'

const COUNTDOWN = 3500
const LONGEST_DELAY = 30 * SECOND
/** An answer waits so long for a fresh token; then the last one has to do. */
const TOKEN_LIMIT = 3 * SECOND
/** So long an answer is on its way at most. */
const UNTIL_COUNTED = 4 * SECOND
const LONGEST_ANSWER = 20 * SECOND
const KEEP_ALIVE = 15 * SECOND
const DISCONNECTED = 'Disconnected.'

/** What opens a room. A match of a tournament brings its tournament along. */
type NewRoom = {
  roomName: string
  players: number
  type: string
  grade: RaceGrade
  total: number
  showFlags: boolean
  password?: string
  coinsRequired?: number | null
  match?: { tournament: string; timestamp: number; currentWins: number; round: number; users: readonly object[] }
  nickname?: string
}
type Joining = { roomName: string; password?: string; nickname?: string; onFailure?: () => void }

type Answer = [event: 'advance' | 'goBack', steps: number, next: number]

/** The race screen's line to the server: it knows the rooms and the race, and passes on what the player does. */
export class RaceConnection {
  state: RaceState = noRace
  private readonly owner = new Owner()
  private readonly watchers = new Set<() => void>()
  private readonly socket: Socket
  private delay = SECOND
  private isRetrying = false
  private hasStarted = false
  private startTime = 0
  /** Auto-observe follows the leader until the player picks somebody. */
  private isFollowing = false
  private isPicked = false
  /** All that the player has answered, by the place of the question. */
  private readonly answers: (Answer | undefined)[] = []
  private isCounting = false
  private stopWaiting?: () => void
  private lastSent: Promise<unknown> = Promise.resolve()

  constructor(private readonly game: Game) {
    const { server, server2 } = game.state
    // Whoever was in a room when the line broke is led back there by the server.
    const auth = (tell: (values: object) => void) =>
      void this.token().then(id_token => {
        const { joinedRoom: room, idRef: entrance } = this.state
        tell({ id_token, course: game.state.language, room, entrance, takesGifts: true })
      })
    this.socket = io(`${server2 || server}language-dash`, {
      auth,
      reconnectionDelay: SECOND,
      reconnectionDelayMax: 10 * SECOND,
      reconnectionAttempts: 100,
      forceNew: true,
      transports: ['websocket', 'polling'],
    })
    this.listen()
  }

  watch = (look: () => void): (() => void) => {
    this.watchers.add(look)
    return () => void this.watchers.delete(look)
  }

  close(): void {
    // What the line has lost comes with the other gifts.
    if (this.state.coinsRequired > 0) void this.game.takeGifts()
    this.owner.end()
    this.socket.off()
    this.socket.io.off()
    this.socket.close()
  }

  private update(change: Partial<RaceState>): void {
    if (change.loading !== undefined) this.limitWaiting(change.loading)
    this.state = { ...this.state, ...change }
    for (const look of this.watchers) look()
  }

  /** Nobody waits for ever for an answer that got lost. */
  private limitWaiting(isWaiting: boolean): void {
    this.stopWaiting?.()
    this.stopWaiting = isWaiting
      ? this.owner.after(LONGEST_ANSWER, () => {
          this.update({ loading: false })
          alert('Please check your internet connection and try again.')
        })
      : undefined
  }

  private token = async (): Promise<string | undefined> => getToken(this.game.state.server, TOKEN_LIMIT).catch(() => heldToken())

  /** Sends in the order of the presses, whichever token comes first. Says whether there was a token to send. */
  private send(event: string, ...values: unknown[]): Promise<boolean> {
    const token = this.owner.reply(this.token())
    const sent = this.lastSent.then(async () => {
      const id_token = await token
      if (id_token) this.socket.emit(event, ...values, id_token)
      return id_token !== undefined
    })
    this.lastSent = sent
    return sent
  }

  // ---------------------------------------------------------------- what the server says

  private listen(): void {
    const { socket } = this
    socket.on('connect', () => void this.send('join-room-sub', this.game.state.language))
    socket.on('update-rooms', (rooms: Record<string, RoomEntry>) =>
      this.update({ rooms: Object.values(rooms).sort((one, other) => other.whenCreated - one.whenCreated) }),
    )
    socket.on('update-positions', this.positions)
    socket.on('new-message', (chatArray: RaceMessage[]) => this.update({ chatArray }))
    socket.on('start-success', (text?: string) => {
      const vocabArray = parseList<RaceQuestion>(text)
      this.update({ loading: false, ...(vocabArray.length > 0 && { vocabArray }) })
    })
    // A player may have paid before the line broke: the pot finds him all the same.
    socket.on('pot-obtained', (coins: number, gift?: string) => this.game.takeGift(gift, () => this.game.payCoins(coins, 'wonCoins')))
    socket.on('leave-match', this.leave)
    socket.on('disconnect', () => {
      if (!this.state.joinedRoom) return
      this.update({ disconnected: true, loading: false, chatLoading: false })
      this.game.setCustom('showAlert', DISCONNECTED)
      this.retry()
    })
    const fail = () => {
      this.update({ loading: false, chatLoading: false })
      if (Platform.OS === 'ios') this.game.setCustom('showAlert', 'Connection error. Trying to reconnect...')
      this.retry()
    }
    socket.on('connect_error', fail)
    socket.io.on('reconnect_failed', fail)
    if (Platform.OS === 'ios') socket.once('update-positions', () => this.owner.every(KEEP_ALIVE, () => socket.emit('ping')))
  }

  /** Beside the connection's own tries: these go on for ever, and with a fresh token. */
  private retry(): void {
    if (this.isRetrying) return
    this.isRetrying = true
    if (this.delay < LONGEST_DELAY) this.delay *= 2
    this.owner.after(this.delay, () => {
      this.isRetrying = false
      this.socket.connect()
    })
  }

  private positions = (members?: Record<string, RacePlayer>, present: object = {}, start?: number): void => {
    const { username } = this.game.state
    if (!members || !Object.hasOwn(present, username)) return
    const wasAway = this.state.disconnected
    if (wasAway && this.game.state.showAlert === DISCONNECTED) this.game.setCustom('showAlert', '')
    const change = acceptPositions(this.state, members, username, now())
    this.update({ ...change, ...(change.isCurrentUserPlaying && { autoObserve: false }) })
    if (wasAway) this.sendUncounted()
    const hasSwitched = this.follow()
    if (start) this.start(start)
    if (!hasSwitched) this.replay()
    const placing = this.state.placingObj ?? placingOf(this.state, lookUp(members, username))
    if (placing && !this.state.placingObj) this.owner.after(500, () => !this.state.placingObj && this.update({ placingObj: placing }))
  }

  private start(start: number): void {
    const { players, isCurrentUserPlaying: isRacing } = this.state
    const own = players.find(isNamed(this.game.state.username))
    const isFirst = !this.hasStarted
    this.hasStarted = true
    if (players.every(({ position }) => position === 0) && !(isFirst && own?.questionIndex)) {
      if (!this.state.startCountdown) this.countDown(start, isRacing)
    } else if (isRacing && isFirst) {
      this.startTime = now()
      this.update({ started: start, indexOverride: { index: own?.questionIndex ?? 0 } })
    } else {
      this.startTime ||= now()
      if (!isRacing) this.update({ observerStarted: start })
    }
  }

  private countDown(start: number, isRacing: boolean): void {
    this.update({ startCountdown: true })
    this.owner.after(COUNTDOWN, () => {
      this.startTime = now()
      this.update({ started: isRacing && start, observerStarted: start })
      if (!this.state.preAutoObserve || isRacing) return
      this.owner.after(500, () => {
        this.update({ preAutoObserve: false })
        this.setAutoObserve(true)
      })
    })
  }

  private leave = (room?: string | null, password?: string | null, why = 'All active players left the match.'): void => {
    const { gameScreenProps } = this.game.state
    const { previousScreen = 'battleOnline' } = screenOpenerOf<'verbathlon'>(gameScreenProps)
    if (!room) this.game.setCustom('showAlert', why)
    this.game.setScreen(previousScreen, gameScreenProps && { ...gameScreenProps, autoJoin: room, password })
  }

  // ---------------------------------------------------------------- into a room

  createRoom = (room: NewRoom): Promise<void> => {
    const { match, roomName, password } = room
    const { country, language } = this.game.state
    const ofMatch = [match?.tournament, match?.timestamp, match?.currentWins, match?.round, match?.users, room.nickname]
    const settings = [room.players, room.type, room.grade, language, room.total, room.showFlags, ownCountry(country).flag]
    const fail = (text: string) => alert(match ? 'Unable to join match, please check your internet and try again.' : text)
    const offline = () => alert('Unable to create, check internet and try again.')
    return this.enter(roomName, ['isCreated', ...settings, password, ...ofMatch], [match ? null : (room.coinsRequired ?? 0)], fail, offline)
  }

  joinRoom = ({ roomName, password, nickname, onFailure }: Joining): Promise<void> => {
    const { country, language } = this.game.state
    const values = [false, null, null, null, language, null, null, ownCountry(country).flag, password, ...Array(5).fill(null), nickname]
    return this.enter(roomName, values, [], text => (onFailure ? onFailure() : alert(text)), onFailure)
  }

  private async enter(room: string, values: unknown[], last: unknown[], fail: (text: string) => void, offline?: () => void) {
    const { username, curBeast } = this.game.state
    const idRef = `${username}-${now()}`
    this.update({ loading: true, idRef })
    const id_token = await this.owner.reply(this.token())
    if (!id_token) {
      this.update({ loading: false })
      return offline?.()
    }
    const { socket } = this
    const succeed = (name: unknown, race: JoinedRace, isAdmin: unknown, admin: unknown) => {
      socket.off('join-failure', refuse)
      this.update({ joinedRoom: room, ...joinedRoom(name, race, isAdmin, admin, values[0] === 'isCreated') })
      this.game.setIsInLiveDash(true)
    }
    const refuse = (text: string) => {
      socket.off('join-success', succeed)
      this.update({ loading: false })
      fail(text)
    }
    socket.off('join-success').off('join-failure')
    socket.once('join-success', succeed).once('join-failure', refuse)
    const given = values.map(value => (value === '' || value === undefined ? null : value))
    socket.emit('join-race', username, idRef, curBeast.img, room, ...given, id_token, ...last)
  }

  // ---------------------------------------------------------------- in the waiting room

  beginMatch = (): void => {
    this.request('start-match', 'start-failure', 'start-success', () => {})
  }

  payFee = (): void => {
    const { coinsRequired } = this.state
    const missing = coinsRequired - this.game.state.coins
    if (missing > 0) {
      this.game.setCustom('showAlert', `You don't have enough coins, you need ${missing} more to join this match.`)
    } else
      this.request('pay-fee', 'pay-fee-failure', 'pay-fee-success', gift =>
        this.game.takeGift(gift, () => this.game.payCoins(coinsRequired)),
      )
  }

  private request(event: string, failure: string, success: string, done: (answer?: string) => void): void {
    const { socket } = this
    const succeed = (answer?: string) => {
      socket.off(failure, fail)
      this.update({ loading: false })
      done(answer)
    }
    const fail = (text: string) => {
      socket.off(success, succeed)
      this.update({ loading: false })
      alert(text)
    }
    this.update({ loading: true })
    socket.once(success, succeed).once(failure, fail)
    socket.emit(event, this.game.state.username)
  }

  addUserToPlay = (observer: string, racer: string): Promise<boolean> => this.send('add-user-to-play', observer, racer)

  postMessage = async (message: string): Promise<boolean> => {
    const { username, curBeast } = this.game.state
    const { socket } = this
    this.update({ chatLoading: true })
    const answer = new Promise<boolean>(tell => {
      const end = (accepted: boolean) => {
        socket.off('post-message-success', accept).off('post-message-failure', refuse).off('disconnect', refuse)
        tell(accepted)
      }
      const accept = () => end(true)
      const refuse = () => end(false)
      socket.once('post-message-success', accept).once('post-message-failure', refuse).once('disconnect', refuse)
    })
    const isSent = await this.send('post-message', username, curBeast.img, message)
    const isAccepted = isSent && (await this.owner.reply(answer))
    this.update({ chatLoading: false })
    if (isSent && !isAccepted) alert('Unable to send message.')
    return isAccepted
  }

  // ---------------------------------------------------------------- the race

  answerCorrect = (steps: number, next: number): Promise<void> => this.answer(['advance', steps, next])
  answerIncorrect = (steps: number, next: number): Promise<void> => this.answer(['goBack', steps, next])

  /** The own lane moves at once; the server's next update puts it right. */
  private async answer(answer: Answer): Promise<void> {
    const [event, steps, next] = answer
    this.answers[next - 1] = answer
    this.countLater()
    if (!(await this.send(...answer))) return
    const by = event === 'advance' ? steps : -steps
    const players = this.state.players.map(racer =>
      racer.id === this.state.idRef ? { ...racer, position: Math.max(0, racer.position + by) } : racer,
    )
    this.update({ players })
  }

  private countLater(): void {
    if (this.isCounting) return
    this.isCounting = true
    this.owner.after(UNTIL_COUNTED, () => {
      this.isCounting = false
      this.sendUncounted()
    })
  }

  /** An answer that a broken line has lost holds up all that follow. One that comes twice counts once. */
  private sendUncounted(): void {
    const own = this.state.players.find(isNamed(this.game.state.username))
    const left = this.answers.slice(own?.questionIndex)
    if (!own || own.time || left.length === 0 || !this.socket.connected) return
    for (const answer of left) if (answer) void this.send(...answer)
    this.countLater()
  }

  // ---------------------------------------------------------------- watching others

  /** `isByHand`: the player picked somebody while the leader was followed. */
  setObservingPlayer = (username: string, isByHand = false): void => {
    const player = this.state.players.find(isNamed(username))
    if (isByHand) this.isPicked = true
    this.update({
      observingPlayer: username,
      observingPlayerLastPosition: {
        lastAnswer: player?.lastAnswer ?? '',
        lastIndex: player?.questionIndex ?? 0,
        player,
        isSwitch: true,
      },
    })
  }

  stopObserving = (): void => {
    this.isPicked = false
    this.update({ observingPlayer: '', observingPlayerLastPosition: undefined })
  }

  setAutoObserve = (autoObserve: boolean): void => {
    this.update({ autoObserve })
    if (!autoObserve) {
      this.isFollowing = false
      this.update({ preAutoObserve: false })
      this.stopObserving()
    } else if (!this.hasStarted || !this.startTime) this.update({ preAutoObserve: true })
    else {
      this.isFollowing = true
      const running = this.state.players.filter(({ time }) => !time)
      const chosen = leaderOf(this.state.players, now() - this.startTime) ?? (running.length > 0 ? drawOne(running).username : '')
      if (chosen) this.setObservingPlayer(chosen)
    }
  }

  /** Moves on to a new leader. Says whether it did. */
  private follow(): boolean {
    if (!this.isFollowing || this.isPicked) return false
    const leader = leaderOf(this.state.players, now() - this.startTime)
    if (leader === '') this.setAutoObserve(false)
    if (!leader || leader === this.state.observingPlayer) return false
    this.setObservingPlayer(leader)
    return true
  }

  /** Shows the answer that the watched racer has given since. */
  private replay(): void {
    const { observingPlayer, observingPlayerLastPosition: last, players } = this.state
    const player = observingPlayer ? players.find(isNamed(observingPlayer)) : undefined
    if (!player || player.questionIndex === last?.lastIndex) return
    this.update({ observingPlayerLastPosition: { lastAnswer: player.lastAnswer, lastIndex: player.questionIndex, player } })
  }
}
