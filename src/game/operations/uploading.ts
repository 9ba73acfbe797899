import { Platform } from 'react-native'
import { alert } from '../../kit/frames/alerts'
import { jsonPieces } from '../../platform/pieces'
import { getUserData, sendPlayer, sendPlayerAtOnce, type UploadAnswer, type UserRecord } from '../../requests/savedGames'
import { getTotalAttack, getTotalLife } from '../../rules/beasts/beastBonuses'
import { getTotalBeastsInDex } from '../../rules/beasts/beastiary'
import { now } from '../../rules/clock'
import { addBookAnswers } from '../../rules/course/bookQuestions'
import { convertGradeToNumber } from '../../rules/course/grades'
import { getSpeechLevel } from '../../rules/school/institution'
import { isPlaying } from '../../state/isPlaying'
import type { Player } from '../../state/player'
import { playerFields, type State, take } from '../../state/state'
import type { Game } from '../game'
import { comeIn, isForked, isOwnCopy, readCopy, takesOther } from '../storedCopy'

/** `true`: the server has this game. 1: it had a newer one, which is now here. */
export type UploadResult = true | 1 | undefined

/** Without an account only a game that would be missed is kept on the server. */
const XP_WORTH_KEEPING = 10_000
const WAIT_BEFORE_UPLOAD = 30_000
const AFTER_A_PRIZE = 3_000

/** Too bulky, of this device only, or sent apart. */
const notUploaded = new Set<keyof Player>(['globalMessages', 'classMessages', 'clanMessages', 'titles', 'incorrectHistory'])
const uploadedFields = playerFields.filter(field => !notUploaded.has(field))

/**
 * Sends the player's game to the server: at most every five minutes unless `force`d, and never two at once unless `login`.
 * A newer copy on the server replaces this game, except with `override`, which sends this one again on top of it.
 * Gives nothing when no upload could start, and with `override` the player is told so. Throws when an upload failed.
 */
export async function updateBackEndData(
  game: Game,
  force = false,
  skipStoredState = false,
  login: 'loggingIn' | false = false,
  override = false,
): Promise<UploadResult> {
  const { updateBackEndTimerGoing, updatingBackEndData } = game.state
  const starts = login || (!updatingBackEndData && (force || !updateBackEndTimerGoing))
  if (!starts) {
    if (override) {
      alert('Wait a few moments before logging out.')
      game.update({ loadingLogOut: false })
    }
    return undefined
  }
  game.update({ updatingBackEndData: true })
  game.stopUploadPause?.()
  const running = upload(game, skipStoredState, login, override)
  game.uploading = running.then(
    () => {},
    () => {},
  )
  try {
    const result = await running
    void game.shareParentalControls()
    game.stopUploadPause = game.startUpdateBackEndTimer()
    return result
  } catch (error) {
    game.write({ updateBackEndTimerGoing: false })
    game.isSessionOver(error, override)
    void game.joinAgain(error)
    throw error
  } finally {
    game.update({ updatingBackEndData: false })
  }
}

async function upload(game: Game, skipStoredState: boolean, login: 'loggingIn' | false, override: boolean): Promise<UploadResult> {
  const answer = await send(game, skipStoredState, login)
  if (isAccepted(answer)) return true
  const copy = answer.userData?.[0]
  const held = Number(answer.upload_date)
  // Whatever else answers for the server, like the page of a hotel's network, knows of no newer game.
  if (!(held > game.state.lastDataUpload)) throw new Error('No answer of the server')
  if (!override && !isOwnCopy(game.state, copy)) {
    if (await isOtherWanted(game, copy)) {
      await game.syncApp(held, copy)
      return 1
    }
    // The other device needn't ask again.
    game.write({ lastDataUpload: held })
  }
  if (isAccepted(await send(game, skipStoredState, login, held))) return true
  throw new Error('The server keeps another game')
}

async function isOtherWanted(game: Game, copy?: UserRecord): Promise<boolean> {
  if (!isForked(game.state, copy)) return true
  await untilPlayed(game)
  return game.reply(takesOther(game.state, readCopy(copy ?? {})))
}

const isAccepted = ({ success, setUpload }: UploadAnswer): boolean => Boolean(success || setUpload)

/** A browser may clear away what a page has stored: from there every game is kept. */
const keepsState = ({ accountCreated, xp }: State, skipStoredState = false): boolean =>
  accountCreated || ((xp > XP_WORTH_KEEPING || Platform.OS === 'web') && !skipStoredState)

/** Sends this game once. `held` is the time of the copy that it may replace. */
async function send(
  game: Game,
  skipStoredState: boolean,
  login: 'loggingIn' | false,
  held = game.state.lastDataUpload,
): Promise<UploadAnswer> {
  const currentDate = now()
  const isKept = keepsState(game.state, skipStoredState)
  const stored_data = isKept ? await storedData(game.state, currentDate) : ''
  const player = { ...playerSummary(game.state, currentDate), stored_data, lastDataUpload: held, ...(login && { isLogin: login }) }
  if (isKept) {
    game.write({ unansweredUploads: [...game.state.unansweredUploads, currentDate] })
    await game.saveAtOnce()
  }
  const answer = await game.reply(sendPlayer(game.state, player))
  takeAnswer(game, answer, currentDate, stored_data)
  return answer
}

function takeAnswer(game: Game, answer: UploadAnswer, currentDate: number, stored_data: string): void {
  if (!isAccepted(answer)) return
  if (stored_data) game.uploaded = contentOf(stored_data)
  const accepted = Number(answer.success ? answer.upload_date : answer.setUpload)
  const { lastDataUpload, unansweredUploads } = game.state
  game.update({
    lastDataUpload: Math.max(accepted, lastDataUpload),
    ...(stored_data && { lastOwnUpload: accepted }),
    unansweredUploads: unansweredUploads.filter(date => date > currentDate),
  })
  game.saveGame()
}

/** What is the player's in a copy: without the times that change with every upload. */
const contentOf = (stored_data: string) => stored_data.replace(/"(lastDataUpload|currentDate)":\d+/g, '')

async function storedData(state: State, currentDate: number): Promise<string> {
  const pieces: string[] = []
  for await (const piece of jsonPieces({ ...take(uploadedFields, state), currentDate })) pieces.push(piece)
  return pieces.join('')
}

/**
 * The player leaves, perhaps for another device: what was won since the last upload goes to the server now or never. The copy
 * bears the time of the last save, by which this device knows it again: another save might not be finished. An upload may be under
 * way, and no answer is waited for: the server itself tells this game's own older copies from somebody else's newer one.
 */
export function uploadAtOnce(game: Game): void {
  const { state } = game
  if (!state.username || !keepsState(state)) return
  const currentDate = state.savedAt
  const stored_data = JSON.stringify({ ...take(uploadedFields, state), currentDate })
  if (contentOf(stored_data) === game.uploaded) return
  const { lastDataUpload, unansweredUploads } = state
  const sent = sendPlayerAtOnce(state, { ...playerSummary(state, now()), stored_data, lastDataUpload, unansweredUploads })
  if (!sent) return void game.uploadNext().catch(() => {})
  game.write({ unansweredUploads: [...unansweredUploads, currentDate] })
  game.update({ updatingBackEndData: true })
  game.uploading = game
    .reply(sent)
    .then(answer => {
      takeAnswer(game, answer, currentDate, stored_data)
      // A newer game came back: it is taken over when the player returns.
      if (!isAccepted(answer)) game.write({ updateBackEndTimerGoing: false })
    })
    .catch(() => {})
    .finally(() => game.update({ updatingBackEndData: false }))
}

/** What is hard to win a second time doesn't wait for the next upload. */
export function uploadSoon(game: Game): void {
  if (keepsState(game.state)) game.updateAllData(AFTER_A_PRIZE).catch(() => {})
}

function playerSummary(state: State, currentDate: number) {
  const { curBeast, collarSelected, titles, achievements } = state
  const { attack, life, loyalty, won = 0, spirit, timesPet = 0, id } = curBeast
  return {
    username: state.username,
    xp: state.xp,
    grade: state.grade,
    grade_number: convertGradeToNumber(state.grade),
    top_arena_rank: achievements.arenaTopRank,
    beasts: state.beasts.length,
    questionsAnsweredCorrectly: state.questionsAnsweredCorrectly,
    questionsAnsweredIncorrectly: state.questionsAnsweredIncorrectly,
    longestStreak: state.longestStreak,
    curBeast: {
      ...curBeast,
      // Titles make no uploaded attack stronger.
      attack: getTotalAttack(attack, collarSelected, loyalty, won, spirit, timesPet),
      life: getTotalLife(life, collarSelected, loyalty, won, spirit, timesPet, titles, 0, id),
    },
    dailyLoginStreak: state.dailyLoginStreak,
    notificationToken: state.notificationToken,
    attackNotifications: state.attackNotifications,
    messageNotifications: state.messageNotifications,
    wordsMastered: achievements.wordsMastered,
    email: state.email,
    beastDex: getTotalBeastsInDex(state.beasts),
    clanWarNotifications: state.clanWarNotifications,
    currentDate,
    tracker: state.tracker,
    referral: state.referral,
    speechLevel: getSpeechLevel(state.speechInstitution, state.speechRoadLevel),
    version: state.version,
    enjoyingApp: state.enjoyingApp ?? null,
    titles: JSON.stringify(titles),
    actions: state.actions,
  }
}

/** A forced upload behind the one under way, which may have begun before the change that this one is for. */
export async function uploadNext(game: Game, skipStoredState = false): Promise<UploadResult> {
  await game.uploading
  return game.updateBackEndData(true, skipStoredState)
}

/** A forced upload after a while. Whoever calls meanwhile shares it. */
export function updateAllData(game: Game, delay: number = WAIT_BEFORE_UPLOAD): Promise<UploadResult> {
  game.nextUpload ??= new Promise<void>(resolve => game.after(delay, resolve))
    .then(() => game.uploadNext())
    .finally(() => {
      game.nextUpload = undefined
      game.update({ updatingAllData: false })
    })
  game.update({ updatingAllData: true })
  return game.nextUpload
}

/** Nobody is torn out of a fight, an exam or a race. */
const untilPlayed = (game: Game): Promise<void> =>
  new Promise(resolve => {
    if (!isPlaying(game.state)) return resolve()
    const stop = game.own(
      game.watch(() => {
        if (isPlaying(game.state)) return
        stop()
        resolve()
      }),
    )
  })

/** Lays the server's newer copy over this game, but not over a fight. The screen stays as it is; modals and the menu close. */
export async function syncApp(game: Game, uploadDate: number, row?: UserRecord): Promise<void> {
  await untilPlayed(game)
  try {
    const { server, language, gameScreen, bookQuestions } = game.state
    const stored = comeIn(game.state, row ?? (await game.reply(getUserData(server, language))))
    alert('Account is syncing.')
    game.update({
      ...stored,
      // The other device may know fewer books.
      ...(bookQuestions && { bookQuestions: addBookAnswers(bookQuestions, stored.bookQuestions) }),
      lastDataUpload: uploadDate || stored.lastDataUpload,
      gameScreen,
      updatingBackEndData: false,
      isModalVisible: false,
      evenArenaDefenses: [],
      arenaDefenses: [],
      loadingLogOut: false,
      menuOpen: false,
    })
    game.saveGame()
    // The other device may have taken the gifts that wait here.
    game.stopGifts?.()
    void game.takeGifts()
    // The course still shows what was answered on this device.
    game.calculateWordData(game.state, false, 'stayOnScreen')
  } catch (error) {
    alert('Error syncing app.')
    throw error
  }
}
