import { alert } from '../kit/alerts'
import { clockServer } from '../platform/addresses'
import { inTime } from '../platform/timeLimit'
import { now } from '../rules/clock'
import type { Where } from './backendClient'
import type { Game } from './game'
import { ask, holdsNothing } from './requests'

const TIME_LIMIT = 20_000
/** A device whose clock is off by more can't take part in anything that depends on the date. */
const GREATEST_DIFFERENCE = 300_000

/** The server's time, once the device's clock has proved right. Otherwise the player is told, unless `silent`, and the promise fails. */
export async function getServerTime(silent = false): Promise<number> {
  const refuse = (message: string) => {
    if (!silent) alert(message)
    throw new Error(message)
  }
  const time = await fetchTime().catch(() =>
    refuse('You are not connected to the internet, you will not be able to collect time based rewards until you connect.'),
  )
  if (!time) return refuse('You must be connected to the internet to collect time based rewards.')
  const difference = Math.abs(now() - time)
  if (difference <= GREATEST_DIFFERENCE) return time
  return refuse(
    `Your phone date is not correctly set, go into settings and set it to the correct date or you will be banned from online play. Your date is off by ${Math.trunc(difference / 1000)} seconds`,
  )
}

const told = new WeakSet<Game>()

/** For what the game asks by itself, at every return to the menu: the player hears once that something is wrong, until it is right again. */
export async function checkServerTime(game: Game): Promise<number> {
  const isTold = told.has(game)
  told.add(game)
  const time = await game.reply(getServerTime(isTold))
  told.delete(game)
  return time
}

const fetchTime = (): Promise<number> =>
  inTime(TIME_LIMIT, async signal => {
    const headers = { 'Content-Type': 'application/json' }
    const response = await fetch(`${clockServer}api/quillmere/get-server-time`, { headers, signal })
    const time: unknown = await response.json()
    if (response.status >= 400 || (time && typeof time !== 'number')) throw new Error('No time')
    return Number(time)
  })

/** The class that the server has the player in: "" for none. */
export async function getUserClass(where: Where, username: string): Promise<string> {
  const answer = await ask<unknown>(where, 'get-user-class', { username }, { query: username })
  if (!Array.isArray(answer) || answer.length < 2 || typeof answer[0] !== 'string') throw new Error('No class')
  return answer[0]
}

export async function getClassCompetitionTotals<Totals>(where: Where, className: string, username: string): Promise<Totals> {
  const totals = await ask<Totals | null>(where, 'get-class-competition-totals', { className, username }, { token: true, query: username })
  if (holdsNothing(totals)) throw new Error('No totals')
  return totals as Totals
}
