import { setClassOf } from '../classes/members'
import { type Context, refuse } from '../context'
import type { Store } from '../store/store'
import type { Player } from './players'
import { sendActions } from './remoteActions'

/** The class at which the game shows its administrators' door. No form leads into it. */
const ADMIN_CLASS = 'Admin'

/** Administrators are known by a flag of their account, never by their class. */
export async function isAdmin(store: Store, player: Player): Promise<boolean> {
  const [account] = await store.query<{ is_admin: boolean }>('select is_admin from accounts where id = $1', [player.account_id])
  return account?.is_admin === true
}

export async function demandAdmin(store: Store, player: Player): Promise<void> {
  if (!(await isAdmin(store, player))) refuse(403)
}

/**
 * Marks the accounts of the players whom the settings name, and no others. A name counts only if its player exists by then. Without one
 * it is reported, and nobody can take it while the settings name it.
 */
export async function markAdmins({ store, clock, settings }: Context): Promise<void> {
  const now = clock.now()
  const players = await store.query<{ key: string }>('select key from players where key = any($1)', [settings.admins])
  const missing = settings.admins.filter(name => !players.some(({ key }) => key === name))
  if (missing.length > 0)
    console.error(
      `ADMINS names players who don't exist: ${missing.join(', ')}. Create them first, with these names left out, and start again.`,
    )
  await store.tx(async inner => {
    const changed = await inner.query<{ key: string; is_admin: boolean }>(
      `update accounts set is_admin = not is_admin from players
       where players.account_id = accounts.id and accounts.is_admin <> (players.key = any($1)) returning players.key, accounts.is_admin`,
      [settings.admins],
    )
    for (const { key, is_admin } of changed) {
      const comment = is_admin ? 'You are an administrator now.' : 'You are no longer an administrator.'
      const action = { action: 'set', type: 'class', amount: is_admin ? ADMIN_CLASS : '', comment } as const
      for (const { language } of await inner.query<{ language: string }>('select language from games where player = $1', [key])) {
        await setClassOf(inner, key, language, is_admin ? ADMIN_CLASS : null, now)
        await sendActions(inner, key, language, [action], now)
      }
    }
  })
}
