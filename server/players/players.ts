import type { LoginStreak } from '../../src/rules/rewards/loginStreak'
import type { ParentalControls } from '../../src/rules/social/parentalControls'
import { refuse } from '../context'
import type { Store } from '../store/store'
import { textOf } from '../values'

/** A player belongs to an account; the name is the same in every letter case. */
export type Player = {
  key: string
  username: string
  account_id: string
  banned: boolean
  /** The clan in the course that the request is about. Only who asks comes with it. */
  clan_key?: string | null
  created: number
  parental_controls?: ParentalControls | null
  logins?: LoginStreak | null
}

export const keyOf = (name: unknown): string => textOf(name).trim().toLowerCase()

export async function findPlayer(store: Store, username: string): Promise<Player | undefined> {
  const [player] = await store.query<Player>('select * from players where key = $1', [keyOf(username)])
  return player
}

export async function playerOf(store: Store, account: string): Promise<Player | undefined> {
  const [player] = await store.query<Player>('select * from players where account_id = $1', [account])
  return player
}

/** Names in results of the past. Where somebody else has taken one since, it stands for nobody there. */
export async function namesSince(store: Store, names: readonly string[]): Promise<(name: string, time: number) => string> {
  const players = await store.query<{ key: string; created: number }>('select key, created from players where key = any($1)', [
    [...new Set(names.map(keyOf))],
  ])
  const created = new Map(players.map(player => [player.key, player.created]))
  return (name, time) => ((created.get(keyOf(name)) ?? 0) > time ? '' : name)
}

/** A condition: what a banned player has written is out of sight. `writer` is a column with their key. */
export const isShown = (writer: string): string => `not exists (select 1 from players where key = ${writer} and banned)`

/** Inside a transaction: what else is asked for the player waits until it is done. Refuses one who has left in the meantime. */
export async function lockPlayer(store: Store, key: string): Promise<void> {
  const found = await store.query('select key from players where key = $1 for no key update', [key])
  if (found.length === 0) refuse(403)
}
