import * as identity from '../platform/identity'

export { comeBack, currentAccount, signOut } from '../platform/identity'

/** Sees to it that an account is signed in and carries the player's name. An account that is there already stays. */
export async function signInAnonymously(server: string, displayName: string): Promise<true> {
  // A full device may have kept the game, but not its account.
  const account = (await identity.currentAccount()) ?? (await identity.comeBack(server))
  if (account && (await isValid(server, account))) {
    if (account.displayName !== displayName) await identity.setDisplayName(server, displayName)
    return true
  }
  try {
    await identity.signInAnonymously(server)
  } catch (error) {
    console.log('signInAnonymously err', error)
    throw error
  }
  await identity.setDisplayName(server, displayName).catch(() => {})
  return true
}

/**
 * An account owns its player: it is given up only when the server no longer knows it, never for a failure on the way.
 * Whoever has a password can sign in with it again, so such an account stays in any case.
 */
async function isValid(server: string, { email }: identity.Account): Promise<boolean> {
  try {
    await identity.getToken(server)
    return true
  } catch (error) {
    if (email || (error as { code?: string }).code !== 'auth/user-token-expired') throw error
    return false
  }
}
