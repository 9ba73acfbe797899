/*
 * Fits the device's speech recognition, sound and speaking voices to the game's state, and plans
 * reminders for absent players. The course language picks a listening voice and a list of speaking
 * voices; the first installed one is kept, and if there is none the player may be led to install
 * it. Switching to spoken answers first passes through `canListen`, so the sound mode changes only
 * once a recogniser is confirmed.
 */
import { Platform } from 'react-native'
import { alert } from '../../kit/frames/alerts'
import { setAudioMode } from '../../platform/audio'
import { recognition } from '../../platform/recognition'
import { tts } from '../../platform/tts'
import { DAY, now } from '../../rules/clock'
import { isLanguageDownloaded } from '../../rules/course/studyLanguages'
import type { Game } from '../game'
import { CancelNotification, ScheduleNotification } from '../reminders'

const noRecogniser =
  'You must download a speech recognition engine to your device. Settings > App Management > Default App > Assistive App and Voice Input > Assistive App'

/** Tells whether the device understands speech. If it has no recogniser, the player reads where to get one. */
export async function canListen(game: Game): Promise<boolean> {
  if (Platform.OS === 'ios') return true
  // A failed query becomes undefined: the result is then false, but the player isn't told to
  // install anything, since that message needs a definite false.
  const isAvailable = await game.reply(recognition.isAvailable()).catch(() => undefined)
  if (isAvailable === false) alert(noRecogniser)
  return isAvailable === true
}

/** Prepares the device's sound for spoken answers and for those that are tapped, whoever switches between them. */
export function followVoiceSwitch(game: Game): void {
  // Holds the value last acted on, so that other changes of the state don't touch the sound.
  let { voiceSwitch } = game.state
  setAudioMode(voiceSwitch)
  const look = async () => {
    if (game.state.voiceSwitch === voiceSwitch) return
    // Noted before the wait below; otherwise each state change during the check would start
    // another one.
    voiceSwitch = game.state.voiceSwitch
    // The state is read again after the wait, because the player may have switched back meanwhile.
    // Switching off needs no recogniser.
    if (!voiceSwitch || (await game.canListen())) setAudioMode(game.state.voiceSwitch)
  }
  game.own(game.watch(() => void look()))
}

type Voices = { voice: string; speech: readonly string[] }

/** The voice that listens, and those that may speak, the best first. */
const voicesByLanguage = new Map<string, Voices>([
  ['Spanish', { voice: 'es-ES', speech: ['es-US', 'es-ES', 'es-MX'] }],
  ['Russian', { voice: 'ru-RU', speech: ['ru-RU'] }],
  ['German', { voice: 'de-DE', speech: ['de-DE'] }],
  ['French', { voice: 'fr-FR', speech: ['fr-FR'] }],
  ['Italian', { voice: 'it-IT', speech: ['it-IT'] }],
  ['Portuguese', { voice: 'pt-BR', speech: ['pt-BR', 'pt-PT'] }],
  ['Thai', { voice: 'th-TH', speech: ['th-TH'] }],
  ['Japanese', { voice: 'ja-JP', speech: ['ja-JP'] }],
  ['Korean', { voice: 'ko-KR', speech: ['ko-KR'] }],
  ['Chinese', { voice: 'zh-CN', speech: ['zh-CN'] }],
  ['Arabic', { voice: 'ar-001', speech: ['ar-001'] }],
])
const english: Voices = { voice: 'en-US', speech: ['en-US'] }

/** Chooses the voices of the course. A player who has got further is asked to install a missing one. */
export async function setLanguages(game: Game): Promise<void> {
  const { language } = game.state
  const { voice, speech } = voicesByLanguage.get(language) ?? english
  // Set before the installed voices are asked for, so listening has its voice even if that request
  // fails.
  game.update({ voice })
  try {
    const installed = await game.reply(tts.voices())
    let found = false
    for (const defaultLanguage of speech) {
      // Written on every pass, so a search without success leaves the last candidate: es-MX for
      // Spanish. With only es-ES installed, it stops at the second.
      game.update({ defaultLanguage })
      found = isLanguageDownloaded(installed, defaultLanguage)
      if (found) break
    }
    if (found) {
      if (game.state.gameScreen === 'installLanguage') game.setScreen('mainMenu')
      game.update({ playTtsAudio: true })
    } else if (tts.canInstall) askForVoice(game)
  } catch (error) {
    console.log('error getting tts', error)
  }
}

function askForVoice(game: Game): void {
  const { grade, hiddenGrade, gameScreen, language } = game.state
  // Outside `selectDifficulty`, a Spanish player at grade 0 without a head start isn't
  // interrupted.
  const isFurther = (typeof grade === 'number' && grade > 0) || hiddenGrade > 0 || language !== 'Spanish'
  if (gameScreen === 'selectDifficulty') {
    // Here the installation waits for the button, whereas the branch below starts it at once.
    game.update({
      showAlert: { text: `Download ${language} audio pack.`, buttonText: 'DOWNLOAD', buttonWidth: 20, onPress: tts.install },
    })
  } else if (isFurther) {
    game.setScreen('installLanguage')
    tts.install()
  }
}

/** Reminders for a player who stays away, counted from the last start. */
const absenceReminders = [
  { kind: 'firstInactive', days: 4 },
  { kind: 'secondInactive', days: 8 },
  { kind: 'thirdInactive', days: 14 },
  { kind: 'forthInactive', days: 29 },
  { kind: 'fifthInactive', days: 60 },
] as const

export function scheduleInactiveNotifications(game: Game): void {
  const { username, curBeast, language, xp } = game.state
  // Returning before the cancelling leaves reminders that are already planned untouched.
  if (!username || !curBeast) return
  // Each start replaces the earlier plan: after starts on day 0 and day 3, `firstInactive` is due
  // on day 7, not day 4.
  for (const { kind } of absenceReminders) CancelNotification(kind)
  const absence = { username, curBeast, language, xp }
  for (const { kind, days } of absenceReminders) ScheduleNotification(now() + days * DAY, kind, language, absence)
}
