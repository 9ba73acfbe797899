import { Platform } from 'react-native'
import { alert } from '../../kit/frames/alerts'
import { jsonPieces } from '../../platform/pieces'
import { Refusal } from '../../requests/ask'
import { getUserData, sendNewsAtOnce, sendPlayer, sendPlayerAtOnce, type UploadAnswer, type UserRecord } from '../../requests/savedGames'
import { getTotalAttack, getTotalLife } from '../../rules/beasts/beastBonuses'
import { getTotalBeastsInDex } from '../../rules/beasts/beastiary'
import { now } from '../../rules/clock'
import { addBookAnswers } from '../../rules/course/bookQuestions'
import { convertGradeToNumber } from '../../rules/course/grades'
import { getSpeechLevel } from '../../rules/school/institution'
import { statisticsFields, statisticsFor } from '../../state/courseLists'
import { markOf } from '../../state/playedMark'
import type { Player } from '../../state/player'
import { playerFields, type State, take } from '../../state/state'
import type { Game } from '../game'
import { hasNews, isOtherWanted, untilPlayed } from '../otherGame'
import { comeIn } from '../storedCopy'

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
 * A newer copy on the server replaces this game, unless the player prefers this one. With `override`, for who leaves this game, it stays
 * here as it is, and the newer one there.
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
  const held = Number(answer.upload_date)
  // Whatever else answers for the server, like the page of a hotel's network, knows of no newer game.
  if (!(held > game.state.lastDataUpload)) throw new Error('No answer of the server')
  const row = { ...(answer.userData?.[0] ?? (await game.reply(getUserData(game.state.server, game.state.language)))), upload_date: held }
  if (await isOtherWanted(game, row)) {
    // Who leaves this game leaves the newer one as it is.
    if (override) return true
    await game.syncApp(held, row)
    return 1
  }
  if (isAccepted(await send(game, skipStoredState, login))) return true
  throw new Error('The server keeps another game')
}

const isAccepted = ({ success, setUpload }: UploadAnswer): boolean => Boolean(success || setUpload)

/** A browser may clear away what a page has stored: from there every game is kept. */
const keepsState = ({ accountCreated, xp }: State, skipStoredState = false): boolean =>
  accountCreated || ((xp > XP_WORTH_KEEPING || Platform.OS === 'web') && !skipStoredState)

/** A copy on its way: with the answer both sides know what they agree on. */
type Sent = { currentDate: number; isKept: boolean; mark: string; answered: number }

const sentNow = (state: State, currentDate: number, isKept = true): Sent => ({
  currentDate,
  isKept,
  mark: markOf(state),
  answered: state.unsentAnswers.length,
})

/** Sends this game once. */
async function send(game: Game, skipStoredState: boolean, login: 'loggingIn' | false): Promise<UploadAnswer> {
  const { state } = game
  const { lastDataUpload, unansweredUploads } = state
  const sent = sentNow(state, now(), keepsState(state, skipStoredState))
  const { currentDate, isKept, mark } = sent
  const stored_data = isKept ? await storedData(state, currentDate) : ''
  const copy = { stored_data, lastDataUpload, unansweredUploads, ...(isKept && { mark }), ...(login && { isLogin: login }) }
  const player = { ...playerSummary(state, currentDate), ...copy }
  if (isKept) {
    game.write({ unansweredUploads: [...game.state.unansweredUploads, currentDate] })
    await game.saveAtOnce()
  }
  const answer = await game.reply(sendPlayer(game.state, player))
  takeAnswer(game, answer, sent)
  return answer
}

function takeAnswer(game: Game, answer: UploadAnswer, { currentDate, isKept, mark, answered }: Sent): void {
  if (!isAccepted(answer)) return
  const accepted = Number(answer.success ? answer.upload_date : answer.setUpload)
  const { lastDataUpload, unansweredUploads, unsentAnswers } = game.state
  game.update({
    lastDataUpload: Math.max(accepted, lastDataUpload),
    ...(isKept && { lastOwnUpload: accepted, agreed: mark, unsentAnswers: unsentAnswers.slice(answered) }),
    unansweredUploads: unansweredUploads.filter(date => date > currentDate),
  })
  game.saveGame()
}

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
  if (!state.username || !keepsState(state) || !hasNews(state)) return
  const sent = sentNow(state, state.savedAt)
  const answer = sendLastWords(state, sent)
  game.write({ unansweredUploads: [...state.unansweredUploads, sent.currentDate] })
  if (!answer) return void game.uploadNext().catch(() => {})
  game.update({ updatingBackEndData: true })
  let isRefused = false
  game.uploading = game
    .reply(answer)
    .then(answer => {
      takeAnswer(game, answer, sent)
      // A newer game came back: it is taken over when the player returns.
      if (!isAccepted(answer)) game.write({ updateBackEndTimerGoing: false })
    })
    .catch(error => {
      isRefused = error instanceof Refusal
    })
    .finally(() => {
      game.update({ updatingBackEndData: false })
      // The page is still there, and can send all of it.
      if (isRefused) game.uploadNext().catch(() => {})
    })
}

/** A browser takes little from a page that is closed: once the server has a copy, only what is new in the game goes there. */
function sendLastWords(state: State, { currentDate, mark }: Sent): ReturnType<typeof sendPlayerAtOnce> {
  const { lastDataUpload, unansweredUploads, unsentAnswers } = state
  const player = { ...playerSummary(state, now()), lastDataUpload, unansweredUploads, mark }
  const game: Partial<State> & { currentDate: number } = { ...take(uploadedFields, state), currentDate }
  if (state.agreed === undefined) return sendPlayerAtOnce(state, { ...player, stored_data: JSON.stringify(game) })
  const changed = statisticsFor(unsentAnswers, state)
  const answered = statisticsFields.map(field => [field, { items: changed[field] ?? {}, count: Object.keys(state[field]).length }])
  for (const field of statisticsFields) delete game[field]
  return sendNewsAtOnce(state, { ...player, news: JSON.stringify({ game, answered: Object.fromEntries(answered) }) })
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
