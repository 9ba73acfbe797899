import { alert } from '../kit/frames/alerts'
import type { LanguageAccounts } from '../rules/course/studyLanguages'
import { ask, messageOf, yes } from './ask'

export async function getUserProfile<Profile>(language: string, server: string, username: string): Promise<Profile> {
  let profile: Profile | null
  try {
    profile = await ask<Profile | null>({ server, language }, 'get-user-profile', { username }, { token: true })
  } catch (error) {
    if (messageOf(error)) alert(messageOf(error))
    throw error
  }
  return yes(profile, 'user_not_found')
}

export const getLanguages = async (language: string, server: string, username: string): Promise<LanguageAccounts> =>
  yes(await ask<LanguageAccounts | null>({ server, language }, 'get-languages', { username }, { token: true }))

/** Deletes the player on the server; this device is cleared after. */
export const deleteAccount = async (server: string, username: string): Promise<unknown> =>
  yes(await ask({ server }, 'delete-user', { username }, { token: true }))

/** Deletes the player everywhere. What the server still has stays on the device too. */
export async function deletePlayer(server: string, username: string, clearDevice: () => Promise<unknown>): Promise<void> {
  try {
    await deleteAccount(server, username)
    await clearDevice()
  } catch {
    alert('Unable to delete account. Check your internet, and try again.')
  }
}

/** One statistic of the player: its value stands under the name in `key`. */
export type RankingLine = { username: string; key: string; rank: number; percentile: number } & Record<string, string | number>

export async function getUserRankingData(server: string, username: string, language: string, amount: number): Promise<RankingLine[]> {
  const lines = await ask<RankingLine[] | null>({ server, language }, 'get-user-ranking-data', { username, amount }, { token: true })
  if (!lines) throw new Error('No ranking')
  return lines
}

/** Names are the same in all courses, so every question names the first one. */
export const doesUserExist = async ({ server }: { server: string }, username: string): Promise<boolean> =>
  Boolean(await ask({ server, language: 'Spanish' }, 'does-user-exist', { username }))
