import type { Context } from '../context'
import type { Player } from '../players/players'
import { textOf } from '../values'

type Asker = { account: string; player?: Player }

/**
 * Who shows an identity token. It ends with the session that it was made for; that of an account which is gone still names it, so that
 * a deletion whose answer was lost can be asked for again. The player comes with the clan of the course.
 */
export async function findAsker(
  { store, tokens }: Pick<Context, 'store' | 'tokens'>,
  token: unknown,
  now: number,
  language?: unknown,
): Promise<Asker | undefined> {
  const shown = tokens.read(token, now)
  if (!shown) return undefined
  const [found] = await store.query<Player & { session: string | null }>(
    `select players.*, clan_members.clan as clan_key, sessions.refresh as session from accounts
     left join sessions on sessions.account_id = accounts.id and sessions.refresh = $2
     left join players on players.account_id = accounts.id
     left join clan_members on clan_members.real_player = players.key and clan_members.language = $3 where accounts.id = $1`,
    [shown.account, shown.session, textOf(language)],
  )
  if (!found) return { account: shown.account }
  const { session, ...player } = found
  return session ? { account: shown.account, player: player.key ? player : undefined } : undefined
}
