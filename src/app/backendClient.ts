import { Platform } from 'react-native'
import { now } from '../rules/clock'
import type { LanguageData } from '../rules/course'
import { parseJson, parseList } from '../rules/json'
import type { BeastRecord, MonthlyEvent, RemoteAction, ServerTime, SpiritRecord, WeeklyEvent } from '../rules/records'
import { secondsToDhms } from '../rules/timeTexts'
import { ask, askAtOnce, holdsNothing } from './requests'
import type { State } from './state'

/** Where a request goes and which course it is about: the game's state serves as it is. */
export type Where = Pick<State, 'server' | 'language'>

const dateText = () => new Date(now()).toISOString()

/** An answer that holds nothing is a failure. */
const full = <Answer>(answer: Answer | null | false): Answer => {
  if (holdsNothing(answer)) throw new Error('Empty answer')
  return answer as Answer
}

export type UploadAnswer = {
  success?: boolean
  upload_date?: ServerTime
  setUpload?: ServerTime
  userData?: UserRecord[]
}
/** A player's game as the server keeps it: `stored_data` is the state as JSON text. */
export type UserRecord = { username: string; language?: string; stored_data?: string; upload_date?: ServerTime; email?: string }

export const sendPlayer = async (where: Where, upload: { username: string; stored_data: string }): Promise<UploadAnswer> =>
  full(await ask<UploadAnswer | null>(where, 'update-user', upload, { token: true, query: upload.username }))

/** The same for a page that is being closed. */
export const sendPlayerAtOnce = (where: Where, upload: { username: string; stored_data: string }) =>
  askAtOnce<UploadAnswer | null>(where, 'update-user', upload, upload.username)?.then(full)

/** The game may start without newer course data: nobody waits long for them. */
const COURSE_TOKEN_LIMIT = 10_000

export async function getLanguageVocab(
  where: Where,
  dates: { dateUpdatedVocab: number; dateUpdatedBooks: number },
): Promise<LanguageData | false> {
  const answer = await ask<LanguageData | false | null>(where, 'get-language-vocab', dates, {
    token: true,
    query: `L=${where.language}`,
    tokenLimit: COURSE_TOKEN_LIMIT,
  })
  if (answer === false) return false
  return full(answer)
}

export async function getWeeklyEvent(where: Where): Promise<Partial<State>> {
  const events = await ask<WeeklyEvent[]>(where, 'get-weekly-event', { currentDate: dateText() }, { token: true })
  const [weeklyEvent, previous] = full(events)
  return {
    weeklyEvent,
    previousWeeklyEvent: previous ?? '',
    weeklyEventsAchievementsArray: parseList(weeklyEvent!.challenges),
    previousWeeklyEventRewardCollected: false,
    animateWeeklyEvents: true,
    weeklyEventsReset: Number(weeklyEvent!.date_cron_ends),
  }
}

export async function getMonthlyEvent(where: Where): Promise<Partial<State>> {
  const events = await ask<MonthlyEvent[]>(where, 'get-monthly-event', { currentDate: dateText() }, { token: true })
  const [monthlyEvent, previousMonthlyEvent] = full(events)
  return {
    monthlyEvent,
    previousMonthlyEvent,
    previousMonthlyEventRewardCollected: false,
    animateMonthlyEvents: true,
    monthlyEventsReset: Number(monthlyEvent!.end_time),
  }
}

export type CorrectTotals = {
  shouldDoWeekly: boolean
  correct: number
  incorrect: number
  shouldDoClass: boolean
  dailyIsA?: boolean
  weeklyIsA?: boolean
  dailyTotal: number
  weeklyTotal: number
  username: string
  className: string | null
  beast: BeastRecord | null
}
/** The server answers with the totals that it recorded. */
export async function sendCurrentCorrect(
  where: Where,
  { beast, ...totals }: CorrectTotals,
): Promise<{ weeklyTotal: number; dailyTotal: number }> {
  const fields = { ...totals, currentDate: dateText(), beast: beast && JSON.stringify(beast) }
  return full(await ask(where, 'submit-total-correct', fields, { token: true, query: totals.username }))
}

export async function updateLeaderBoard(where: Where, amount: number, type: string, username: string): Promise<number> {
  const fields = { amount, type, username, currentDate: dateText() }
  full(await ask(where, 'update-monthly-leaderboard', fields, { token: true, query: username }))
  return amount
}

type Move = {
  username: string
  fromToScreen: string
  currentDate: number
  startDate: number
  xp: number
  level: number
  timeOnPreviousScreen: number
  referral: string
  tracker: boolean
}
/** Tells how a new player finds the way. Nobody waits for it. */
export function logNewUserEvent(where: Where, move: Move): void {
  const seconds = Math.round((move.currentDate - move.startDate) / 1000)
  const fields = { ...move, timeFromInstall: String(seconds), timeFromInstallString: secondsToDhms(seconds) }
  ask(where, 'log-new-user-event', fields, { query: move.username }).catch(() => {})
}

export type RemoteRewards = {
  /** JSON text of one `RemoteAction` or of a list. */
  rewards?: string
  banned?: boolean
  classCompObject?: { daily_is_a?: boolean; weekly_is_a?: boolean }
  arrayOfNFTs?: SpiritRecord[]
}
export const askRemoteRewards = (where: Where, username: string, needToGetClassSource: boolean): Promise<RemoteRewards> =>
  ask(where, 'get-remote-rewards', { username, checkIfBanned: true, needToGetClassSource }, { token: true, query: username })

export function readRemoteActions({ rewards }: RemoteRewards): RemoteAction[] {
  const actions = parseJson(rewards) as RemoteAction | RemoteAction[] | undefined
  return actions ? [actions].flat() : []
}

export type Milestone = 'entrance' | 'graduation' | 'defeatedDirector' | 'speechGraduation' | 'legendarySpirit'
export async function postClassMilestone(where: Where, which: Milestone, username: string, className: string | null): Promise<true> {
  await ask(where, 'post-class-milestone', { which, username, className }, { token: true, query: `${username}/` })
  return true
}

export const logErrorEvent = async (where: Where, type: string, error: unknown, username: string): Promise<unknown> =>
  full(
    await ask(
      where,
      'log-error-event',
      { type, error: error === undefined ? undefined : JSON.stringify(error), username, os: Platform.OS },
      { token: true, query: username },
    ),
  )
