/*
 * Manages a player's class: founding, joining, looking up, deleting and proving who runs it. Most
 * functions report by their result or by throwing. `joinClass` instead drives the form that called
 * it and swallows its errors, so its promise resolves either way and awaiting it doesn't tell
 * whether the player got in.
 */
import type { Fields } from '../../server/requests/contract'
import { alert } from '../kit/frames/alerts'
import { now } from '../rules/clock'
import { ask, demandFilled, holdsNothing, messageOf, orFalse, pauseAfter, Refusal, tooManyTries, type Where } from './ask'

export type Milestone = Fields<'post-class-milestone'>['which']

export async function postClassMilestone(where: Where, which: Milestone, username: string, className: string | null): Promise<true> {
  // The answer isn't looked at: true means only that the server didn't refuse. The slash is
  // encoded with the name, so Ann gives `?Ann%2F`.
  await ask(where, 'post-class-milestone', { which, username, className }, { token: true, query: `${username}/` })
  return true
}

/** Gives the name of the class that the server has put the player into. */
export const placeInClass = (where: Where, name: string) => orFalse(ask(where, 'place-in-class', { name }, { token: true }))

/** The class that the server has the player in: "" for none. */
export async function getUserClass(where: Where, username: string): Promise<string> {
  const answer = await ask(where, 'get-user-class', { username }, { query: username })
  // An empty name passes, since it means no class. Anything but a list of two or more that starts
  // with a text is an error, so a strange answer can't be taken for having no class.
  if (!Array.isArray(answer) || answer.length < 2 || typeof answer[0] !== 'string') throw new Error('No class')
  return answer[0]
}

export const getClassCompetitionTotals = (where: Where, className: string, username: string) =>
  demandFilled(where, 'get-class-competition-totals', { className, username }, { query: username })

/** Gives the kind of the new class, or false when the name is taken. */
export async function createClass(
  language: string,
  server: string,
  name: string,
  password: string,
  type: Fields<'create-class'>['type'],
  students_max: number,
  username: string,
  expiration: number,
): Promise<string | false> {
  const date_created = new Date(now()).toISOString()
  const fields: Fields<'create-class'> = { name, password, type, students_max, username, date_created, expiration }
  // Only whether the answer is truthy counts; the kind returned is the one passed in. Refusals and
  // lost connections reject, so false never stands for them.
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
    // The server gets the name in lower case, while the form below is given it as typed.
    const fields: Fields<'join-class'> = { username, className: className.toLowerCase(), password, oldClass }
    const answer = await ask({ server, language }, 'join-class', fields, { token: true })
    // Thrown inside the `try` on purpose of reaching the `catch` below, which knows this text and
    // shows it.
    if (holdsNothing(answer)) throw new Error('Error setting class')
    form.setClass(className, true)
    form.setScreen('rankings')
  } catch (error) {
    const seconds = pauseAfter(error)
    // Status 429 gets an entry only if the refusal named a wait: with 30 seconds the player reads
    // that number, without one no alert appears.
    const refusals = new Map([
      [401, 'Incorrect login details.'],
      [406, 'Class is full.'],
      ...(seconds ? [[429, tooManyTries(seconds)] as const] : []),
    ])
    // A refusal is worded by its status alone. Of other errors only the one thrown above is shown;
    // a lost connection, for example, just ends the loading.
    const message =
      error instanceof Refusal ? refusals.get(error.status) : messageOf(error) === 'Error setting class' && 'Error setting class'
    if (message) alert(message)
    // Only a failure ends the loading here; after a success the form is sent to the rankings
    // instead.
    form.setLoading(false)
  }
}

export async function deleteClass(className: string, username: string, language: string, server: string): Promise<true> {
  // Any filled answer will do; an empty one rejects, so the promise never gives false.
  await demandFilled({ server, language }, 'delete-class', { className, username, server })
  return true
}

/** Fails unless the player runs the class. */
export async function getAdminUsername(username: string, language: string, className: string, server: string): Promise<true> {
  const answer = await ask({ server, language }, 'get-admin-username', { username, className }, { token: true })
  // Compares with the exact text, because a merely truthy answer could be something other than a
  // yes.
  if (answer !== 'isAdmin') throw new Error('Not the admin')
  return true
}
