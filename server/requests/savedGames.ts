import { courseIds } from '../../content/courses'
import { MINUTE } from '../../src/rules/clock'
import { sentAt } from '../../src/rules/sentAt'
import { containsProfanity } from '../../src/rules/social/profanity'
import { isUserName } from '../../src/rules/social/userNames'
import { readGame } from '../bodies/aside'
import { refuse } from '../context'
import { demandPassword } from '../identity/logins'
import { demandGrowth } from '../limits'
import { findGame, userRecord } from '../players/games'
import { leaveGame } from '../players/leaving'
import { isOfficial } from '../players/names'
import { keepCounts } from '../players/places'
import { findPlayer, keyOf, lockPlayer, playerOf } from '../players/players'
import { keepStudent } from '../players/students'
import { summaryOf } from '../players/summary'
import { isSimulated } from '../simulated/players'
import { type Store, toJson } from '../store/store'
import { anything, course, devices, longText, name, number, optional } from './fields'
import { adds, changes, reads } from './limits'
import { request } from './request'

/** Creates a player, or a further course of one. Asked again by the same account, it answers as the first time. */
export const newUser = request(
  'new-user',
  { who: 'account', body: { username: { ...name, pattern: '\\S' }, language: course }, limit: adds(60, 50), more: 'anything' },
  async ({ body: { username, language, ...fields }, account, store, settings, now }) =>
    store.tx(async inner => {
      const key = keyOf(username)
      if (isSimulated(key)) refuse(401)
      const own = await playerOf(inner, account)
      if (own?.banned) refuse(403)
      if (own && own.key !== key) await giveUpUnplayed(inner, own.key, now)
      const isAllowed = isUserName(username.trim()) && !containsProfanity(username) && !isOfficial(key) && !settings.admins.includes(key)
      if (own?.key !== key && !isAllowed) refuse(401)
      if (own?.key !== key) await create(inner, key, username.trim(), account, now)
      await inner.query('insert into games (player, language, summary, created) values ($1, $2, $3, $4) on conflict do nothing', [
        key,
        language,
        toJson(summaryOf(fields)),
        now,
      ])
      return true
    }),
)

async function create(store: Store, key: string, username: string, account: string, now: number): Promise<void> {
  await store.query(
    `insert into players (key, username, account_id, created) select $1, $2, id, $4 from accounts where id = $3
     on conflict do nothing`,
    [key, username, account, now],
  )
  if ((await findPlayer(store, key))?.account_id !== account) refuse(401)
}

/**
 * Whoever got no answer to the first creation may come back with another name: a player who was never uploaded makes room for it.
 * One who has played stays, and the account with them.
 */
async function giveUpUnplayed(store: Store, key: string, now: number): Promise<void> {
  await lockPlayer(store, key)
  const played = await store.query('select player from games where player = $1 and upload_date > 0', [key])
  if (played.length > 0) refuse(401)
  await leaveGame(store, key, now)
  await store.query('delete from players where key = $1', [key])
}

/**
 * Keeps the player's game, unless a newer copy is held: that one goes back to the device.
 * A summary alone leaves the copy and its date as they are, so that no device takes an old copy for a newer one.
 */
export const updateUser = request(
  'update-user',
  {
    who: 'player',
    body: {
      language: course,
      stored_data: longText,
      lastDataUpload: number,
      isLogin: optional(anything),
      /** When the game sent copies of which it never heard: what is held may be one of them, and no newer game. */
      unansweredUploads: optional({ type: 'array', items: number }),
    },
    // A game that has grown for years is a few megabytes. It replaces the last one, and counts by what it is longer.
    limit: changes(20, 16_000, { within: MINUTE }),
    more: 'anything',
  },
  async ({
    body: { language, stored_data, lastDataUpload, isLogin, unansweredUploads = [], ...fields },
    player,
    store,
    now,
    sender,
    origin,
  }) => {
    const summary = { ...summaryOf(fields), ...(stored_data && (await readGame({ origin, name: player.key }, stored_data))) }
    return store.tx(async inner => {
      await lockPlayer(inner, player.key)
      const [held] = await inner.query<{ upload_date: number; size: number; sent: number | null }>(
        `select upload_date, octet_length(stored_data) as size, (summary -> 'sentAt')::float8 as sent from games
         where player = $1 and language = $2`,
        [player.key, language],
      )
      if (held?.size && isLogin !== 'loggingIn' && lastDataUpload < held.upload_date) {
        const game = () => findGame(inner, player, language)
        // Older servers haven't noted the time.
        const isOwnCopy = unansweredUploads.length > 0 && unansweredUploads.includes(held.sent ?? sentAt((await game())!.stored_data))
        if (!isOwnCopy) return { upload_date: held.upload_date, userData: [userRecord(player, (await game())!)] }
      }
      await demandGrowth(inner, sender, now, stored_data.length - (held?.size ?? 0))
      const upload_date = Math.max(now, (held?.upload_date ?? 0) + 1)
      await inner.query(
        `insert into games (player, language, stored_data, upload_date, summary, created) values ($1, $2, $3, $4, $5, $6)
         on conflict (player, language) do update set summary = games.summary || excluded.summary,
           stored_data = case when excluded.stored_data = '' then games.stored_data else excluded.stored_data end,
           upload_date = case when excluded.stored_data = '' and games.stored_data <> '' then games.upload_date else excluded.upload_date end`,
        [player.key, language, stored_data, upload_date, toJson(summary), now],
      )
      await keepCounts(inner, player.key, language, fields)
      await keepStudent(inner, player.key, language, fields)
      return { success: true, upload_date }
    })
  },
)

/** A log-in by user name checks the password of the account that owns the player. Without a game in that course it gives the last one. */
export const getUserWithLogin = request(
  'get-user-with-login',
  {
    who: 'anyone',
    body: { username: name, password: name, language: optional({ enum: [...courseIds, null] }), devices: optional(devices) },
    limit: reads,
  },
  async ({ body: { username, password, language, devices }, store, clock, tokens, origin, isLetIn }) => {
    const player = await findPlayer(store, username)
    const [account] = await store.query<{ id: string; email: string | null; password: string | null }>(
      'select id, email, password from accounts where id = $1',
      [player?.account_id ?? ''],
    )
    await demandPassword(
      { store, clock, tokens, origin, isLetIn },
      { name: `player:${keyOf(username)}`, typed: password, account, devices },
    )
    // Only who knows the password hears of the ban.
    if (player?.banned) refuse(403)
    const game = player && ((await findGame(store, player, language)) ?? (await findGame(store, player)))
    return game ? [userRecord(player, game, account?.email)] : []
  },
)

/** The player's game in a course, or without one the game played last. */
export const getUserData = request(
  'get-user-data',
  {
    who: 'player',
    body: { language: optional({ enum: [...courseIds, null] }) },
    limit: reads,
    more: ['isSwitchingLanguages', 'isLogginIn'],
  },
  async ({ body: { language }, player, store }) => {
    const game = await findGame(store, player, language)
    return game ? [userRecord(player, game)] : []
  },
)
