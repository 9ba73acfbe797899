import { refuse } from '../context'
import { countRefusal, forgetRefusals, isPaused } from '../identity/logins'
import { isPassword } from '../identity/passwords'
import { courseKey, findGame, findPlayer, keyOf, userRecord } from '../players/players'
import { anything, name, optional, request } from '../request'
import { isSimulated } from '../simulated/players'

export const doesUserExist = request<{ username: string }>('anyone', { username: name }, async ({ body, store }) =>
  Boolean(isSimulated(keyOf(body.username)) || (await findPlayer({ store }, body.username))),
)

/** A log-in by user name checks the password of the account that owns the player. */
export const getUserWithLogin = request<{ username: string; password: string }>(
  'anyone',
  { username: name, password: name },
  async ({ body: { username, password }, ...context }) => {
    const { store } = context
    const tried = `player:${keyOf(username)}`
    if (await isPaused(context, tried)) refuse(429)
    const player = await findPlayer(context, username)
    const [account] = await store.query<{ email: string | null; password: string | null }>(
      'select email, password from accounts where id = $1',
      [player?.account_id ?? ''],
    )
    if (!(await isPassword(password, account?.password)) || !player) {
      await countRefusal(context, tried)
      refuse(401)
    }
    await forgetRefusals(context, tried)
    const game = await findGame(context, player)
    return game ? [userRecord(player, game, account?.email)] : []
  },
)

export const getUserData = request<{ language?: string | null }>(
  'player',
  { language: optional(anything) },
  async ({ body: { language }, player, store }) => {
    const game = await findGame({ store }, player, language)
    return game ? [userRecord(player, game)] : []
  },
)

/** By course: whether the player has a game there, its grade and its right answers. */
export const getLanguages = request('player', {}, async ({ player, store }) => {
  const games = await store.query<{ language: string; summary: Record<string, unknown> }>(
    'select language, summary from games where player = $1',
    [player.key],
  )
  return Object.fromEntries(
    games.flatMap(({ language, summary }) => {
      const key = courseKey(language)
      return [
        [key, true],
        [`${key}_grade`, summary.grade ?? 0],
        [`${key}_questions_answered_correctly`, summary.questionsAnsweredCorrectly ?? 0],
      ]
    }),
  )
})

/**
 * Removes the player with every course, the classes that the player runs, and the account with every session. An account without
 * a player counts as done, so that a lost answer can be asked for again.
 */
export const deleteUser = request('account', {}, async ({ account, player, store }) =>
  store.tx(async inner => {
    await inner.query('delete from class_members where class in (select key from classes where creator = $1)', [player?.key ?? ''])
    await inner.query('delete from accounts where id = $1', [account])
    return true
  }),
)
