import { refuse } from '../context'
import { keyOf } from '../players/players'
import { type Store, toJson } from '../store/store'
import { course, longText, name, optional, text } from './fields'
import { adds } from './limits'
import { request } from './request'

type Entry = { kind: 'new-user' | 'error'; player: string; language: string; details: object }

/** Keeps what a game has to tell, if its player exists. The words are anybody's: none of them may fill the database. */
async function log(store: Store, { kind, player, language, details }: Entry, now: number): Promise<true> {
  const text = toJson(details)
  if (text.length > 5_000) refuse(413)
  await store.query(`insert into logs (kind, player, language, details, created) select $1, key, $3, $4, $5 from players where key = $2`, [
    kind,
    player,
    language,
    text,
    now,
  ])
  return true
}

/** How new players find their way. */
export const logNewUserEvent = request(
  'log-new-user-event',
  {
    who: 'anyone',
    body: { username: name, language: course, fromToScreen: text },
    // Every step of a newcomer; without a token, so that a whole school counts as one.
    limit: adds(200_000, 1, { receiver: { field: 'username', most: 1200 } }),
    more: [
      'currentDate',
      'startDate',
      'xp',
      'level',
      'timeOnPreviousScreen',
      'referral',
      'tracker',
      'timeFromInstall',
      'timeFromInstallString',
    ],
  },
  async ({ body: { username, language, ...details }, store, now }) =>
    log(store, { kind: 'new-user', player: keyOf(username), language, details }, now),
)

/** What went wrong on a device, in its own words. */
export const logErrorEvent = request(
  'log-error-event',
  { who: 'player', body: { language: course, type: name, error: optional(longText), os: optional(name) }, limit: adds(60, 100) },
  async ({ body: { language, type, error = '', os }, player, store, now }) =>
    log(store, { kind: 'error', player: player.key, language, details: { type, error: error.slice(0, 2_000), os } }, now),
)
