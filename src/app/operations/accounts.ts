import { Platform } from 'react-native'
import { alert } from '../../kit/alerts'
import { analytics } from '../../platform/analytics'
import { now } from '../../rules/clock'
import { containsProfanity } from '../../rules/profanity'
import { doesUserExist } from '../../social/doesUserExist'
import type { UserRecord } from '../backendClient'
import { freshState } from '../freshState'
import type { Game } from '../game'
import { ask, Refusal } from '../requests'
import { signInAnonymously, signOut } from '../signIn'
import type { State } from '../state'
import { playerFields, take } from '../state'
import { mendCopy } from '../storedCopy'

const SHORTEST_NAME = 3

/** The part before an "@", so that nobody plays under an e-mail address. */
const withoutAddress = (name: string) => name.split('@')[0] || name

/** Checks a new player's name. With `isOriginal` the choice of a course comes next, otherwise the player is created at once. */
export async function setUsername(
  game: Game,
  typed: string,
  referral: unknown,
  language: string,
  isOriginal?: 'isOriginal',
): Promise<void> {
  const name = withoutAddress(typed)
  const stop = (showAlert?: string) => game.update({ usernameSubmitted: false, ...(showAlert && { showAlert }) })
  if (name.length < SHORTEST_NAME) return stop('Username is not long enough.')
  if (containsProfanity(name)) return stop('Username contains profanity.')
  game.update({ usernameSubmitted: true })
  if (referral && !(await takeReferral(game, referral))) return stop()
  try {
    if (!game.root.dataToTransfer.accountCreated) await game.reply(signInAnonymously(game.state.server, name))
    if (!isOriginal) return await game.createPlayer(name, language)
    if (!isUnanswered(game.state, name) && (await game.reply(doesUserExist(game.state, name)))) return stop('Username taken.')
    game.update({ newUsername: name, usernameSubmitted: false })
    analytics.logEvent('tutorial_00')
    game.setScreen('onboardingLanguages')
  } catch {
    stop('Error creating username.')
  }
}

/** This device has asked for that player already, and no answer came. */
const isUnanswered = ({ unansweredPlayer }: State, name: string) => unansweredPlayer?.username.toLowerCase() === name.toLowerCase()

async function takeReferral(game: Game, typed: unknown): Promise<boolean> {
  if (typeof typed !== 'string') {
    alert('Please enter a referrer username.')
    return false
  }
  const referral = typed.trim()
  const { username, newUsername } = game.state
  if (referral && [username, newUsername].some(own => own.toLowerCase() === referral.toLowerCase())) {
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

/** Creates the player on the server, fetches the course and starts the new game. */
export async function createPlayer(
  game: Game,
  name: string,
  language: string = game.state.language,
  isOriginal?: 'isOriginal',
): Promise<void> {
  game.update({ languageSubmitted: true, unansweredPlayer: { username: name, language } })
  game.saveGame()
  // A player who changes the course begins anew there.
  const start = isOriginal ? game.state : freshState(game)
  try {
    const fields = newPlayer({ ...game.state, ...start }, name, isOriginal)
    const answer = await game.reply(ask<unknown>({ server: game.state.server, language }, 'new-user', fields, { token: true }))
    if (!answer) return game.update({ languageSubmitted: false })
    game.update({ downloadingVocab: true })
    await game.downloadAndSetVocab(language)
  } catch (error) {
    const isTaken = error instanceof Refusal && error.status === 401
    return game.update({
      languageSubmitted: false,
      downloadingVocab: false,
      usernameSubmitted: false,
      showAlert: isTaken ? 'Username taken.' : 'Connect to internet to begin playing. You will only need internet to choose your username.',
      ...(isTaken && { unansweredPlayer: undefined }),
    })
  }
  await startNewGame(game, { ...start, username: name, language })
  if (isOriginal) analytics.logEvent('complete_registration', { method: 'email' })
}

const newPlayer = (state: State, username: string, isOriginal?: 'isOriginal') => ({
  username,
  xp: state.xp,
  grade: state.grade,
  beasts: state.beasts.length,
  questionsAnsweredCorrectly: state.questionsAnsweredCorrectly,
  questionsAnsweredIncorrectly: state.questionsAnsweredIncorrectly,
  longestStreak: state.longestStreak,
  curBeast: state.curBeast,
  dateCreated: now(),
  os: Platform.OS,
  deepLink: state.deepLink,
  isOriginal,
  v2: 1,
})

async function startNewGame(game: Game, start: Partial<State>): Promise<void> {
  const { root } = game
  game.update({
    ...start,
    class: null,
    downloadingVocab: false,
    languageSubmitted: false,
    usernameSubmitted: false,
    unansweredPlayer: undefined,
    ...root.dataToTransfer,
  })
  root.dataToTransfer = {}
  game.saveGame()
  analytics.logEvent('tutorial_begin')
  analytics.logEvent('tutorial_01')
  game.setOnboardingStage(0)
  game.getNextBeastReward()
  game.setLanguages()
  game.scheduleInactiveNotifications()
  await game.setLanguageData()
  game.calculateWordData(game.state, 'showStory')
}

/** A returning player has logged in: `row` is the game that the server keeps. Tells whether that game goes on here. */
export async function setUserData(game: Game, row?: UserRecord): Promise<boolean> {
  if (!row) return false
  if (!row.stored_data) return startAfresh(game, row)
  let copy: Partial<State>
  try {
    copy = mendCopy(JSON.parse(row.stored_data))
    const username = copy.username || row.username
    copy = { ...copy, username, lastDataUpload: Number(row.upload_date) }
    await game.reply(signInAnonymously(game.state.server, username))
    await game.downloadAndSetVocab(copy.language ?? game.state.language)
  } catch {
    game.update({ showAlert: 'Unable to login, please try again.' })
    return false
  }
  game.update({ ...take(playerFields, copy), incorrectHistory: [], gameScreen: 'blankScreen' })
  await game.setLanguageData()
  game.setAccountCreated(copy)
  return true
}

/** The account exists, but no game was ever uploaded: a new one begins under the same name. */
async function startAfresh(game: Game, { username, language }: UserRecord): Promise<boolean> {
  game.update({ showAlert: 'Unable to login, please try again. Stored data not found.', loadingLogOut: false })
  if (!language) return false
  game.update({ accountCreated: true, username })
  await game.reply(signInAnonymously(game.state.server, username)).catch(() => {})
  await game.startNewLanguage(language, false, true)
  if (game.state.vocabCommonWords.length > 0) return true
  // Without a course the new game did not begin: the next start must not find half of it.
  game.update({ accountCreated: false, username: '' })
  game.saveGame()
  return false
}

/** Uploads the game, forgets it on this device and starts anew. */
export async function logOut(game: Game): Promise<void> {
  const { server } = game.state
  try {
    if (!(await game.saveGame())) throw new Error('The game could not be saved')
    game.update({ loadingLogOut: true })
    if (!(await game.updateBackEndData(true, false, false, true))) throw new Error('The game could not be uploaded')
    await game.removeGame()
  } catch {
    if (!game.state.loadingLogOut) return
    game.update({ loadingLogOut: false })
    alert('You must have an internet connection to log out or you will lose current progress.')
    return
  }
  await leave(game, server)
}

/** The server has deleted the player: nothing may stay on the device or come back. */
export async function deleteUser(game: Game): Promise<void> {
  const { server } = game.state
  game.update({ loadingLogOut: true })
  try {
    await game.removeGame()
  } catch {
    return game.update({ loadingLogOut: false })
  }
  await leave(game, server)
}

async function leave(game: Game, server: string): Promise<void> {
  game.root.dataToTransfer = {}
  await signOut(server).catch(() => {})
  await game.root.unmountApp()
}
