import { setClassOf } from '../classes/members'
import type { Context } from '../context'

/** The class at which the game shows its administrators' door. No form leads into it. */
const ADMIN_CLASS = 'Admin'

/**
 * Marks the accounts of the players whom the settings name, and no others. A name counts only if its player exists by then:
 * whoever registers it later gets nothing.
 */
export async function markAdmins({ store, clock, settings }: Context): Promise<void> {
  const now = clock.now()
  await store.tx(async inner => {
    const changed = await inner.query<{ key: string; is_admin: boolean }>(
      `update accounts set is_admin = not is_admin from players
       where players.account_id = accounts.id and accounts.is_admin <> (players.key = any($1)) returning players.key, accounts.is_admin`,
      [settings.admins],
    )
    for (const { key, is_admin } of changed) {
      const comment = is_admin ? 'You are an administrator now.' : 'You are no longer an administrator.'
      const action = { action: 'set', type: 'class', amount: is_admin ? ADMIN_CLASS : '', comment }
      for (const { language } of await inner.query<{ language: string }>('select language from games where player = $1', [key])) {
        await setClassOf(inner, key, language, is_admin ? ADMIN_CLASS : null, now)
        await inner.query('insert into remote_actions (player, language, action, created) values ($1, $2, $3, $4)', [
          ...[key, language, JSON.stringify(action), now],
        ])
      }
    }
  })
}
