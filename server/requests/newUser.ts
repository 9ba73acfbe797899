import { refuse } from '../context'
import { keyOf, playerOf } from '../players/players'
import { anything, name, optional, request } from '../request'
import { isSimulated } from '../simulated/players'
import { isTaken } from '../store/store'

type Body = { username: string; language: string; isOriginal?: string; deepLink?: string } & Record<string, unknown>

/** Creates a player, or a further course of one. Asked again by the same account, it answers as the first time. */
export const newUser = request<Body>(
  'account',
  { username: name, language: name, isOriginal: optional(anything), deepLink: optional(anything) },
  async ({ body: { username, language, isOriginal: _, ...summary }, account, store, now }) => {
    const key = keyOf(username)
    const own = await playerOf({ store }, account)
    if ((own && own.key !== key) || isSimulated(key)) refuse(401)
    try {
      if (!own) {
        await store.query('insert into players (key, username, account_id, created) values ($1, $2, $3, $4)', [
          key,
          username.trim(),
          account,
          now,
        ])
      }
    } catch (error) {
      if (isTaken(error)) refuse(401)
      throw error
    }
    await store.query('insert into games (player, language, summary, created) values ($1, $2, $3, $4) on conflict do nothing', [
      key,
      language,
      JSON.stringify({ ...summary, id_token: undefined }),
      now,
    ])
    return true
  },
)
