import { keyOf } from '../players/players'
import type { Store } from '../store/store'

/** Two players who attack each other twice at most, in a war of clans or in a tournament: how it stands, and what is left. */
export type Duel = { a_wins: number; b_wins: number; a_attacks: number; b_attacks: number }
type BattleRow = { attacker: string; winner: string | null }

export const ATTACKS = 2
export const WINS = 2

/**
 * It follows from the battles, the oldest first, so no counter can go wrong. The second win decides: no later one counts, and no attack is
 * left. An opponent who has left the game leaves the win.
 */
export function countDuel(keys: { a: string; b: string }, battles: readonly BattleRow[], isClosed: boolean): Duel {
  const { a, b } = keys
  if (!a || !b) return { a_wins: a ? WINS : 0, b_wins: b ? WINS : 0, a_attacks: 0, b_attacks: 0 }
  const wins = { a: 0, b: 0 }
  const isDecided = () => Math.max(wins.a, wins.b) === WINS
  for (const { winner } of battles) {
    const side = (['a', 'b'] as const).find(side => winner && keyOf(winner) === keys[side])
    if (side && !isDecided()) wins[side]++
  }
  const left = (key: string) =>
    isClosed || isDecided() ? 0 : Math.max(0, ATTACKS - battles.filter(({ attacker }) => attacker === key).length)
  return { a_wins: wins.a, b_wins: wins.b, a_attacks: left(a), b_attacks: left(b) }
}

/** The battles that count: attacks do as soon as they have been submitted. `which` chooses them, `duel` tells whose they are. */
export const readBattles = (store: Store, { which, duel }: { which: string; duel: string }, values: readonly unknown[]) =>
  store.query<BattleRow & { duel: string }>(
    `select attacker, record ->> 'winner' as winner, ${duel} as duel from arena_battles
     where ${which} and status <> 'pending' order by (record ->> 'updated')::float8, created`,
    [...values],
  )

/** At a side's second win nobody has to answer what is still open. Who is fighting already may finish. */
export async function endDuel(store: Store, which: string, values: readonly unknown[], winner: string): Promise<void> {
  const won = await store.query(`select id from arena_battles where ${which} and record ->> 'winner' = $${values.length + 1}`, [
    ...values,
    winner,
  ])
  if (won.length < WINS) return
  await store.query(`update arena_battles set status = 'rejected', due = null where ${which} and status in ('pending', 'attacked')`, [
    ...values,
  ])
}
