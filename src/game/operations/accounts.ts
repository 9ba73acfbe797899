import { alert } from '../../kit/frames/alerts'
import { analytics } from '../../platform/analytics'
import { IdentityError, lacksPassword } from '../../platform/identity'
import { Refusal, whyFailed } from '../../requests/ask'
import { getUserClass, placeInClass } from '../../requests/classes'
import { doesUserExist } from '../../requests/players'
import { sendNewPlayer, type UserRecord } from '../../requests/savedGames'
import { getServerTime } from '../../requests/serverTime'
import { isClass } from '../../rules/social/classNames'
import { containsProfanity } from '../../rules/social/profanity'
import { isSameGroup } from '../../rules/social/userNames'
import { freshState } from '../../state/freshState'
import type { State } from '../../state/state'
import { readCourse } from '../courseCache'
import type { Game } from '../game'
import { newPlayer } from '../newPlayer'
import { cancelReminders } from '../reminders'
import { currentAccount, signInAnonymously, signOut } from '../signIn'
import { comeIn } from '../storedCopy'

const SHORTEST_NAME = 3
const CONNECT = 'Connect to internet to begin playing. You will only need internet to choose your username.'

/** The part before an "@", so that nobody plays under an e-mail address. */
const withoutAddress = (name: string) => name.split('@')[0] || name

/**
 * Checks a new player's name. With `isOriginal` the choice of a course comes next, otherwise the player is created at once:
 * who plays under a name already may begin another course with it, whatever names are refused by now.
 */
export async function setUsername(
  game: Game,
  typed: string,
  referral: unknown,
  language: string,
  isOriginal?: 'isOriginal',
): Promise<void> {
  const name = isOriginal ? withoutAddress(typed) : typed
  const stop = (showAlert?: string) => game.update({ usernameSubmitted: false, ...(showAlert && { showAlert }) })
  if (isOriginal && name.length < SHORTEST_NAME) return stop('Username is not long enough.')
  if (isOriginal && containsProfanity(name)) return stop('Username contains profanity.')
  game.update({ usernameSubmitted: true })
  if (referral && !(await takeReferral(game, referral))) return stop()
  try {
    if (!game.root.dataToTransfer.accountCreated) {
      // The start may not have reached the server, which may know who plays here.
      if (!(await game.reply(currentAccount())) && (await game.bringBack())) return stop()
      await game.reply(signInAnonymously(game.state.server, name))
    }
    if (!isOriginal) return await game.createPlayer(name, language)
    if (!isUnanswered(game.state, name) && (await game.reply(doesUserExist(game.state, name)))) return stop('Username taken.')
    game.update({ newUsername: name, usernameSubmitted: false })
    analytics.logEvent('tutorial_00')
    game.setScreen('onboardingLanguages')
  } catch (error) {
    stop(hasAnswered(error) ? whyFailed(error, 'Error creating username.') : CONNECT)
  }
}

/** Whether it was the server that failed, and not the way to it. */
const hasAnswered = (error: unknown) =>
  error instanceof Refusal || (error instanceof IdentityError && error.code !== 'auth/network-request-failed')

/** This device has asked for that player already, and no answer came. */
const isUnanswered = ({ unansweredPlayer }: State, name: string) => unansweredPlayer?.toLowerCase() === name.toLowerCase()

async function takeReferral(game: Game, typed: unknown): Promise<boolean> {
  if (typeof typed !== 'string') {
    alert('Please enter a referrer username.')
    return false
  }
  const referral = typed.trim()
  if (!referral) return true
  const { username, newUsername } = game.state
  if ([username, newUsername].some(own => own.toLowerCase() === referral.toLowerCase())) {
    alert('You cannot use yourself as a referrer.')
    return false
  }
  try {
    if (!(await game.reply(doesUserExist(game.state, referral)))) {
      game.update({ showAlert: 'Referral username does not exist, check username and try again.' })
      return false
    }
  } catch {
    return false
  }
  game.update({ referral })
  return true
}

/** Creates the player on the server, fetches the course and starts the new game. Until all is at hand, the old one stays. */
export async function createPlayer(
  game: Game,
  name: string,
  language: string = game.state.language,
  isOriginal?: 'isOriginal',
): Promise<void> {
  const stop = (change: Partial<State> = {}) =>
    game.update({ languageSubmitted: false, downloadingVocab: false, usernameSubmitted: false, ...change })
  game.update({ languageSubmitted: true, unansweredPlayer: name })
  game.saveAtOnce()
  // A player who changes the course begins anew there.
  const start = isOriginal ? game.state : freshState(game.state)
  let course: Partial<State>
  try {
    const where = { server: start.server, language }
    if (!(await game.reply(sendNewPlayer(where, newPlayer(start, name, isOriginal))))) return stop()
    game.update({ downloadingVocab: true })
    await game.downloadAndSetVocab(language)
    course = await game.reply(readCourse(language, {}))
    // The first day ends when it does for everybody, whatever the device's clock says.
    await game.reply(getServerTime(true)).catch(() => {})
  } catch (error) {
    const isTaken = !game.state.downloadingVocab && error instanceof Refusal && error.status === 401
    if (!isTaken) return stop({ showAlert: whyFailed(error, CONNECT) })
    stop({ showAlert: 'Username taken.', unansweredPlayer: undefined })
    game.saveGame()
    // Another name can be chosen there.
    if (isOriginal) game.setScreen('startScreen')
    return
  }
  startNewGame(game, { username: name, language, ...course, ...(isOriginal && { referral: game.state.referral }) })
  if (isOriginal) analytics.logEvent('complete_registration', { method: 'email' })
}

function startNewGame(game: Game, start: Partial<State>): void {
  const { root } = game
  game.replace({ ...start, class: null, ...root.dataToTransfer })
  root.dataToTransfer = {}
  game.saveGame()
  analytics.logEvent('tutorial_begin')
  analytics.logEvent('tutorial_01')
  game.setOnboardingStage(0)
  game.getNextBeastReward()
  game.setLanguages()
  game.scheduleInactiveNotifications()
  game.calculateWordData(game.state, 'showStory')
}

/** A returning player has logged in: `row` is the game that the server keeps. Tells whether that game goes on here. */
export async function setUserData(game: Game, row?: UserRecord): Promise<boolean> {
  if (!row) return false
  if (!row.stored_data) return startAfresh(game, row)
  if (!(await takeOver(game, row))) return false
  game.setAccountCreated(game.state)
  return true
}

/** The copy that the server keeps takes the place of this game, once its course is at hand. Tells whether it does. */
export async function takeOver(game: Game, row: UserRecord): Promise<boolean> {
  let next: Partial<State>
  try {
    const copy = comeIn(freshState(game.state), row)
    const { username } = row
    const language = copy.language ?? row.language ?? game.state.language
    await game.reply(signInAnonymously(game.state.server, username))
    await game.downloadAndSetVocab(language)
    const course = await game.reply(readCourse(language, copy))
    next = { ...copy, ...course, username, language }
  } catch {
    game.update({ showAlert: 'Unable to login, please try again.' })
    return false
  }
  game.replace(next)
  return true
}

/** The account exists, but no game was ever uploaded: a new one begins under the same name. */
async function startAfresh(game: Game, { username, language, parentalControls }: UserRecord): Promise<boolean> {
  game.update({ showAlert: 'Unable to login, please try again. Stored data not found.', loadingLogOut: false })
  if (!language) return false
  await game.reply(signInAnonymously(game.state.server, username)).catch(() => {})
  game.root.dataToTransfer = { accountCreated: true, ...parentalControls }
  await game.createPlayer(username, language)
  game.root.dataToTransfer = {}
  return game.state.username === username
}

/** The player has an account now. A record of another device is loaded behind the loading screen. */
export function setAccountCreated(game: Game, record?: Partial<State>): void {
  game.update({ accountCreated: true, loadingLogOut: false })
  if (record) {
    game.setScreen('blankScreen')
    game.calculateWordData(record)
  }
  game.updateBackEndData(true, false, 'loggingIn').catch(() => {})
  game.saveGame()
}

/** Uploads the game, forgets it on this device and starts anew. Whose upload would be refused leaves without it: others want to play here. */
export async function logOut(game: Game, withoutUpload = game.state.banned): Promise<void> {
  if (withoutUpload) return clearDevice(game)
  game.update({ loadingLogOut: true })
  try {
    if (!(await game.saveAtOnce())) throw new Error('The game could not be saved')
    // Nothing is uploaded while another upload is under way: the player has been told so.
    if (!(await game.updateBackEndData(true, false, false, true))) return
    // Nobody could log in again.
    if (lacksPassword()) {
      game.update({ accountCreated: false, loadingLogOut: false })
      return alert('You have not set a password for your account!')
    }
    await game.removeGame()
  } catch (error) {
    game.update({ loadingLogOut: false })
    if (!game.isSessionOver(error))
      alert(whyFailed(error, 'You must have an internet connection to log out or you will lose current progress.'))
    return
  }
  await leave(game)
}

/** The server has deleted the player. */
export const deleteUser = (game: Game): Promise<void> => clearDevice(game)

/** Nothing of the player may stay on the device or come back. */
async function clearDevice(game: Game): Promise<void> {
  game.update({ loadingLogOut: true })
  try {
    await game.removeGame(true)
  } catch {
    return game.update({ loadingLogOut: false })
  }
  cancelReminders()
  await leave(game)
}

async function leave({ root, state }: Game): Promise<void> {
  root.dataToTransfer = {}
  await signOut(state.server).catch(() => {})
  await root.unmountApp()
}

export function setUserBanned(game: Game, banned: boolean): void {
  game.update({ banned })
  game.saveGame()
  if (banned) game.setScreen('banned')
  else if (game.state.gameScreen === 'banned') game.setScreen('mainMenu')
}

export function setClass(game: Game, name: string): void {
  game.update({ class: name })
  game.saveGame()
}

/** Has the server put a player without a class into one. */
export async function findClass(game: Game): Promise<void> {
  const name = await game.reply(placeInClass(game.state, game.state.username))
  if (!name) return console.log('error getting placed in class')
  game.setClass(name)
  game.setCustom('animateRankings', true)
  game.shouldSubmitTotalCorrect(true)
}

/**
 * A player may have changed the class on another device. Or whoever runs it has deleted it: its members hear of it, and find another one.
 * True if the class has changed.
 */
export async function checkClass(game: Game): Promise<boolean> {
  const { class: before, grade, username } = game.state
  const name = await game.reply(getUserClass(game.state, username)).catch(() => before)
  if (isSameGroup(name, before) || !(name || isClass(before)) || game.state.class !== before) return false
  game.setClass(name ?? '')
  if (name) return true
  if (grade !== 0) await game.findClass()
  const next = game.state.class
  alert(`Your class ${before} no longer exists.`, next ? `You are in class ${next} now.` : undefined)
  return true
}
