import type { Context } from '../context'

const TRIES = 3
/** As long as the game makes its player wait. */
const PAUSE = 30_000

/** Three refused log-ins for one name or address, then a pause. */
export async function isPaused({ store, clock }: Context, tried: string): Promise<boolean> {
  const [row] = await store.query<{ count: number; until: number }>('select count, until from refused_logins where tried = $1', [tried])
  return row !== undefined && row.count >= TRIES && row.until > clock.now()
}

export async function countRefusal({ store, clock }: Context, tried: string): Promise<void> {
  await store.query(
    `insert into refused_logins values ($1, 1, $2)
     on conflict (tried) do update set count = case when refused_logins.until > $3 then refused_logins.count + 1 else 1 end, until = $2`,
    [tried, clock.now() + PAUSE, clock.now()],
  )
}

export const forgetRefusals = ({ store }: Context, tried: string): Promise<unknown> =>
  store.query('delete from refused_logins where tried = $1', [tried])
