import { courseIds } from '../../content/courses'
import { MINUTE } from '../../src/rules/clock'
import { sentAt } from '../../src/rules/sentAt'
import { containsProfanity } from '../../src/rules/social/profanity'
import { isUserName } from '../../src/rules/social/userNames'
import { aside, readGame } from '../bodies/aside'
import { type Context, refuse } from '../context'
import { demandPassword } from '../identity/logins'
import type { Sender } from '../known'
import { demandGrowth } from '../limits'
import { findGame, userRecord } from '../players/games'
import { leaveGame } from '../players/leaving'
import { isOfficial } from '../players/names'
import { keepCounts } from '../players/places'
import { findPlayer, keyOf, lockPlayer, type Player, playerOf } from '../players/players'
import { keepStudent } from '../players/students'
import { summaryOf } from '../players/summary'
import { isSimulated } from '../simulated/players'
import { type Store, toJson } from '../store/store'
import { anything, course, devices, longText, name, number, optional, type Values } from './fields'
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

/** What a game tells of the copy that it sends, and of those that it has sent or taken before. */
const copyFields = {
  language: course,
  /** When the copy came that this game goes on from. */
  lastDataUpload: number,
  /** When the game sent copies of which it never heard: what is held may be one of them, and no newer game. */
  unansweredUploads: optional({ type: 'array', items: number }),
  /** The same for two games in which the same was played. */
  mark: optional(name),
}
type Upload = Values<typeof copyFields> & { isLogin?: unknown }
type Uploading = Pick<Context, 'store'> & { player: Player; now: number; sender: Sender; origin: string; body: Upload }

// A game that has grown for years is a few megabytes. It replaces the last one, and counts by what it is longer.
const uploads = changes(20, 16_000, { within: MINUTE })

/**
 * Keeps the player's game, unless a newer copy is held: that one goes back to the device.
 * A summary alone leaves the copy and its date as they are, so that no device takes an old copy for a newer one. So does a game in which
 * nothing was played since.
 */
export const updateUser = request(
  'update-user',
  { who: 'player', body: { ...copyFields, stored_data: longText, isLogin: optional(anything) }, limit: uploads, more: 'anything' },
  async asked => (await keepGame(asked, asked.body.stored_data))!,
)

/**
 * The last words of a page that is being closed, which can't send a long game. `news` is all of it but the statistics of items that weren't
 * answered since the copy that it goes on from: they are taken from there. Where another copy is held nothing changes.
 */
export const completeUser = request(
  'complete-user',
  { who: 'player', body: { ...copyFields, news: longText }, limit: uploads, more: 'anything' },
  async asked => {
    const { body, player, store, origin } = asked
    // An upload that the page had under way may arrive in between.
    for (let tries = 0; tries < 3; tries++) {
      const base = await findGame(store, player, body.language)
      if (!base?.stored_data) break
      const whole = await aside({ origin, name: player.key }, 'completed', { copy: base.stored_data, news: body.news })
      const kept = await keepGame(asked, whole, base.upload_date)
      if (kept) return kept
    }
    return refuse(409)
  },
)

/** `base`: the date of the only copy that this one may replace. Gives nothing where another one is held by now. */
async function keepGame({ body, player, store, now, sender, origin }: Uploading, sent: string, base?: number) {
  const { language, lastDataUpload, isLogin, unansweredUploads = [], mark = null } = body
  // Former versions replace at a log-in whatever is held. But another device may have played on while this one fetched its course.
  const isOnTop = isLogin === 'loggingIn' && mark === null
  const seen = sent && (await readGame({ origin, name: player.key }, sent))
  return store.tx(async inner => {
    await lockPlayer(inner, player.key)
    const [held] = await inner.query<{ upload_date: number; size: number; sent: number | null; mark: string | null }>(
      `select upload_date, octet_length(stored_data) as size, (summary -> 'sentAt')::float8 as sent, summary ->> 'mark' as mark from games
       where player = $1 and language = $2`,
      [player.key, language],
    )
    if (base !== undefined && held?.upload_date !== base) return undefined
    if (held?.size && !isOnTop && lastDataUpload < held.upload_date) {
      const game = () => findGame(inner, player, language)
      // Older servers haven't noted the time.
      const isOwnCopy = unansweredUploads.length > 0 && unansweredUploads.includes(held.sent ?? sentAt((await game())!.stored_data))
      if (!isOwnCopy && base !== undefined) refuse(409)
      if (!isOwnCopy) return { upload_date: held.upload_date, userData: [userRecord(player, (await game())!)] }
    }
    const isNew = sent !== '' && (mark === null || mark !== held?.mark)
    const stored_data = isNew ? sent : ''
    await demandGrowth(inner, sender, now, stored_data.length - (held?.size ?? 0))
    const upload_date = isNew || !held?.size ? Math.max(now, (held?.upload_date ?? 0) + 1) : held.upload_date
    await inner.query(
      `insert into games (player, language, stored_data, upload_date, summary, created) values ($1, $2, $3, $4, $5, $6)
       on conflict (player, language) do update set summary = games.summary || excluded.summary, upload_date = excluded.upload_date,
         stored_data = case when excluded.stored_data = '' then games.stored_data else excluded.stored_data end`,
      [player.key, language, stored_data, upload_date, toJson({ ...summaryOf(body), openedAt: now, ...(isNew && { ...seen, mark }) }), now],
    )
    await keepCounts(inner, player.key, language, body)
    await keepStudent(inner, player.key, language, body)
    return { success: true, upload_date }
  })
}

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
