import { getUserData } from '../../account/loginApi'
import { alert } from '../../kit/alerts'
import { achievementsArrayDS } from '../../rules/achievements'
import { lifetimeCounters } from '../counters'
import { freshState } from '../freshState'
import type { Game } from '../game'
import { playerFields, type State, take } from '../state'
import { mendCopy } from '../storedCopy'

/** The player's own settings go along into every course. */
const kept = [
  'dailyLogin',
  'dailyLoginStreak',
  'email',
  'muteTts',
  'parentalControlsPassword',
  'showChat',
  'showPrivateMessages',
  'referralLink',
  'countryCode',
] as const
/** Done once for all courses. */
const onceForAll = ['ratedApp', 'createAccount']

/**
 * Uploads this game and goes on in another course: with the game that the account has there, or with a new one.
 * Until the other game is at hand, this one stays as it is.
 */
export async function startNewLanguage(game: Game, language: string, hasAccount = false, skipUpload = false): Promise<void> {
  if (!game.state.accountCreated) {
    game.showModal('createAccount')
    alert('You must create an account before starting a new language.')
    return
  }
  const settings = take(kept, game.state)
  game.saveGame()
  game.update({ loadingLogOut: true })
  try {
    if (!skipUpload) await game.updateBackEndData(true, false, false, true)
    game.update({ finishedUploadingData: true })
    if (hasAccount) await continueGame(game, language, settings)
    else await beginGame(game, language, settings)
  } catch (error) {
    console.log('startNewLanguage err', error)
    if (game.state.loadingLogOut) alert('Unable to change the language. Check your internet, and try again.')
    game.update({ loadingLogOut: false, finishedUploadingData: false })
  }
}

async function continueGame(game: Game, language: string, settings: Partial<State>): Promise<void> {
  const row = await game.reply(getUserData(game.state.server, language, 'isSwitchingLanguages'))
  const copy = mendCopy(JSON.parse(row.stored_data ?? 'null'))
  // A course that can't be fetched now may have been here before.
  await game.downloadAndSetVocab(language).catch(() => {})
  game.update({
    ...freshState(game),
    ...take(playerFields, copy),
    ...settings,
    language,
    accountCreated: true,
    lastDataUpload: Number(row.upload_date),
  })
  await game.setLanguageData()
  game.saveGame()
  game.setLayout()
  await game.calculateWordData(game.state)
}

async function beginGame(game: Game, language: string, settings: Partial<State>): Promise<void> {
  const { username, achievements, achievementsArray } = game.state
  const rows = structuredClone(achievementsArrayDS).map(
    row => (onceForAll.includes(row.id) && achievementsArray.find(({ id }) => id === row.id)) || row,
  )
  game.root.dataToTransfer = {
    ...settings,
    accountCreated: true,
    achievements: { ...lifetimeCounters(), ...Object.fromEntries(onceForAll.map(name => [name, achievements[name] ?? 0])) },
    achievementsArray: rows,
  }
  await game.setUsername(username, undefined, language)
  game.root.dataToTransfer = {}
  // The new game has its own marks; they are still up only when it could not be created.
  game.update({ loadingLogOut: false, finishedUploadingData: false })
}
