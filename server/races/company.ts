import { WRONG_ANSWER_TIME } from '../../src/rules/battles/battleRecords'
import { SECOND } from '../../src/rules/clock'
import { type RaceSettings, UNFINISHED } from '../../src/rules/contests/raceRecords'
import { answer as thinkOf } from '../simulated/answers'
import { pick } from '../simulated/luck'
import { athletes, beastOf, findSimulated, homeOf, type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import { outlineRace, type QuestionList } from './questions'
import { answer, enter, findMember, type Member, type Room, racersOf } from './room'
import { roomKinds } from './roomKinds'

const MOST = 3
/** In a heat of the Verbathlon. */
const MOST_IN_HEAT = 7
const FIRST_COMES = 4 * SECOND
const BETWEEN = 5 * SECOND
/** The game shows each answer before it asks on. */
const SHOWN = 1.3 * SECOND
const WRONG = 3 * SECOND

/** Keeps the players of an open room company while a lane is free. Says whether somebody came. */
export function invite(room: Room, now: number): boolean {
  const { kind, lock, settings, started, created, members, language, seed, match } = room
  if (match && !started) return inviteOpponents(room, match.racers, now)
  if (!roomKinds[kind].hasCompany || lock || settings.coinsRequired > 0 || started) return false
  const guests = members.filter(({ isSimulated }) => isSimulated).length
  if (
    guests >= (room.event ? MOST_IN_HEAT : MOST) ||
    racersOf(room).length >= settings.players ||
    now < created + FIRST_COMES + guests * BETWEEN
  )
    return false
  const known = new Set(members.map(({ key }) => key))
  // The athletes race their own heats at that time.
  if (room.event) for (const { key } of athletes(language)) known.add(key)
  const player = pick(
    simulatedPlayers(language).filter(({ key }) => !known.has(key)),
    ...['racer', seed, guests],
  )
  const { key, username } = player
  const flag = homeOf(player)
  enter(room, { key, username, flag, id: `${username}-${created}`, icon: beastOf(player, now).img, isSimulated: true })
  return true
}

/** To the match of a tournament or to a final only its own racers come, and before it begins. */
function inviteOpponents(room: Room, racers: NonNullable<Room['match']>['racers'], now: number): boolean {
  const missing = racers.filter(({ key }) => findSimulated(key, room.language) && !findMember(room, key))
  if (missing.length === 0 || now < Math.min(room.created + FIRST_COMES, room.event?.begins ?? Number.POSITIVE_INFINITY)) return false
  for (const racer of missing) enter(room, { ...racer, id: `${racer.username}-${room.created}`, isSimulated: true })
  return true
}

type Thought = { isRight: boolean; ms: number }

function think(room: Room, racer: Member, { kinds }: QuestionList): Thought {
  const player = findSimulated(racer.key, room.language)
  const which = kinds[racer.questionIndex]
  if (!player || !which) return { isRight: false, ms: WRONG }
  const { time } = thinkOf(
    player,
    { which, startTime: 0, attacker: 0, sentenceMatches: [] },
    1,
    1,
    room.seed,
    racer.key,
    racer.questionIndex,
  )
  return time === WRONG_ANSWER_TIME ? { isRight: false, ms: WRONG } : { isRight: true, ms: time }
}

/** Simulated racers answer when they have thought about it. Says whether one did. */
export function answerInTime(room: Room, questions: QuestionList, now: number): boolean {
  if (!room.started || room.finished) return false
  let hasAnswered = false
  for (const racer of racersOf(room)) {
    if (!racer.isSimulated) continue
    racer.due ??= room.started + think(room, racer, questions).ms
    while (!racer.time && racer.due <= now) {
      answer(room, racer, think(room, racer, questions).isRight, racer.questionIndex + 1, questions, racer.due)
      racer.due += SHOWN + think(room, racer, questions).ms
      hasAnswered = true
    }
  }
  return hasAnswered
}

/** How many seconds simulated players take among themselves: the same race as beside real ones, with nobody who watches. */
export function raceAmongThemselves(
  { language, ...settings }: { language: string } & Pick<RaceSettings, 'type' | 'total'>,
  racers: readonly SimulatedPlayer[],
  seed: string,
): number[] {
  const room: Room = {
    ...{ id: '', name: '', admin: '', kind: 'heat', language, seed, created: 0, members: [], chat: [], paid: [] },
    settings: { ...settings, players: racers.length, grade: 'all', showFlags: true, coinsRequired: 0 },
  }
  const members = racers.map(({ key, username }) => enter(room, { key, username, id: username, icon: '', flag: '', isSimulated: true }))
  room.started = SECOND
  answerInTime(room, outlineRace(settings, seed), Number.POSITIVE_INFINITY)
  return members.map(({ time = UNFINISHED }) => time)
}
