import { challengeDenial } from '../../requests/arenaBattles'
import { type ArenaDefenses, askArenaDefenses, askArenaRankings, getUnseenAttacks, type RaceSchedule } from '../../requests/arenaTables'
import { logErrorEvent } from '../../requests/logs'
import { getServerTime } from '../../requests/serverTime'
import { defenseDeadline, getChallengesWon, removeExpiredDefenses } from '../../rules/battles/arenaMatches'
import type { SpentAttack } from '../../rules/battles/battleLaunch'
import type { AnswerRecord, MatchRecord } from '../../rules/battles/battleRecords'
import { endOfDay, HOUR, now, SECOND } from '../../rules/clock'
import { convertGradeToNumber } from '../../rules/course/grades'
import { checkForTitles, updateSavedTitles } from '../../rules/rewards/titleCheck'
import { getSpeechLevel } from '../../rules/school/institution'
import { isFree } from '../../state/isFree'
import { type PlayerSnapshot, playerSnapshot } from '../../state/playerSnapshot'
import type { Game } from '../game'
import { CancelNotification, ScheduleNotification } from '../reminders'

const ATTACKS_A_DAY = 8
const CLASS_ATTACKS_A_DAY = 3
/** The modal comes when no more than this is left for a defence. */
const REMINDER_OF_DEFENSE = 12 * HOUR
/** Races are for strong beasts. */
const LEVEL_FOR_RACES = 69

// ---------------------------------------------------------------- the day's attacks

export function checkArenaAttacksRefill(game: Game): void {
  if (now() > game.state.arenaAttacksNextFill) game.refillArenaAttacks()
}

/** Gives the attacks of a new day, once the server's day has ended. */
export async function refillArenaAttacks(game: Game): Promise<void> {
  const { state } = game
  const time = await game.reply(getServerTime(true)).catch((error: unknown) => {
    const reason = error instanceof Error ? error.message : undefined
    logErrorEvent(state, 'refillArenaAttacks', reason, state.username).catch(() => {})
  })
  if (!time || time <= state.arenaAttacksNextFill) return
  game.update({
    arenaAttacks: ATTACKS_A_DAY,
    evenArenaAttacks: ATTACKS_A_DAY,
    arenaAttacksMax: ATTACKS_A_DAY,
    evenArenaAttacksMax: ATTACKS_A_DAY,
    classArenaAttacks: CLASS_ATTACKS_A_DAY,
    dailyExtraAttacksUsed: 0,
    arenaAttacksNextFill: endOfDay(time),
  })
  game.saveGame()
}

const arenas = {
  arena: {
    counter: 'arenaAttacks',
    extraADay: 6,
    message: 'You can only use 6 extra arena attacks per day, you are at your maximum',
  },
  arenaClass: { counter: 'classArenaAttacks', extraADay: Number.POSITIVE_INFINITY, message: '' },
  evenArena: {
    counter: 'evenArenaAttacks',
    extraADay: 4,
    message: 'You can only use 4 extra arena attacks per day for Even Arena, you are at your maximum',
  },
} as const

/** Spends an attack of the day, or else an extra one. Tells whether the battle may start. */
export function useArenaAttack(game: Game, kind: keyof typeof arenas): boolean {
  const { counter, extraADay, message } = arenas[kind]
  const { arenaAttacksExtra, dailyExtraAttacksUsed, [counter]: left } = game.state
  if (left > 0) game.update({ [counter]: left - 1 })
  else if (arenaAttacksExtra <= 0) return false
  else if (kind === 'arenaClass') game.update({ arenaAttacksExtra: arenaAttacksExtra - 1 })
  else if (dailyExtraAttacksUsed < extraADay) {
    game.update({ arenaAttacksExtra: arenaAttacksExtra - 1, dailyExtraAttacksUsed: dailyExtraAttacksUsed + 1 })
  } else {
    game.setCustom('showAlert', message)
    return false
  }
  game.saveGame()
  return true
}

/** The server has refused the attack: what it took comes back. */
export function returnArenaAttack(game: Game, { kind, isExtra }: SpentAttack): void {
  const { counter } = arenas[kind]
  const { arenaAttacksExtra, dailyExtraAttacksUsed } = game.state
  if (!isExtra) game.update({ [counter]: game.state[counter] + 1 })
  else if (kind === 'arenaClass') game.update({ arenaAttacksExtra: arenaAttacksExtra + 1 })
  else game.update({ arenaAttacksExtra: arenaAttacksExtra + 1, dailyExtraAttacksUsed: Math.max(0, dailyExtraAttacksUsed - 1) })
  game.saveGame()
}

// ---------------------------------------------------------------- defences

/** Fetches what waits to be defended, and with it the titles and the next race. */
export async function getArenaDefenses(game: Game, evenArena = false): Promise<void> {
  const { state } = game
  const answer = await game.reply(askArenaDefenses(state, game.getAllUserInfoToUpdate(evenArena), evenArena)).catch(() => undefined)
  if (!answer) return
  if (answer === 'unreadable') {
    game.update({ arenaDefenses: [] })
    return
  }
  const { evenDefenses, schedule } = answer
  // A challenge is denied although the server hasn't heard of it yet.
  const denied = new Set(game.state.unsentResults.map(({ id }) => id))
  const defenses = answer.defenses.filter(defense => !denied.has(challengeDenial(defense.id).id))
  game.update({
    arenaDefenses: removeExpiredDefenses(defenses),
    warDefenses: defenses.filter(({ clan_war }) => clan_war),
    tournamentDefenses: defenses.filter(({ tournament_key }) => tournament_key),
    titles: earnedTitles(game, answer),
    ...(evenDefenses && { evenArenaDefenses: removeExpiredDefenses(evenDefenses) }),
    ...(schedule !== undefined && { nextVerbathlonTimestamp: nextRace(schedule) }),
  })
  if (schedule) remindOfRaces(game, schedule)
  game.showArenaDefenseModal()
  game.checkForStartingTitles()
}

function earnedTitles({ state }: Game, { leaderRows }: ArenaDefenses) {
  const titles = checkForTitles(
    leaderRows,
    state.achievements,
    state.beasts,
    state.spirits,
    convertGradeToNumber(state.grade),
    state.longestStreak,
    state.questionsAnsweredCorrectly,
    getSpeechLevel({ ...state.speechInstitution }, state.speechRoadLevel),
    state.dailyLoginStreak,
    state.classRank,
  )
  return [...titles, ...updateSavedTitles(state.savedTitles)]
}

function nextRace(schedule: RaceSchedule | null): number {
  if (!schedule || !['started', 'waiting'].includes(schedule.phase)) return 0
  const isUnderWay = now() > schedule.badge_start && now() < schedule.badge_end
  return isUnderWay ? Number.POSITIVE_INFINITY : schedule.next_run_timestamp
}

function remindOfRaces(game: Game, { next_run_timestamp: first, second_run: second }: RaceSchedule): void {
  const { verbathlonNotifications, nextVerbathlonTimestamp, curBeast, beasts } = game.state
  const isStrong = [curBeast, ...beasts].some(beast => beast && beast.level >= LEVEL_FOR_RACES)
  if (!verbathlonNotifications || nextVerbathlonTimestamp === Number.POSITIVE_INFINITY || !isStrong) return
  if (first && now() < first - SECOND) {
    CancelNotification('verbathlon')
    ScheduleNotification(first - SECOND, 'verbathlon', game.state.language)
  }
  if (second && now() < second) {
    CancelNotification('verbathlon2')
    ScheduleNotification(second, 'verbathlon2', game.state.language)
  }
}

/** Reminds of the oldest attack when its deadline comes near. */
export function showArenaDefenseModal(game: Game): void {
  const { modalClear, nextArenaDefenseModal, arenaDefenses } = game.state
  const [first, ...others] = arenaDefenses
  if (!modalClear || nextArenaDefenseModal >= now() || !isFree(game.state) || !first) return
  const defense = others.reduce((oldest, other) => (other.timestamp < oldest.timestamp ? other : oldest), first)
  const deadline = defenseDeadline(defense)
  if (deadline - now() >= REMINDER_OF_DEFENSE) return
  game.showModal('arenaDefenseModal', { defense })
  game.update({ nextArenaDefenseModal: deadline, modalClear: false })
}

type DefenseList = 'arenaDefenses' | 'evenArenaDefenses' | 'warDefenses' | 'tournamentDefenses'
const dropDefense = (game: Game, list: DefenseList, id: MatchRecord['id']): void =>
  game.update({ [list]: game.state[list].filter(defense => defense && defense.id !== id) })

/** A defence battle has been accepted by the server. A war's and a tournament's stand in the arena's list as well. */
export function removeDefense(game: Game, id: string): void {
  for (const list of ['arenaDefenses', 'evenArenaDefenses', 'warDefenses', 'tournamentDefenses'] as const) dropDefense(game, list, id)
}
/** A challenge that the player has dropped. @public */
export const removeArenaDefense = (game: Game, id: string): void => dropDefense(game, 'arenaDefenses', id)
export const removeWarDefense = (game: Game, id: string): void => dropDefense(game, 'warDefenses', id)
export const removeTournamentDefense = (game: Game, id: string): void => dropDefense(game, 'tournamentDefenses', id)

export const setUnseenAttacks = (game: Game, unseenAttacks: MatchRecord[]): void => game.update({ unseenAttacks })

/** Fetches how the player's battles have ended meanwhile, counts the challenges won, and shows them. Tells whether the server answered. */
export async function checkUnseenAttacks(game: Game, evenArena = false, isClass?: boolean): Promise<boolean> {
  const { username, class: className, gameScreen } = game.state
  const asker = { username, evenArena, ...(isClass && { isClass, className }) }
  const attacks = await game.reply(getUnseenAttacks(game.state, asker)).catch(() => undefined)
  if (!attacks) return false
  const won = getChallengesWon(attacks, username)
  if (won > 0) game.setAchievements('bwChallengesWon', won)
  // They are told once only, so they wait until the player is free, here or at the main menu.
  const show = (): unknown => {
    if (!isFree(game.state, gameScreen)) return game.after(SECOND, show)
    game.setUnseenAttacks(attacks)
    return game.showModal('arenaUnseenAttacks')
  }
  if (attacks.length > 0) game.after(SECOND, show)
  return true
}

// ---------------------------------------------------------------- tables and battles

/** Fetches a ranking table. Tells whether it has arrived. */
export async function getArenaRankings(game: Game, evenArena = false, isClass?: boolean): Promise<boolean> {
  const rows = await game.reply(askArenaRankings(game.state, game.getAllUserInfoToUpdate(evenArena, isClass))).catch(() => undefined)
  if (!rows) return false
  const own = rows.find(({ username }) => username === game.state.username) ?? {}
  const hasRows = rows.length > 0
  if (isClass) game.update({ classArenaRankings: rows, ...(hasRows && { classArenaUserData: own }) })
  else game.update({ arenaRankings: hasRows ? rows : [false], arenaRankingsLoaded: true, ...(hasRows && { arenaUserData: own }) })
  return true
}

/** The player as the arena's requests carry it along. */
export const getAllUserInfoToUpdate = ({ state }: Game, evenArena = false, isClass?: boolean): PlayerSnapshot =>
  playerSnapshot(state, evenArena, isClass)

/** Notes an answer of the running arena battle: the opponent will meet the same question. */
export function addQuestionToArena(game: Game, answer: AnswerRecord, time: number, isDefense: boolean | 'defense' = false): void {
  const list = isDefense ? 'arenaDefenseQuestions' : 'arenaQuestions'
  game.update({ [list]: [...game.state[list], { ...structuredClone(answer), attacker: time, sentenceMatches: [] }] })
}
