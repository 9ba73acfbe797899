import { endOfDay } from '../../src/rules/clock'
import { joinStreaks, type LoginStreak } from '../../src/rules/rewards/loginStreak'
import type { Store } from '../store/store'
import { toJson } from '../store/store'
import { findPlayer, lockPlayer } from './players'

/** Joins the days on which the player came to this device with those on all others. A clock that is ahead tells nothing. */
export async function keepLogins(store: Store, key: string, told: LoginStreak, now: number): Promise<LoginStreak | undefined> {
  return store.tx(async inner => {
    await lockPlayer(inner, key)
    const kept = (await findPlayer(inner, key))?.logins ?? undefined
    if (told.dailyLogin > endOfDay(now)) return kept
    const joined = kept ? joinStreaks(kept, told) : told
    if (kept?.dailyLogin !== joined.dailyLogin || kept.dailyLoginStreak !== joined.dailyLoginStreak) {
      await inner.query('update players set logins = $2 where key = $1', [key, toJson(joined)])
    }
    return joined
  })
}
