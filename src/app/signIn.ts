import * as identity from '../platform/identity'

export { currentAccount, signOut } from '../platform/identity'

/** Sees to it that an account is signed in and carries the player's name. An account that is there already stays. */
export async function signInAnonymously(server: string, displayName: string): Promise<true> {
  const account = await identity.currentAccount()
  const hasToken =
    account &&
    (await identity.getToken(server).then(
      () => true,
      error => {
        // Without a network nobody can say whether the account still holds: it isn't given up for that.
        if ((error as { code?: string }).code === 'auth/network-request-failed') throw error
        return false
      },
    ))
  if (!hasToken) {
    try {
      await identity.signInAnonymously(server)
    } catch (error) {
      console.log('signInAnonymously err', error)
      throw error
    }
    await identity.setDisplayName(server, displayName).catch(() => {})
    return true
  }
  if (account?.displayName !== displayName) await identity.setDisplayName(server, displayName)
  return true
}
