import { longText, name, optional, request, text } from '../request'

/** How new players find their way: untrusted words of limited length. */
export const logNewUserEvent = request<Record<string, unknown>>(
  'anyone',
  { username: name, fromToScreen: text },
  async ({ body: { username, language, ...details }, store, now }) => {
    await store.query('insert into events (kind, player, language, details, created) values ($1, $2, $3, $4, $5)', [
      'new-user',
      String(username).slice(0, 100),
      String(language ?? '').slice(0, 20),
      JSON.stringify(details).slice(0, 2_000).length < 2_000 ? JSON.stringify(details) : '{}',
      now,
    ])
    return true
  },
)

type ErrorEvent = { language?: string; type: string; error?: string; os?: string }

/** What went wrong on a device, in its own words. */
export const logErrorEvent = request<ErrorEvent>(
  'player',
  { language: optional(name), type: name, error: optional(longText), os: optional(name) },
  async ({ body: { language = '', type, error = '', os }, player, store, now }) => {
    const details = { type: type.slice(0, 100), error: error.slice(0, 2_000), os }
    await store.query('insert into events (kind, player, language, details, created) values ($1, $2, $3, $4, $5)', [
      'error',
      player.key,
      language.slice(0, 20),
      JSON.stringify(details),
      now,
    ])
    return true
  },
)
