import { type Context, refuse } from '../context'
import { isPassword } from './passwords'

const TRIES = 3
/** As long as the game makes its player wait. */
const PAUSE = 30_000

/**
 * Compares a typed password with the one kept. Three wrong ones for a name or address, and there is a pause. A try counts before
 * it is judged, so that a hundred at once are no more than three.
 */
export async function checkPassword(
  { store, clock }: Pick<Context, 'store' | 'clock'>,
  tried: string,
  typed: string,
  kept: string | null | undefined,
): Promise<'right' | 'wrong' | 'paused'> {
  const now = clock.now()
  const [tries] = await store.query<{ count: number }>(
    `insert into refused_logins as known values ($1, 1, $2) on conflict (tried) do update set
       count = case when known.until > $3 then known.count + 1 else 1 end,
       until = case when known.until > $3 and known.count >= $4 then known.until else excluded.until end
     returning count`,
    [tried, now + PAUSE, now, TRIES],
  )
  if (tries!.count > TRIES) return 'paused'
  if (!(await isPassword(typed, kept))) return 'wrong'
  await store.query('delete from refused_logins where tried = $1 or until <= $2', [tried, now])
  return 'right'
}

/** For the game's requests, which know refusals by their status. */
export async function demandPassword(...check: Parameters<typeof checkPassword>): Promise<void> {
  const outcome = await checkPassword(...check)
  if (outcome !== 'right') refuse(outcome === 'paused' ? 429 : 401)
}
