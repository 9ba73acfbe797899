import { isUserName } from '../../src/rules/userNames'
import { refuse } from '../context'
import { findPlayer, keyOf, lockPlayer, playerOf } from '../players/players'
import { summaryOf } from '../players/summary'
import { course, name, request } from '../request'
import { isSimulated } from '../simulated/players'
import { type Store, toJson } from '../store/store'
import { leaveFields } from '../tournaments/fields'

/** The game itself writes under this name. */
const GAME = 'quillmere'

type Body = { username: string; language: string } & Record<string, unknown>

/** Creates a player, or a further course of one. Asked again by the same account, it answers as the first time. */
export const newUser = request<Body>(
  'account',
  { username: { ...name, pattern: '\\S' }, language: course },
  async ({ body: { username, language, ...fields }, account, store, settings, now }) =>
    store.tx(async inner => {
      const key = keyOf(username)
      if (isSimulated(key) || key === GAME) refuse(401)
      const own = await playerOf(inner, account)
      if (own?.banned) refuse(403)
      if (own && own.key !== key) await giveUpUnplayed(inner, own.key)
      if (own?.key !== key && (!isUserName(username.trim()) || settings.admins.includes(key))) refuse(401)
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
async function giveUpUnplayed(store: Store, key: string): Promise<void> {
  await lockPlayer(store, key)
  const played = await store.query('select player from games where player = $1 and upload_date > 0', [key])
  if (played.length > 0) refuse(401)
  await leaveFields(store, key)
  await store.query('delete from players where key = $1', [key])
}
