import { readBeast } from './beasts'

/** What a game tells of its player when it is created and at every upload. Rankings and profiles read it. */
const fields = [
  ...['xp', 'grade', 'grade_number', 'top_arena_rank', 'beasts', 'beastDex', 'wordsMastered', 'speechLevel', 'actions'],
  ...['questionsAnsweredCorrectly', 'questionsAnsweredIncorrectly', 'longestStreak', 'dailyLoginStreak', 'curBeast', 'titles'],
  ...['notificationToken', 'attackNotifications', 'messageNotifications', 'clanWarNotifications'],
  ...['email', 'referral', 'tracker', 'enjoyingApp', 'version', 'os', 'deepLink', 'dateCreated'],
]

/** Titles are collected for years, and of a beast only a part is kept. */
const mayBeLong = ['titles', 'curBeast']
const isShort = (field: string, value: unknown): boolean =>
  (JSON.stringify(value) ?? '').length < (mayBeLong.includes(field) ? 50_000 : 2_000)

/** Numbers and texts only: whoever reads a summary may count and compare what is in it. Of all fields the beast alone has parts. */
function plain(field: string, value: unknown): unknown {
  if (field === 'curBeast') return readBeast(value)
  return typeof value === 'object' && value !== null ? JSON.stringify(value) : value
}

export const summaryOf = (sent: Record<string, unknown>): Record<string, unknown> =>
  Object.fromEntries(
    fields.filter(field => Object.hasOwn(sent, field) && isShort(field, sent[field])).map(field => [field, plain(field, sent[field])]),
  )
