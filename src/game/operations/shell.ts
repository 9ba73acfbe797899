import { Animated, Dimensions, Easing, Platform } from 'react-native'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { developmentServer } from '../../platform/addresses'
import { analytics } from '../../platform/analytics'
import { getInitialLink } from '../../platform/links'
import { programVersion } from '../../platform/programVersion'
import { now, SECOND } from '../../rules/clock'
import type { WordRecord } from '../../rules/course/courseRecords'
import type { TitleRecord } from '../../rules/rewards/questRecords'
import type { ScreenKey } from '../../rules/screenKeys'
import { isTitleShown } from '../../state/ceremonies'
import { isPlaying } from '../../state/isPlaying'
import type { State } from '../../state/state'
import type { Game } from '../game'
import { referrerOf } from '../referralLink'

const FIVE_MINUTES = 300_000
const AWARD_SHOWN = 2_000
const TITLE_SHOWN = 10_000
const TITLE_READ = 3_000
const FADE = 1_400

/** The first steps of a game once it is drawn. Reading the saved game has begun before. */
export function mount(game: Game): void {
  game.follow()
  game.setLayout()
  game.after(1_000, () => takeReferral(game))
  const { version, buildNumber } = programVersion()
  if (version !== game.state.version || buildNumber !== game.state.buildNumber) game.update({ version, buildNumber })
  if (game.state.server === developmentServer) return
  game.after(150, () => {
    const { reset } = game.state
    if (!reset) return
    game.setScreen(reset as ScreenKey)
    game.write({ reset: false })
  })
}

/** The link that opened the game may say who sent it. */
async function takeReferral(game: Game): Promise<void> {
  const link = await game.reply(getInitialLink())
  if (!link || game.state.referral) return
  const referral = referrerOf(link)
  game.update({ deepLink: link, ...(referral !== undefined && { referral }) })
}

/** Measures the room for the screens, until the program first goes to the background. */
export function setLayout(game: Game): void {
  if (game.state.dontChangeLayout) return
  const { width, height } = Dimensions.get('window')
  const sides = { dimensionsWidth: Math.max(width, height), dimensionsHeight: Math.min(width, height) }
  game.update({ width: game.layout.width, height: game.layout.height, ...sides })
}

export function _handleAppStateChange(game: Game, state: string): void {
  const { muted, playing, awayMuted, gameScreen } = game.state
  if (state === 'background') {
    game.payReader()
    if (game.state.username) game.saveAtOnce()
    game.uploadAtOnce()
    game.submitAnswers(true)
    game.write({ dontChangeLayout: true })
    // Where the music rests, for a story or a spoken answer, nothing comes back.
    if (Platform.OS !== 'ios' && !muted && playing) game.mute(1, true)
  }
  if (state === 'active' && Platform.OS !== 'ios' && awayMuted) {
    game.mute(0, true)
    game.setSongs(gameScreen)
  }
  // Meanwhile the game may have gone on elsewhere: better to know before the player does.
  if (state === 'active' && game.state.username && !isPlaying(game.state)) game.updateBackEndData().catch(() => {})
}

/** Between two uploads that nobody forces lie five minutes. */
export function startUpdateBackEndTimer(game: Game): () => void {
  game.update({ updateBackEndTimerGoing: true })
  return game.after(FIVE_MINUTES, () => game.write({ updateBackEndTimerGoing: false }))
}

/** For five minutes the ranking tables come from their cache. */
export function startUpdateRankingsTimer(game: Game): void {
  game.update({ updateRankingsTimerGoing: true })
  game.after(FIVE_MINUTES, () => game.write({ updateRankingsTimerGoing: false }))
}

export function checkIfBackendSaved(game: Game): void {
  if (!game.state.accountCreated) game.update({ backEndNotSaved: now() + FIVE_MINUTES })
}

export const capitalizeFirstLetter = (_game: Game, text: string): string => text.charAt(0).toUpperCase() + text.slice(1)

export function setQuestionsSize(game: Game, questionSize: State['questionSize']): void {
  game.write({ questionSize })
}

export function setOnboardingStage(game: Game, onboardingStage: number): void {
  game.update({ onboardingStage })
  analytics.logEvent(`onboarding_${onboardingStage}`)
}

export function setShowAwardsModal(game: Game, text: string, delay = 0): void {
  game.after(delay, () => game.update({ showAwardsModal: text }))
  game.after(delay + AWARD_SHOWN, () => game.update({ showAwardsModal: false }))
}

/** The same for the line on points under it. @public */
export function setPointsAwardsModal(game: Game, text: string, delay = 0): void {
  game.after(delay, () => game.update({ pointsAwardsModal: text }))
  game.after(delay + AWARD_SHOWN, () => game.update({ pointsAwardsModal: false }))
}

export function playTitleAnimation(game: Game, showTitleAnimation: TitleRecord): void {
  game.update({ showTitleAnimation })
  let left = TITLE_SHOWN
  const pass = () => {
    // While something else has its moment the title is hidden. It comes anew afterwards, unless it has been read.
    if (isTitleShown(game.state)) left -= SECOND
    else left = left > TITLE_SHOWN - TITLE_READ ? TITLE_SHOWN : 0
    if (left > 0) game.after(SECOND, pass)
    else game.update({ showTitleAnimation: undefined })
  }
  game.after(SECOND, pass)
}

/** The beast that was given last has its ceremony. */
export function showArrival(game: Game): void {
  const beast = game.state.beasts.at(-1)
  if (beast) game.update({ arrivedBeasts: [...game.state.arrivedBeasts, beast] })
}

export function fadeOut(game: Game): void {
  game.fade.setValue(1)
  Animated.timing(game.fade, { toValue: 0, duration: FADE, easing: Easing.linear, useNativeDriver: Platform.OS !== 'web' }).start()
}

export function setPause(game: Game, pause: boolean, pauseTime = 0): void {
  game.update({ pause, pauseTime })
}

export const toggleSleepMode = (game: Game): void => game.update({ sleepMode: !game.state.sleepMode })
export const setExamStarted = (game: Game, examStarted: boolean): void => game.update({ examStarted })
export const setShowFullScreenImage = (game: Game, showFullScreenImage: State['showFullScreenImage']): void =>
  game.update({ showFullScreenImage })
export const setBattleVocab = (game: Game, battleVocab?: WordRecord[]): void => game.update({ battleVocab })
export const setShowWalkthrough = (game: Game, showWalkthrough: string | false): void => game.update({ showWalkthrough })
export const setIsInLiveDash = (game: Game, isInLiveDash: boolean): void => game.update({ isInLiveDash })

export function setQuillmereSettingsObj(game: Game, key: string, value: unknown): void {
  game.write({ quillmereSettingsObj: { ...game.state.quillmereSettingsObj, [key]: value } })
  game.saveGame()
}

/** Speaks the player's own language in place of the one being learnt, or the other way round. */
export function setOppositeLanguage(game: Game, usesOppositeLanguage: boolean, voiceOnly = false): void {
  if (usesOppositeLanguage) game.update({ defaultLanguage: 'en-US' })
  else game.setLanguages()
  if (voiceOnly) return
  game.update({ usesOppositeLanguage })
  game.saveGame()
}

/** Changes several fields and saves, with the sound of a gain. @public */
export function setCustomState(game: Game, change: Partial<State>): void {
  game.update(change as State)
  game.saveGame()
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
}
