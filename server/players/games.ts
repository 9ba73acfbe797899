import type { Store } from '../store/store'
import type { Player } from './players'

/** A player's game in one course. `stored_data` is the copy that the device has sent, as JSON text. */
type Game = { language: string; stored_data: string; upload_date: number }

/** The player's game in a course; without a course the one that was open last, also if nothing was played in it. */
export async function findGame(store: Store, { key }: Player, language?: string | null): Promise<Game | undefined> {
  const [game] = await store.query<Game>(
    `select language, stored_data, upload_date from games where player = $1 and ($2::text is null or language = $2)
     order by greatest(upload_date, (summary -> 'openedAt')::float8) desc, created desc limit 1`,
    [key, language ?? null],
  )
  return game
}

/** A game as the device reads it back, with what a parent has decided for all games of the account. */
export const userRecord = ({ username, parental_controls }: Player, game: Game, email?: string | null) => ({
  username,
  ...game,
  ...(email && { email }),
  ...(parental_controls && { parentalControls: parental_controls }),
})
