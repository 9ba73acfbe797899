import { type Context, refuse } from '../context'
import type { Store } from '../store/store'

/** A player belongs to an account; the name is the same in every letter case. */
export type Player = {
  key: string
  username: string
  account_id: string
  banned: boolean
  class_key: string | null
  clan_key: string | null
  created: number
}

export const keyOf = (name: string): string => name.trim().toLowerCase()

export async function findPlayer({ store }: { store: Store }, username: string): Promise<Player | undefined> {
  const [player] = await store.query<Player>('select * from players where key = $1', [keyOf(username)])
  return player
}

export async function playerOf({ store }: { store: Store }, account: string): Promise<Player | undefined> {
  const [player] = await store.query<Player>('select * from players where account_id = $1', [account])
  return player
}

export type Game = { player: string; language: string; stored_data: string; upload_date: number; summary: Record<string, unknown> }

/** The player's game in a course; without a course the one uploaded last. */
export async function findGame({ store }: { store: Store }, player: Player, language?: string | null): Promise<Game | undefined> {
  const [game] = language
    ? await store.query<Game>('select * from games where player = $1 and language = $2', [player.key, language])
    : await store.query<Game>('select * from games where player = $1 order by upload_date desc, created desc limit 1', [player.key])
  return game
}

/** A game as the device reads it back. */
export const userRecord = (player: Player, game: Game, email?: string | null) => ({
  username: player.username,
  language: game.language,
  upload_date: game.upload_date,
  stored_data: game.stored_data,
  ...(email && { email }),
})

/** The course's name in the game's records: "English-es" is "englishEs" and "Spanish" "spanish". */
export const courseKey = (language: string): string => {
  const [study = '', own = ''] = language.split('-')
  return study.toLowerCase() + own.charAt(0).toUpperCase() + own.slice(1)
}

/** Administrators are known by a flag of their account, never by their class. */
export async function demandAdmin({ store }: Pick<Context, 'store'>, player: Player): Promise<void> {
  const [account] = await store.query<{ is_admin: boolean }>('select is_admin from accounts where id = $1', [player.account_id])
  if (!account?.is_admin) refuse(403)
}
