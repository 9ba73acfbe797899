import { alert } from '../../kit/frames/alerts'
import { whyFailed } from '../../requests/ask'
import { getUserData, type UserRecord } from '../../requests/savedGames'
import { achievementTable } from '../../rules/rewards/achievements'
import { lifetimeCounters } from '../../rules/rewards/counters'
import { parentalFields } from '../../rules/social/parentalControls'
import { freshState } from '../../state/freshState'
import { take } from '../../state/state'
import { readCourse } from '../courseCache'
import type { Game } from '../game'
import { comeIn } from '../storedCopy'

/** The player's own settings go along into every course. */
const kept = ['dailyLogin', 'dailyLoginStreak', 'email', 'muteTts', 'referralLink', 'countryCode'] as const
/** Done once for all courses. */
const onceForAll = ['ratedApp', 'createAccount']

/**
 * Uploads this game and goes on in another course: with the game that the account has there, or with a new one.
 * Until the other game is at hand, this one stays as it is.
 */
export async function startNewLanguage(game: Game, language: string, hasAccount = false): Promise<void> {
  if (!game.state.accountCreated) {
    game.showModal('createAccount')
    alert('You must create an account before starting a new language.')
    return
  }
  game.saveGame()
  game.update({ loadingLogOut: true })
  try {
    // Nothing is uploaded while another upload is under way: the player has been told so.
    if (!(await game.updateBackEndData(true, false, false, true))) return
    game.update({ finishedUploadingData: true })
    const row = hasAccount ? await game.reply(getUserData(game.state.server, language, 'isSwitchingLanguages')) : undefined
    if (row?.stored_data) await continueGame(game, language, row)
    else await beginGame(game, language)
  } catch (error) {
    console.log('startNewLanguage err', error)
    if (!game.isSessionOver(error)) alert(whyFailed(error, 'Unable to change the language. Check your internet, and try again.'))
    game.update({ loadingLogOut: false, finishedUploadingData: false })
  }
}

async function continueGame(game: Game, language: string, row: UserRecord): Promise<void> {
  const copy = comeIn({ ...freshState(game.state), ...take(parentalFields, game.state) }, row)
  // A course that can't be fetched now may have been here before.
  await game.downloadAndSetVocab(language).catch(() => {})
  const course = await game.reply(readCourse(language, copy))
  game.replace({
    ...copy,
    ...take(kept, game.state),
    ...course,
    language,
    accountCreated: true,
  })
  game.saveGame()
  game.setLayout()
  await game.calculateWordData(game.state)
}

async function beginGame(game: Game, language: string): Promise<void> {
  const { username, achievements, achievementsArray } = game.state
  const rows = structuredClone(achievementTable).map(
    row => (onceForAll.includes(row.id) && achievementsArray.find(({ id }) => id === row.id)) || row,
  )
  game.root.dataToTransfer = {
    ...take([...kept, ...parentalFields], game.state),
    accountCreated: true,
    achievements: { ...lifetimeCounters(), ...Object.fromEntries(onceForAll.map(name => [name, achievements[name] ?? 0])) },
    achievementsArray: rows,
  }
  await game.setUsername(username, undefined, language)
  game.root.dataToTransfer = {}
  // The new game has its own marks; they are still up only when it could not be created.
  game.update({ loadingLogOut: false, finishedUploadingData: false })
}
