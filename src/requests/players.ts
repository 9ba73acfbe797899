import type { Answer } from '../../server/requests/contract'
import { alert } from '../kit/frames/alerts'
import type { ProfileRecord } from '../rules/contests/rankingRecords'
import { ask, demand, demandFilled, holdsNothing, whyFailed } from './ask'

export async function getUserProfile(language: string, server: string, username: string): Promise<ProfileRecord> {
  let profile: ProfileRecord | null
  if (!username) throw new Error('user_not_found')
  try {
    profile = await ask({ server, language }, 'get-user-profile', { username }, { token: true })
  } catch (error) {
    alert(whyFailed(error, 'Please check your internet connection and try again.'))
    throw error
  }
  if (!profile || holdsNothing(profile)) throw new Error('user_not_found')
  return profile
}

export const getLanguages = (language: string, server: string, username: string) =>
  demandFilled({ server, language }, 'get-languages', { username })

/** Deletes the player on the server; this device is cleared after. The answer to an earlier try may have been lost. */
const deleteAccount = (server: string, username: string) =>
  demandFilled({ server }, 'delete-user', { username }).catch((error: { code?: string }) => {
    if (error.code !== 'auth/user-disabled') throw error
  })

/** Deletes the player everywhere. What the server still has stays on the device too. */
export async function deletePlayer(server: string, username: string, clearDevice: () => Promise<unknown>): Promise<void> {
  try {
    await deleteAccount(server, username)
    await clearDevice()
  } catch (error) {
    alert(whyFailed(error, 'Unable to delete account. Check your internet, and try again.'))
  }
}

/** One statistic of the player: its value stands under the name in `key`. */
export type RankingLine = Answer<'get-user-ranking-data'>[number]

export const getUserRankingData = (server: string, username: string, language: string, amount: number) =>
  demand({ server, language }, 'get-user-ranking-data', { username, amount })

/** Names are the same in all courses, so every question names the first one. */
export const doesUserExist = async ({ server }: { server: string }, username: string): Promise<boolean> =>
  Boolean(await ask({ server, language: 'Spanish' }, 'does-user-exist', { username }))
