/*
 * Stores a player's game for one language in a single transaction, or answers with the held copy
 * when that is newer. Upload dates decide between the two, so they have to grow with each save.
 */
import { findGame, userRecord } from '../players/players'
import { longText, name, number, optional, request } from '../request'

/**
 * Fields beyond the named ones are allowed, because whatever is left after id_token is removed
 * gets stored as the summary.
 */
type Body = { language: string; stored_data: string; lastDataUpload: number; isLogin?: string } & Record<string, unknown>

/** Keeps the player's game, unless a newer copy is held: that one goes back to the device. */
export const updateUser = request<Body>(
  'player',
  { language: name, stored_data: longText, lastDataUpload: number, isLogin: optional(longText) },
  async ({ body: { language, stored_data, lastDataUpload, isLogin, id_token: _, ...summary }, player, store, now }) =>
    store.tx(async inner => {
      // Locking the player's row makes uploads of one player wait for each other, so the held date
      // can't change between comparison and write.
      await inner.query('select key from players where key = $1 for update', [player.key])
      const held = await findGame({ store: inner }, player, language)
      // Equal dates are accepted: with 500 held, 500 is saved and 499 is sent back. A login, or an
      // empty held game, skips the comparison.
      const isNewer = held?.stored_data && isLogin !== 'loggingIn' && lastDataUpload < held.upload_date
      if (held && isNewer) return { upload_date: held.upload_date, userData: [userRecord(player, held)] }
      // The date rises even if the clock is behind: at 1000 with 1200 held, it becomes 1201.
      const upload_date = Math.max(now, (held?.upload_date ?? 0) + 1)
      // Empty stored_data keeps the held game but still renews the date and summary.
      await inner.query(
        `insert into games (player, language, stored_data, upload_date, summary, created) values ($1, $2, $3, $4, $5, $4)
         on conflict (player, language) do update set
           stored_data = case when excluded.stored_data = '' then games.stored_data else excluded.stored_data end,
           upload_date = excluded.upload_date, summary = excluded.summary`,
        [player.key, language, stored_data, upload_date, JSON.stringify(summary)],
      )
      return { success: true, upload_date }
    }),
)
