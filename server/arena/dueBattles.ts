import { HOUR } from '../../src/rules/clock'
import { defend } from '../simulated/defence'
import { findSimulated } from '../simulated/players'
import type { Store } from '../store/store'
import { lockBattle } from './battles'
import { finish } from './ending'

/** So many are ended before an answer. */
const FEW = 20
const catchingUp = new WeakSet<Store>()

/** Before every answer. What came due while the server rested may be thousands: that is done beside the answers. */
export async function keepUpWithBattles(store: Store, now: number): Promise<void> {
  if (catchingUp.has(store)) return
  const due = await findDue(store, now, FEW + 1)
  if (due.length <= FEW) return endAll(store, due, now)
  catchingUp.add(store)
  // Where that fails, the next answer begins anew.
  const done = () => void catchingUp.delete(store)
  endDueBattles(store, now).then(done, done)
}

/**
 * Catches up on the battles that have gone on by themselves, in order and as of their own time: simulated players have
 * answered, and whoever didn't defend in time has lost.
 */
export const endDueBattles = async (store: Store, now: number): Promise<void> => endAll(store, await findDue(store, now), now)

const findDue = (store: Store, now: number, most?: number) =>
  store.query<{ id: string }>('select id from arena_battles where due <= $1 order by due, id limit $2', [now, most ?? null])

async function endAll(store: Store, due: readonly { id: string }[], now: number): Promise<void> {
  for (const { id } of due) {
    try {
      await store.tx(inner => endBattle(inner, id, now))
    } catch (error) {
      // Every request comes by here: one battle that can't end must not hold up all the others.
      await store.query('update arena_battles set due = $2 where id = $1', [id, now + HOUR])
      console.error(`The battle ${id} goes on an hour later: ${(error as Error).stack}`)
    }
  }
}

async function endBattle(store: Store, id: string, now: number): Promise<void> {
  const battle = await lockBattle(store, id)
  // Another request may have been here first.
  if (!battle?.due || battle.due > now) return
  const defender = findSimulated(battle.defender, battle.language)
  await finish(store, battle, defender ? defend(defender, battle) : { status: 'forfeit', winner: 'attacker' }, battle.due)
}
