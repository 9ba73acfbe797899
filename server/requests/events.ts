import { name, request, text } from '../request'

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
