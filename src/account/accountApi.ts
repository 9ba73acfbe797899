import { ask, holdsNothing, Refusal } from '../app/requests'
import { alert } from '../kit/alerts'
import { createEmailAccount, resetPassword, setDisplayName, setPassword, signInAgain } from '../platform/identity'
import { now } from '../rules/clock'
import { validateEmail } from '../rules/emails'
import type { RemoteAction } from '../rules/records'
import type { LanguageAccounts } from '../rules/studyLanguages'
import type { HelpParagraph } from './helpPages'
import { pauseAfter } from './loginApi'
import { tooManyTries } from './tries'

/** An answer that says no is a failure. */
function yes<Answer>(answer: Answer | null | false | '' | 0, reason?: string): Answer {
  if (holdsNothing(answer)) throw new Error(reason)
  return answer as Answer
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : '')
const codeOf = (error: unknown) => (error as { code?: string } | undefined)?.code

// ---------------------------------------------------------------- classes

/** Gives the kind of the new class, or false when the name is taken. */
export async function createClass(
  language: string,
  server: string,
  name: string,
  password: string,
  type: string,
  students_max: number,
  username: string,
  expiration: number,
): Promise<string | false> {
  const date_created = new Date(now()).toISOString()
  const fields = { name, password, type, students_max, username, date_created, expiration }
  return (await ask({ server, language }, 'create-class', fields, { token: true })) ? type : false
}

/** What the form that joins a class hands over. */
type JoinForm = {
  setClass: (name: string, joined: boolean) => void
  setScreen: (key: 'rankings') => void
  setLoading: (loading: boolean) => void
}

export async function joinClass(
  language: string,
  server: string,
  username: string,
  className: string,
  password: string,
  oldClass: string | undefined,
  form: JoinForm,
): Promise<void> {
  try {
    const fields = { username, className: className.toLowerCase(), password, oldClass }
    yes(await ask({ server, language }, 'join-class', fields, { token: true }), 'Error setting class')
    form.setClass(className, true)
    form.setScreen('rankings')
  } catch (error) {
    const seconds = pauseAfter(error)
    const refusals = new Map([
      [401, 'Incorrect login details.'],
      [406, 'Class is full.'],
      ...(seconds ? [[429, tooManyTries(seconds)] as const] : []),
    ])
    const message =
      error instanceof Refusal ? refusals.get(error.status) : messageOf(error) === 'Error setting class' && 'Error setting class'
    if (message) alert(message)
    form.setLoading(false)
  }
}

export async function deleteClass(className: string, username: string, language: string, server: string): Promise<true> {
  yes(await ask({ server, language }, 'delete-class', { className, username, server }, { token: true }), 'response was falsy')
  return true
}

/** Fails unless the player runs the class. */
export async function getAdminUsername(username: string, language: string, className: string, server: string): Promise<true> {
  const answer = await ask({ server, language }, 'get-admin-username', { username, className }, { token: true })
  return yes(answer === 'isAdmin') as true
}

// ---------------------------------------------------------------- e-mail and password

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
  await setPassword(server, newPassword)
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
    alert(isUnknown ? 'Email was not found. Check to make sure it is correct and try again.' : messageOf(error))
    throw error
  }
  alert(`Password reset email successfully sent to ${email}`)
  return true
}

const LONGEST_FIELD = 320
export const clipString = (text: string): string => text.slice(0, LONGEST_FIELD)

// ---------------------------------------------------------------- players

const order: Record<RemoteAction['action'], number> = { setAll: 0, set: 1, remove: 2, add: 3 }

/** Whatever sets a value goes before what adds to it. */
export async function sendRewards(sendTo: string, queue: { string: RemoteAction }[], server: string, language: string): Promise<true> {
  const actions = queue.map(({ string }) => string).sort((one, other) => order[one.action] - order[other.action])
  const answer = await ask({ server, language }, 'send-rewards', { sendTo, rewardString: JSON.stringify(actions) }, { token: true })
  return yes(answer === 'Success') as true
}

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

// ---------------------------------------------------------------- corrections and help

async function submitFix(name: 'submit-vocab-fix' | 'submit-book-fix', username: string, fix: object, server: string): Promise<unknown> {
  const content = name === 'submit-vocab-fix' ? 'vocab is' : 'books are'
  const refusals = new Map([
    [401, `Your ${content} not up to date, check your internet and restart the app.`],
    [402, 'No changes were found.'],
    [403, 'You must submit a comment. At least say what you changed.'],
  ])
  try {
    return yes(await ask({ server }, name, { ...fix, username }, { token: true }))
  } catch (error) {
    alert((error instanceof Refusal && refusals.get(error.status)) || 'Unable to submit fix.')
    throw error
  }
}
export const submitVocabFix = (username: string, fix: object, server: string) => submitFix('submit-vocab-fix', username, fix, server)
export const submitBookFix = (username: string, fix: object, server: string) => submitFix('submit-book-fix', username, fix, server)

export const translateHelp = async (
  helpArray: HelpParagraph[],
  language: string,
  whichModal: string,
  version: string,
  server: string,
): Promise<HelpParagraph[]> =>
  yes(await ask<HelpParagraph[] | null>({ server, language }, 'translate-help', { helpArray, whichModal, version }, { token: true }))
