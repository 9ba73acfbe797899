import { alert } from '../../kit/frames/alerts'
import { battleSounds } from '../../kit/sounds/battleSounds'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { analytics } from '../../platform/analytics'
import { deviceCountry } from '../../platform/locale'
import { keepLearnt } from '../../rules/course/formerTexts'
import { getOpenSection } from '../../rules/course/grades'
import { getTotalVocabForGrades } from '../../rules/course/vocabLists'
import { withAllStatistics } from '../../rules/course/wordStatistics'
import { updateAchievements } from '../../rules/rewards/achievementProgress'
import { getCountryObj } from '../../rules/texts/countries'
import { type State, savedFields, take } from '../../state/state'
import type { Game } from '../game'
import { currentAccount, signInAnonymously } from '../signIn'
import { mendGame } from '../storedCopy'
import type { SavedGame } from './saving'

/** The loading bar moves on while newer course data are on their way. */
const downloadSteps = [
  { after: 1_000, percentage: 18 },
  { after: 2_500, percentage: 21 },
  { after: 3_000, percentage: 24 },
  { after: 4_500, percentage: 26 },
  { after: 6_000, percentage: 28 },
  { after: 8_000, percentage: 30 },
]
const STEP_PAUSE = 10
const CONFIGURATION_PAUSE = 1_000
const BEFORE_GIFTS = 2_000

/** Restores the saved game and goes on to its first screen; without one the start screen opens. */
export async function loadGame(game: Game): Promise<void> {
  let record: SavedGame | 'unreadable' | undefined
  game.sealed = true
  try {
    record = await game.readGame()
  } catch {
    return alert('Error with internet/sign in', 'Your game is on this device, but it can’t be read just now.', [
      { text: 'Use the copy on the server', onPress: () => void game.recoverGame() },
      { text: 'Try again', onPress: () => void game.loadGame() },
    ])
  }
  if (record === 'unreadable') return game.recoverGame(true)
  record = record && mendGame(record)
  game.sealed = false
  if (!record?.username) {
    // The account of a player who may already exist is needed to go on where it stopped.
    if (record?.unansweredPlayer) game.update({ unansweredPlayer: record.unansweredPlayer })
    else if (await game.bringBack()) return
    game.setScreen('startScreen')
    return
  }
  const { unansweredUploads = [], savedAt = 0 } = record
  game.update({ ...take(savedFields, record), unansweredUploads: [...unansweredUploads, savedAt], loadingPercentage: 15 })
  if (typeof record.globalVolume === 'number') game.setGlobalVolume(record.globalVolume, true)
  const { username } = record
  const signIn = () =>
    signInAnonymously(game.state.server, username).catch(error => {
      if (!game.isSessionOver(error)) game.whenFree(() => alert('Error with internet/sign in'))
    })
  await loadCourse(game, signIn)
  reportPlayer(game.state)
  await game.calculateWordData(game.state)
  // To pack a game takes a while, which the first screen doesn't wait for.
  game.after(STEP_PAUSE, () => game.updateBackEndData().catch(() => {}))
}

/** The course on the device is enough to begin with: a newer one is asked for beside it. */
async function loadCourse(game: Game, signIn: () => Promise<unknown>): Promise<void> {
  const signedIn = signIn()
  try {
    await game.setLanguageData()
  } catch {
    // The server gives it to players only.
    await signedIn
    return fetchCourse(game, signIn)
  }
  game.renewCourse().catch(error => console.log('err checking for language download', error))
}

async function fetchCourse(game: Game, signIn: () => Promise<unknown>): Promise<void> {
  const steps = downloadSteps.map(({ after, percentage }) => game.after(after, () => game.update({ loadingPercentage: percentage })))
  try {
    await game.downloadAndSetVocab(game.state.language, true)
  } catch (error) {
    console.log('err checking for language download', error)
  }
  for (const stop of steps) stop()
  try {
    await game.setLanguageData()
  } catch {
    const ask = (again: () => void) =>
      alert('Connect to the internet to load your vocabulary.', undefined, [{ text: 'Try again', onPress: again }])
    await game.reply(new Promise<void>(ask))
    await signIn()
    await fetchCourse(game, signIn)
  }
}

function reportPlayer({ username, class: className, curBeast, xp, grade }: State): void {
  const id = username || 'new_user'
  analytics.setUser(id, {
    username: id,
    isInClass: String(Boolean(className) && !/^\d+$/.test(className ?? '')),
    beast: curBeast.img,
    level: String(curBeast.level || 1),
    xp: String(xp || 0),
    grade: String(grade || 'unknown'),
  })
}

/** Merges the player's statistics into the course behind the loading screen, list by list, and opens the first screen. */
export async function calculateWordData(
  game: Game,
  record: Partial<State>,
  showStory?: 'showStory' | false,
  stayOnScreen?: 'stayOnScreen',
): Promise<void> {
  const { wordData = {}, letterData = {}, sentenceData = {}, grammarData = {} } = record
  const { formerTexts, alreadyMastered } = game.state
  for (const statistics of [wordData, sentenceData, grammarData]) keepLearnt(statistics, alreadyMastered, formerTexts)
  const { commonWordsMatches, verbsMatches } = game.state.sentencesMatches
  // Also while the player repeats an early section.
  const vocabGrade = getOpenSection(game.state.grade, game.state.hiddenGrade)
  const pause = () => new Promise<void>(resolve => game.after(STEP_PAUSE, resolve))

  game.update({ loadingPercentage: 40 })
  await pause()
  const { vocabCommonWords, vocabLetters } = game.state
  game.update({
    vocabCommonWords: withAllStatistics(vocabCommonWords, 'word', wordData, vocabGrade, commonWordsMatches),
    vocabLetters: vocabLetters && withAllStatistics(vocabLetters, 'letter', letterData, vocabGrade, commonWordsMatches),
    loadingPercentage: 60,
    achievementsArray: updateAchievements(game.state.achievementsArray),
  })
  await pause()
  game.update({
    sentences: withAllStatistics(game.state.sentences, 'sentence', sentenceData, vocabGrade),
    vocabNumbers: withAllStatistics(game.state.vocabNumbers, 'word', wordData, vocabGrade),
    loadingPercentage: 80,
  })
  await pause()
  battleSounds.loadBattleSound()
  soundPlayer.loadMainSound()
  game.update({ vocabVerbs: withAllStatistics(game.state.vocabVerbs, 'word', wordData, vocabGrade, verbsMatches) })
  await pause()
  game.update({ vocabGrammar: withAllStatistics(game.state.vocabGrammar, 'grammar', grammarData, vocabGrade) })
  const { vocabNumbers, vocabVerbs, vocabGrammar, sentences } = game.state
  const totalVocabFromGrades = getTotalVocabForGrades(game.state.vocabCommonWords, vocabNumbers, vocabVerbs, vocabGrammar, sentences)
  game.update({ loadingPercentage: 100, loadingLogOut: false, totalVocabFromGrades })
  await pause()
  if (stayOnScreen) return
  await configured(game)
  if (!game.state.username) return game.setScreen('startScreen')
  const isFirstRun = showStory || isBeforeFirstBeast(game.state)
  game.setScreen(isFirstRun ? 'overview' : 'mainMenu')
  if (!isFirstRun) await game.toDosAfterMount()
}

/** The operators' switches decide what the first screen shows. It waits for them, but never long. */
async function configured(game: Game): Promise<void> {
  const { remote } = game
  let stop = () => {}
  await new Promise<void>(resolve => {
    const look = () => remote.value.updated && resolve()
    stop = game.own(remote.watch(look))
    game.after(CONFIGURATION_PAUSE, resolve)
    look()
  })
  stop()
}

/** The program ended during the first run: it goes on there, since only there a player gets the first beast. */
const isBeforeFirstBeast = ({ grade, xp, beasts }: State): boolean => grade === 0 && xp === 0 && beasts.length === 0

/** What belongs after the start, once the main menu is there. */
export async function toDosAfterMount(game: Game): Promise<void> {
  game.scheduleInactiveNotifications()
  game.updateAllBeasts()
  game.checkArenaAttacksRefill()
  const { server, username, banned, soundLevel } = game.state
  const account = await game.reply(currentAccount())
  if (account?.displayName && account.displayName.toLowerCase() !== username.toLowerCase()) {
    // Only the name is put right: another account would not own this player.
    await game.reply(signInAnonymously(server, username)).catch(() => {})
  }
  if (account?.email) game.update({ email: account.email })
  game.setLanguages()
  void game.shareParentalControls()
  game.after(BEFORE_GIFTS, () => void game.finishOpenings().then(game.takeGifts))
  soundPlayer.changeMusicVolume(soundLevel)
  if (banned) game.setScreen('banned')
  if (!account) return
  const country = getCountryObj(game.state.countryCode || deviceCountry())
  game.update({ country, countryCode: country.code })
}
