import { dayOf } from '../calendar/periods'
import type { Context } from '../context'
import type { Player } from '../players/players'
import { textOf } from '../values'

/** On how many days an account has asked for something, and the last of them. */
type Days = { days: number; last_day: number }
type Asker = { account: string; player?: Player; days: number }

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
  const [found] = await store.query<Player & Days & { session: string | null }>(
    `select players.*, clan_members.clan as clan_key, sessions.refresh as session, accounts.days, accounts.last_day
     from accounts
     left join sessions on sessions.account_id = accounts.id and sessions.refresh = $2
     left join players on players.account_id = accounts.id
     left join clan_members on clan_members.real_player = players.key and clan_members.language = $3 where accounts.id = $1`,
    [shown.account, shown.session, textOf(language)],
  )
  if (!found) return { account: shown.account, days: 0 }
  const { session, days, last_day, ...player } = found
  if (!session) return undefined
  const today = dayOf(now).id
  if (last_day < today)
    await store.query('update accounts set days = days + 1, last_day = $2 where id = $1 and last_day < $2', [shown.account, today])
  return { account: shown.account, player: player.key ? player : undefined, days: last_day < today ? days + 1 : days }
}
