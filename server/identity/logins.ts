import { SECOND } from '../../src/rules/clock'
import { type Context, refuse } from '../context'
import { pauseFor } from '../limits'
import { isPassword } from './passwords'

const TRIES = 3
/** Like the game's own pause it counts from the first try. */
const PAUSE = 30 * SECOND

type Outcome = { is: 'right' | 'wrong' } | { is: 'paused'; seconds: number; isCrowded?: boolean }

type Place = Pick<Context, 'store' | 'clock' | 'tokens'> & { origin: string; isLetIn?: boolean }
type Try = {
  /** What the pause is for: a name or address. */
  name: string
  typed: string
  account?: { id: string; password: string | null }
  /** The marks of the accounts that the device was signed in to. */
  devices?: readonly string[]
}

/**
 * Compares a typed password with the one kept. Three wrong ones for a name or address, and there is a pause for whoever typed them: the
 * owner's own devices go on, whatever others have typed in the same network. A try counts before it is judged, so that a hundred at once
 * are no more than three.
 */
export async function checkPassword(
  { store, clock, tokens, origin, isLetIn = false }: Place,
  { name, typed, account, devices = [] }: Try,
): Promise<Outcome> {
  const now = clock.now()
  const kept = account?.password
  const isKnown = Boolean(account && kept && devices.includes(tokens.deviceMark(account.id, kept)))
  const tried = `${name} ${isKnown ? 'known ' : ''}${origin}`
  const isCounted = !isKnown && !isLetIn
  const pause = isCounted ? await pauseFor(store, 'passwords', origin, now) : 0
  if (pause > 0) return { is: 'paused', seconds: pause, isCrowded: true }
  const [tries] = await store.query<{ count: number; until: number }>(
    `insert into refused_logins as known values ($1, 1, $2) on conflict (tried) do update set
       count = case when known.until > $3 then known.count + 1 else 1 end,
       until = case when known.until > $3 then known.until else excluded.until end
     returning count, until`,
    [tried, now + PAUSE, now],
  )
  if (tries!.count > TRIES) return { is: 'paused', seconds: Math.ceil((tries!.until - now) / SECOND) }
  // What was right doesn't count, nor what was never judged.
  const takeBack = async () => {
    await store.query('update refused_logins set count = count - 1 where tried = $1', [tried])
    if (isCounted) await pauseFor(store, 'passwords', origin, now, -1)
  }
  const isRight = await isPassword({ origin, name }, typed, kept).catch(async error => {
    await takeBack()
    throw error
  })
  if (!isRight) return { is: 'wrong' }
  await takeBack()
  await store.query('delete from refused_logins where tried = $1 or until <= $2', [tried, now])
  return { is: 'right' }
}

/** For the game's requests, which know refusals by their status. */
export async function demandPassword(...check: Parameters<typeof checkPassword>): Promise<void> {
  const outcome = await checkPassword(...check)
  if (outcome.is === 'paused') refuse(429, outcome.seconds, outcome.isCrowded)
  if (outcome.is === 'wrong') refuse(401)
}
