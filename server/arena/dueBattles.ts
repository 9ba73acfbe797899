import { HOUR } from '../../src/rules/clock'
import { defend } from '../simulated/defence'
import { findSimulated } from '../simulated/players'
import type { Store } from '../store/store'
import { lockBattle } from './battles'
import { finish } from './ending'

/**
 * Catches up on the battles that have gone on by themselves, in order and as of their own time: simulated players have
 * answered, and whoever didn't defend in time has lost.
 */
export async function endDueBattles(store: Store, now: number): Promise<void> {
  const due = await store.query<{ id: string }>('select id from arena_battles where due <= $1 order by due, id', [now])
  for (const { id } of due) {
    try {
      await store.tx(inner => endBattle(inner, id, now))
    } catch (error) {
      // Every request comes by here: one battle that can't end must not hold up all the others.
      console.error(`The battle ${id} goes on an hour later: ${(error as Error).stack}`)
      await store.query('update arena_battles set due = $2 where id = $1', [id, now + HOUR])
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
