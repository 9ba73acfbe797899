import { alert } from '../../kit/frames/alerts'
import { createEmailAccount, resetPassword, setDisplayName, setPassword, signInAgain } from '../../platform/identity'
import { messageOf, pauseAfter, tooManyTries } from '../../requests/ask'
import { validateEmail } from '../../rules/social/emails'

const codeOf = (error: unknown) => (error as { code?: string } | undefined)?.code

const creationErrors = new Map([
  ['auth/email-already-in-use', 'That email address is already in use!'],
  ['auth/invalid-email', 'That email address is invalid!'],
  ['auth/weak-password', 'You must use a stronger password.'],
])

/** Gives the signed-in account an e-mail address and a password. */
export async function setEmailAndPassword(server: string, email: string, password: string, displayName: string): Promise<void> {
  try {
    await createEmailAccount(server, email, password)
  } catch (error) {
    alert(creationErrors.get(codeOf(error) ?? '') ?? 'Error creating account, please try again.')
    throw error
  }
  // The account has its password now; the name is put right at the next start.
  await setDisplayName(server, displayName).catch(() => {})
}

/** What was wrong with a password: nothing, if there were only too many tries. */
export function refusalOf(error: unknown, otherwise: string): string {
  const seconds = pauseAfter(error)
  return seconds ? tooManyTries(seconds) : otherwise
}

export async function updatePassword(server: string, oldPassword: string, newPassword: string): Promise<void> {
  try {
    await signInAgain(server, oldPassword)
  } catch (error) {
    alert(refusalOf(error, 'Authentication error.'))
    throw error
  }
  try {
    await setPassword(server, newPassword)
  } catch (error) {
    // Only the answer may have been lost: then the new one lets the player in.
    const holds = await signInAgain(server, newPassword).then(
      () => 'new',
      failure => (codeOf(failure) === 'auth/wrong-password' ? 'old' : undefined),
    )
    if (holds === 'new') return
    alert(
      'Your password could not be changed.',
      holds === 'old'
        ? 'The old one still holds.'
        : 'Nobody can tell now which one holds. Try again when you are online: if the old one is refused, the new one holds.',
    )
    throw error
  }
}

/** Gives false when the address is none, after telling so. */
export async function sendPasswordResetEmail(server: string, email: string): Promise<boolean> {
  if (!validateEmail(email)) {
    alert('Invalid email address. Please enter a valid one in the field above.')
    return false
  }
  try {
    await resetPassword(server, email)
  } catch (error) {
    const isUnknown = codeOf(error) === 'auth/user-not-found'
    alert(isUnknown ? 'Email was not found. Check to make sure it is correct and try again.' : refusalOf(error, messageOf(error)))
    throw error
  }
  alert(`Password reset email successfully sent to ${email}`)
  return true
}

const LONGEST_FIELD = 320

export const clipString = (text: string): string => text.slice(0, LONGEST_FIELD)
