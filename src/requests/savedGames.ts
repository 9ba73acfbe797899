import type { ServerTime } from '../rules/values'
import { ask, askAtOnce, full, type Where } from './ask'

export type UploadAnswer = {
  success?: boolean
  upload_date?: ServerTime
  setUpload?: ServerTime
  userData?: UserRecord[]
}
/** A player's game as the server keeps it: `stored_data` is the state as JSON text. */
export type UserRecord = { username: string; language?: string; stored_data?: string; upload_date?: ServerTime; email?: string }

export const sendPlayer = async (where: Where, upload: { username: string; stored_data: string }): Promise<UploadAnswer> =>
  full(await ask<UploadAnswer | null>(where, 'update-user', upload, { token: true, query: upload.username }))

/** The same for a page that is being closed. */
export const sendPlayerAtOnce = (where: Where, upload: { username: string; stored_data: string }) =>
  askAtOnce<UploadAnswer | null>(where, 'update-user', upload, upload.username)?.then(full)
