/*
 * Reports two things to the server: a new player's moves between screens, and errors. The first is
 * sent without waiting and drops its failures, while the second hands its promise to the caller.
 */
import { Platform } from 'react-native'
import type { Fields } from '../../server/requests/contract'
import { secondsToDhms } from '../rules/texts/timeTexts'
import { ask, demandFilled, type Where } from './ask'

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
  // Both dates are in milliseconds: a difference of 90,500 gives 91 seconds.
  const seconds = Math.round((move.currentDate - move.startDate) / 1000)
  const fields: Fields<'log-new-user-event'> = { ...move, timeFromInstall: String(seconds), timeFromInstallString: secondsToDhms(seconds) }
  // Without this `catch`, a failed report would surface as an unhandled rejection.
  ask(where, 'log-new-user-event', fields, { query: move.username }).catch(() => {})
}

/**
 * Being `async`, it turns an error that `JSON.stringify` throws, as for a circular value, into a
 * rejected promise.
 */
export const logErrorEvent = async (where: Where, type: string, error: unknown, username: string): Promise<unknown> =>
  demandFilled(
    where,
    'log-error-event',
    { type, error: error === undefined ? undefined : JSON.stringify(error), username, os: Platform.OS },
    { query: username },
  )
